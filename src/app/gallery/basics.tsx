import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { HeaderTitle as PageHeader } from "../../components/LabFlow/HeaderTitle";
import { Price } from "../../components/Price";
import { CountryPicker } from "../../components/phone/CountryPicker";
import type { SearchFileHandle } from "../../components/SearchFile";
import {
	type ListEntry,
	type ListModel,
	SelectionListModal,
} from "../../components/SelectionListModal";
import {
	APIErrorComponent,
	CButton,
	CommonButton,
	CPicker,
	CRadioButton,
	CText,
	HeaderTitle,
	ImagePreview,
	PhoneNumber,
	ProgressiveImage,
	SearchFile,
	TextIcon,
} from "../../dc-components/kit";
import { isRTL } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

const say = (ar: string, en: string) => (isRTL ? ar : en);
const nothing = () => undefined;

const sizes = ["font10", "font11", "font12", "font13", "font16"] as const;

const Texts = () => (
	<>
		{sizes.map((size) => (
			<CText key={size} style={{ fontSize: theme.fonts[size] }}>
				{say("صحة عائلتك في مكان واحد", "Your family's health in one place")}
			</CText>
		))}
		<View style={styles.row}>
			{(["left", "right", "top", "bottom"] as const).map((iconPosition) => (
				<TextIcon
					key={iconPosition}
					iconName="TabMenuHomeIcon"
					iconPosition={iconPosition}
					title={say("الرئيسية", "Home")}
				/>
			))}
		</View>
		<View style={styles.row}>
			<Price value={250} style={styles.price} />
			<Price value="1,250" icon="darkSarIcon" style={styles.price} />
		</View>
	</>
);

const Buttons = () => (
	<>
		<CButton title={say("متابعة", "Continue")} />
		<CButton secondary title={say("لاحقاً", "Later")} />
		<CButton disabled title={say("متابعة", "Continue")} />
		<CButton loading title={say("متابعة", "Continue")} />
		<CommonButton title={say("حفظ", "Save")} />
		<CommonButton primary={false} title={say("إلغاء", "Cancel")} />
		<CommonButton disabled title={say("حفظ", "Save")} />
	</>
);

const Headers = () => (
	<View style={styles.wide}>
		<HeaderTitle leftBtn centerText={say("مواعيدي", "My appointments")} />
		<HeaderTitle leftBtn leftBtnHome centerText={say("الملف", "Profile")} />
		<HeaderTitle
			leftBtn
			rightBtn="filter"
			centerText={say("الأطباء", "Doctors")}
		/>
		<HeaderTitle
			leftBtn
			rightBtn="share"
			rightText={say("مشاركة", "Share")}
			centerText={say("التقرير", "Report")}
		/>
		<HeaderTitle
			leftBtn
			rightBtn="support"
			rightText={say("الدعم", "Support")}
			centerText={say("طلبي", "My order")}
		/>
		<HeaderTitle
			leftBtn
			rightBtn="view_details"
			rightText={say("التفاصيل", "Details")}
			centerText={say("طلبي", "My order")}
		/>
		<HeaderTitle
			leftBtn
			rightBtn="sharePdf"
			centerText={say("المرفق", "Attachment")}
		/>
		<HeaderTitle
			leftBtn
			ischat
			ignoreBottomLine
			centerText={say(
				"د. عبد الرحمن بن عبد العزيز الشمراني",
				"Dr. Abdulrahman bin Abdulaziz Al-Shamrani",
			)}
		/>
	</View>
);

const family = () => [
	{
		rel_id: "1",
		fn: "Noura",
		ln: "Al-Otaibi",
		fn_ar: "نورة",
		ln_ar: "العتيبي",
		is_yakeen: true,
	},
	{
		rel_id: "2",
		fn: "Fahad",
		ln: "Al-Otaibi",
		fn_ar: "فهد",
		ln_ar: "العتيبي",
		is_yakeen: true,
	},
	{ rel_id: "3", fn: "Mariam", ln: "Santos" },
	{ rel_id: "111", fn: say("كل المرضى", "All patients") },
];

const PageHeaders = observer(function PageHeaders() {
	const { bookings, patients } = useStores();
	const [text, setText] = useState("");
	const [patient, setPatient] = useState<RelativeRecord>(family()[0]);
	useEffect(() => {
		runInAction(() => {
			bookings.serviceUsed = { booking_steps: 4 };
			patients.patientsList = family();
		});
	}, [bookings, patients]);
	const search = { searchText: text, onChangeText: setText };
	return (
		<View style={styles.wide}>
			<PageHeader
				title={say("اختر الطبيب", "Choose a doctor")}
				stepIndex={1}
				{...search}
			/>
			<PageHeader
				enableCross
				searchEnabled={false}
				title={say("موعد الزيارة", "Visit time")}
				stepIndex={3}
				showMap
				onConfirmLocation={nothing}
			/>
			<PageHeader
				CrossIcon
				shareEnabled
				searchEnabled={false}
				title={say("الباقة", "Package")}
			/>
			<PageHeader labSearchBar {...search} />
			<PageHeader
				searchEnabled={false}
				title={say("التقارير الطبية", "Reports")}
				patientList={patients.getListOfPatients}
				selectedPatient={patient}
				onUpdatePatient={setPatient}
			/>
			<PageHeader
				hidenavigation
				enableShareHeader
				searchEnabled={false}
				isForSignUp
				stepIndex={4}
				title={say("تفاصيل حسابك", "Your account")}
			/>
		</View>
	);
});

