/*
 * Puts dialogs, date fields, inputs, a toolbar, switches, countdowns and a page frame on show with
 * sample content. Each part is a component of its own, so nothing typed or opened in one reaches
 * another, and the callbacks go no further than that component's state. The dialogs take a detour:
 * sheets maps a name to a function that builds the dialog, and Sheets draws a button for each name
 * and hands the function its way to close.
 */
import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import {
	type AutogrowHandle,
	AutogrowInput,
} from "../../components/AutogrowInput";
import { CardPlaceholder } from "../../components/CardPlaceholder";
import { CInput } from "../../components/CInput";
import { CModal } from "../../components/CModal";
import { CommonButton } from "../../components/CommonButton";
import { CountDown } from "../../components/CountDown";
import { Counter } from "../../components/Counter";
import { CText } from "../../components/CText";
import { CustomToggle } from "../../components/CustomToggle";
import { DragHandle } from "../../components/DragHandle";
import { CalendarNative } from "../../components/dates/CalendarNative";
import { EmptyList } from "../../components/EmptyList";
import { EmptySearchList } from "../../components/EmptySearchList";
import { ImageGallery } from "../../components/ImageGallery";
import { Loader } from "../../components/Loader";
import { Loader as ModalLoader } from "../../components/ModalLoader";
import { ModalView } from "../../components/ModalView";
import { NationalityPicker } from "../../components/NationalityPicker";
import { PageView } from "../../components/PageView";
import { PermissionModal } from "../../components/PermissionModal";
import { PickerComponent } from "../../components/PickerComponent";
import { RemoveTestItem } from "../../components/RemoveTestItem";
import { StarRating } from "../../components/StarRating";
import { SwipeWithScrollModal } from "../../components/SwipeWithScrollModal";
import { ToggleSwitch } from "../../components/ToggleSwitch";
import { CenterElement } from "../../components/toolbar/CenterElement";
import { LeftElement } from "../../components/toolbar/LeftElement";
import { RightElement } from "../../components/toolbar/RightElement";
import { ViewHeader } from "../../components/ViewHeader";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/**
 * Arabic comes first, English second. Both are plain strings, so swapped arguments would pass the
 * type check and show the wrong language.
 */
const say = (ar: string, en: string) => (isRTL ? ar : en);
/**
 * Gives 24 lines numbered 1 to 24, as line itself counts from 0. Each text contains its number and
 * is therefore unique, which is what lets the scrolling sheet use the text as its React key.
 */
const lines = () =>
	Array.from({ length: 24 }, (_, line) =>
		say(
			`سطر من التعليمات رقم ${line + 1}`,
			`Line ${line + 1} of the instructions`,
		),
	);

const nationalities = [
	{
		id: 1,
		name: "Saudi Arabia",
		a_name: "المملكة العربية السعودية",
		flag: "🇸🇦",
	},
	{ id: 2, name: "Egypt", a_name: "مصر", flag: "🇪🇬" },
	{ id: 3, name: "Jordan", a_name: "الأردن", flag: "🇯🇴" },
	{ id: 4, name: "India", a_name: "الهند", flag: "🇮🇳" },
];

/**
 * A key is both the title of the button and the value kept in open. The entries are plain
 * functions called while Sheets renders, so a hook inside one would count as a hook of Sheets and
 * break the hook order when another sheet opens. An entry with state needs a component of its own.
 */