const Pictures = () => (
	<View style={styles.row}>
		<ImagePreview />
		<ImagePreview source={ImageAssets.doctorImage} style={styles.picture} />
		<ProgressiveImage
			source={{ uri: "/no-such-picture.png" }}
			style={styles.picture}
		/>
	</View>
);

function Search() {
	const box = useRef<SearchFileHandle>(null);
	return (
		<>
			<SearchFile
				ref={box}
				leftSearch
				placeholderText={getString("search")}
				containerStyle={styles.edge}
			/>
			<SearchFile
				rightSearch
				placeholderText={getString("search")}
				containerStyle={styles.edge}
			/>
			<CommonButton
				primary={false}
				timer={1}
				title="clearText"
				onPress={() => box.current?.clearText()}
			/>
		</>
	);
}

const genders = () => [
	{ id: "M", value: getString("male") },
	{ id: "F", value: getString("female") },
];

function Fields() {
	const [number, setNumber] = useState("");
	return (
		<>
			<PhoneNumber
				label={say("رقم الجوال", "Mobile number")}
				numberValue
				valueNumber={number}
				phoneNumberChange={setNumber}
			/>
			<PhoneNumber
				corporateWellness
				label={say("رقم الجوال", "Mobile number")}
				callingCode="1"
				addDetailPage
				errorMessage={say("الرقم غير صحيح", "This number isn't right")}
			/>
			<PhoneNumber
				disable
				numberValue
				valueNumber="512345678"
				label={say("رقم الجوال", "Mobile number")}
			/>
			<View style={styles.row}>
				<CountryPicker newLogin name flag />
				<CountryPicker dileCode flag flipView blueArrow />
				<CountryPicker dileCode />
			</View>
			<CPicker
				label={say("الجنس", "Gender")}
				placeholder={getString("select")}
				list={genders()}
			/>
			<CPicker
				label={say("شركة التأمين", "Insurance company")}
				placeholder={getString("select")}
				showSectionType
			/>
			<CPicker
				label={say("سبب الزيارة", "Reason for the visit")}
				selectedValue={{
					id: 1,
					name: say("متابعة بعد العملية الجراحية", "Follow-up after surgery"),
				}}
				errorMessage={say("اختر سبباً آخر", "Choose another reason")}
			/>
			<CPicker
				patientMyself
				label={say("الجنس", "Gender")}
				selectedValue={genders()[1]}
			/>
		</>
	);
}

const models: ListModel[] = [
	"blood",
	"relation",
	"insurance",
	"smok",
	"alco",
	"acti",
	"food",
	"occu",
];

function Lists() {
	const [open, setOpen] = useState<ListModel>();
	const [chosen, setChosen] = useState<Partial<Record<ListModel, ListEntry>>>(
		{},
	);
	const id = open && chosen[open]?.id;
	return (
		<View style={styles.row}>
			{models.map((model) => (
				<CommonButton
					key={model}
					primary={false}
					timer={1}
					title={[model, chosen[model]?.name].filter(Boolean).join(": ")}
					onPress={() => setOpen(model)}
				/>
			))}
			{open && (
				<SelectionListModal
					showModal
					modelType={open}
					personalData={{ blood: id, id }}
					selectedId={id ?? -1}
					lifeStyleDetails={{ [open]: id }}
					updateselectedDetails={(entry) => {
						setChosen({ ...chosen, [open]: entry });
						setOpen(undefined);
					}}
					dismissModel={() => setOpen(undefined)}
				/>
			)}
		</View>
	);
}

function Radios() {
	const [at, setAt] = useState(0);
	return (
		<View style={styles.row}>
			{[0, 1].map((place) => (
				<CRadioButton
					key={place}
					isState={at === place}
					onPress={() => setAt(place)}
					style={styles.ring}
				/>
			))}
			{[0, 1].map((place) => (
				<CRadioButton
					key={place}
					newUi
					isState={at === place}
					onPress={() => setAt(place)}
				/>
			))}
		</View>
	);
}

const Messages = () => (
	<View style={styles.row}>
		{(["top", "middle", "bottom"] as const).map((place) => (
			<CommonButton
				key={place}
				primary={false}
				timer={1}
				title={`toast: ${place}`}
				onPress={() =>
					TOAST_REF.ShowToastFunction(
						say("تمت إضافة المريض", "Patient added"),
						2000,
						place,
						place === "bottom",
					)
				}
			/>
		))}
	</View>
);

/** Texts, buttons, headers, fields and the lists behind them. */
export const basicSections: Record<string, () => ReactNode> = {
	Texts: () => <Texts />,
	Buttons: () => <Buttons />,
	Headers: () => <Headers />,
	"Page headers": () => <PageHeaders />,
	"Image views": () => <Pictures />,
	Search: () => <Search />,
	Fields: () => <Fields />,
	Lists: () => <Lists />,
	Radios: () => <Radios />,
	Messages: () => <Messages />,
	"Failed load": () => <APIErrorComponent fetchDataAgain={nothing} />,
};

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		gap: 12,
	},
	wide: { marginHorizontal: -20, backgroundColor: theme.colors.purple },
	edge: { marginHorizontal: 0 },
	picture: { width: 64, height: 64, borderRadius: 12 },
	price: { fontSize: 16 },
	ring: { borderWidth: 1, borderColor: theme.colors.blue },
});