const sheets: Record<string, (close: () => void) => ReactNode> = {
	CModal: (close) => (
		<CModal isVisible onClose={close}>
			<View style={styles.sheet}>
				<CText style={styles.title}>
					{say("تم حجز موعدك", "You are booked")}
				</CText>
				<CText style={styles.line}>
					{say("سنذكّرك قبل الموعد بساعة.", "We remind you an hour before.")}
				</CText>
				<CommonButton title={getString("done")} onPress={close} />
			</View>
		</CModal>
	),
	// 24 lines with a line height of 32 make at least 768 points of text, so the content can
	// outgrow a short window. Swipe, backdrop and back button report separately, and each needs
	// close to let go of the sheet.
	SwipeWithScrollModal: (close) => (
		<SwipeWithScrollModal
			isVisible
			onSwipeComplete={close}
			onBackdropPress={close}
			onBackButtonPress={close}
		>
			{lines().map((line) => (
				<CText key={line} style={styles.line}>
					{line}
				</CText>
			))}
		</SwipeWithScrollModal>
	),
	ModalView: (close) => (
		<ModalView closeModal={close}>
			<View style={styles.sheet}>
				<CText style={styles.line}>{lines()[0]}</CText>
				<DragHandle />
			</View>
		</ModalView>
	),
	RemoveTestItem: (close) => <RemoveTestItem enabled removeItem={close} />,
	// The backdrop is the only way to close that is passed in here.
	PermissionModal: (close) => (
		<PermissionModal
			requiredPermissions
			camera={false}
			microphone={false}
			bluetooth={false}
			onBackdropPress={close}
		/>
	),
	// Choosing and dismissing both close the sheet; cameraOpen alone does nothing, so the sheet
	// stays open after it. The permission check answers true without asking the device.
	ImageGallery: (close) => (
		<ImageGallery
			doctument
			showTalvoMedical
			title={say("من ملفك الطبي", "From your medical file")}
			devicePermissionCheck={() => true}
			imageDetails={close}
			reportDetails={close}
			uploadFromTalvo={close}
			cameraOpen={() => undefined}
			onBackdropPress={close}
			backButtonPress={close}
			modalFalse={close}
		/>
	),
	// The loader gets no callback through which it could close, so a timer calls close after 3000
	// ms.
	ModalLoader: (close) => {
		setTimeout(close, 3000);
		return <ModalLoader loading />;
	},
};

function Sheets() {
	// Since one name is kept, a second sheet would take the place of the first.
	const [open, setOpen] = useState<string>();
	return (
		<View style={styles.buttons}>
			{Object.keys(sheets).map((name) => (
				<CommonButton
					key={name}
					primary={false}
					timer={1}
					title={name}
					onPress={() => setOpen(name)}
				/>
			))}
			{open && sheets[open]?.(() => setOpen(undefined))}
		</View>
	);
}

function Dates() {
	// At the start "" splits into one empty part and joins to "" again, which is falsy, so the
	// field shows the text for select. A chosen day has its parts turned round: "A-B-C" is shown
	// as "C-B-A". The second field has no state; it keeps its text and its error whatever is
	// picked.
	const [day, setDay] = useState("");
	return (
		<>
			<CalendarNative
				headText
				showCalendereType
				newValue={day.split("-").reverse().join("-") || getString("select")}
				onDateChange={setDay}
			/>
			<CalendarNative
				maxdate
				isForSignUp
				headText
				headTxtLabel={say("موعد قادم", "A coming day")}
				newValue={getString("select")}
				errorMessage={say("اختر يوماً", "Choose a day")}
				onDateChange={() => undefined}
			/>
		</>
	);
}

function Inputs() {
	// Only the first name is kept. The last name is passed with the same value and error on each
	// render, so it shows the error state throughout.
	const [name, setName] = useState("");
	const comment = useRef<AutogrowHandle>(null);
	return (
		<View style={styles.column}>
			<CInput
				label={say("الاسم الأول", "First name")}
				placeholder={say("كما في الهوية", "As on the ID")}
				value={name}
				onChangeText={setName}
			/>
			<CInput
				label={say("اسم العائلة", "Last name")}
				value={say("العتيبي", "Al-Otaibi")}
				errorMessage={say(
					"الاسم لا يطابق الهوية",
					"This is not the name on the ID",
				)}
			/>
			<AutogrowInput
				ref={comment}
				defaultHeight={45}
				placeholder={say("اكتب تعليقك", "Write a comment")}
				style={styles.comment}
			/>
			<NationalityPicker
				label={say("الجنسية", "Nationality")}
				placeholder={getString("select")}
				list={nationalities}
			/>
			<PickerComponent
				textLabel={say("سبب المغادرة", "Why are you leaving?")}
				selectLabel={getString("select")}
				pickerData={[
					{
						id: 1,
						name: say("لم أعد أحتاج إلى الخدمة", "I no longer need it"),
					},
					{ id: 2, name: say("لدي حساب آخر", "I have another account") },
					{ id: 3, name: say("سبب آخر", "Another reason") },
				]}
			/>
		</View>
	);
}

function Toolbar() {
	// This one flag goes to all three elements: the right one sets it, the left one clears it.
	// Clearing the text is a separate step, so closing the search keeps searchValue: type "iron",
	// close and open again, and "iron" is still passed.
	const [isSearchActive, setSearchActive] = useState(false);
	const [searchValue, setSearchValue] = useState("");
	return (
		<View style={styles.row}>
			<LeftElement
				isSearchActive={isSearchActive}
				onSearchClose={() => setSearchActive(false)}
				navigation={{ goBack: () => undefined }}
			/>
			<CenterElement
				title={say("التقارير", "Reports")}
				isSearchActive={isSearchActive}
				searchValue={searchValue}
				placeholderText={getString("search")}
				onChangeText={setSearchValue}
			/>
			<RightElement
				isSearchActive={isSearchActive}
				onSearchPress={() => setSearchActive(true)}
				onSearchClear={() => setSearchValue("")}
			/>
		</View>
	);
}

/**
 * The callbacks ignore new values, so the active prop of the two ToggleSwitches stays true for one
 * and false for the other. The boolean becomes a string because React's key type takes no boolean.
 */
const Switches = () => (
	<View style={styles.buttons}>
		<CustomToggle label="Off" onToggle={() => undefined} />
		<CustomToggle label="On" isActive onToggle={() => undefined} />
		{[true, false].map((active) => (
			<ToggleSwitch
				key={String(active)}
				active={active}
				width={40}
				radius={15}
				text={{
					on: getString("yes"),
					off: getString("no"),
					activeTextColor: theme.colors.white,
					inactiveTextColor: theme.colors.newgray,
				}}
				color={{
					active: theme.colors.primary,
					inactive: theme.colors.disable,
					indicator: theme.colors.white,
					activeBorder: theme.colors.primary,
					inactiveBorder: theme.colors.disable,
				}}
				onValueChange={() => undefined}
			/>
		))}
		<Counter start={1} />
		<Counter />
		<StarRating starsFill={3} width={28} height={28} />
	</View>
);

/**
 * Read as seconds, 3725 is 1 h 2 min 5 s, so each of the three fields has a number of its own to
 * show. 200,000 is 2 days 7 h 33 min 20 s, which needs days as well. An empty timeLabels object is
 * a value without labels, whereas undefined counts as a prop that was not given.
 */
const Waiting = () => (
	<>
		<View style={styles.row}>
			<AnimatedLoader />
			<View style={styles.loader}>
				<Loader size="large" />
			</View>
			<CountDown
				until={3725}
				timeToShow={["H", "M", "S"]}
				showSeparator
				timeLabels={{}}
			/>
		</View>
		<CountDown
			until={200_000}
			timeLabels={
				isRTL ? { d: "يوم", h: "ساعة", m: "دقيقة", s: "ثانية" } : undefined
			}
		/>
		<ScrollView horizontal>
			<CardPlaceholder isforpatient placeholderCount={4} />
		</ScrollView>
		<CardPlaceholder placeholderCount={2} />
	</>
);

/**
 * The box around the frame sets a height of 420 and clips whatever goes beyond it, so a whole page
 * can stand among the other sections.
 */
const Page = () => (
	<View style={styles.page}>
		<PageView
			pageTitle={say("نتائج التحاليل", "Lab results")}
			enableSearch
			enableShareHeader
			showShadow
			addBackClick
		>
			<EmptySearchList
				avblDate
				descriptionMessage={{
					image: "",
					headerText: say("لا مواعيد اليوم", "No times today"),
					descriptionText: say(
						"جميع الأطباء محجوزون اليوم.",
						"All doctors are booked today.",
					),
				}}
			/>
		</PageView>
	</View>
);

const Headings = () => (
	<>
		<ViewHeader
			headerTitle="appointments_label"
			iconName="appointment_calendar"
			count={4}
		/>
		<ViewHeader headerTitle="records" iconName="record_icon" count={12} />
		<EmptyList msg={getString("no_result")} />
	</>
);

/** Sheets, pickers, dates, inputs and loaders. */
export const sheetSections: Record<string, () => ReactNode> = {
	"Page frame": () => <Page />,
	"Sheets and dialogs": () => <Sheets />,
	// The entry returns an element and does not call the component itself, so the hooks inside
	// belong to Dates and not to whatever calls the entry.
	Dates: () => <Dates />,
	Inputs: () => <Inputs />,
	Toolbar: () => <Toolbar />,
	"Switches, counter, rating": () => <Switches />,
	Waiting: () => <Waiting />,
	Headings: () => <Headings />,
};

const styles = StyleSheet.create({
	page: {
		height: 420,
		overflow: "hidden",
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.border,
	},
	column: { gap: 14 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	buttons: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		gap: 10,
	},
	loader: { width: 80, height: 80 },
	sheet: { gap: 10, padding: 20 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	line: { fontSize: 15, lineHeight: 32, color: theme.colors.newgray },
	comment: {
		padding: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.border,
		fontFamily: theme.fontFamily.regular,
	},
});
