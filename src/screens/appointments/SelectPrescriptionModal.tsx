import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CheckBox } from "../../components/CheckBox";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { Loader } from "../../components/Loader";
import { useOffer } from "../../components/Offered";
import { patientName } from "../../components/PatientSelector";
import { SheetPage } from "../../components/SheetPage";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { isRTL } from "../../platform/direction";
import type {
	AppointmentRecord,
	AttachmentEntry,
} from "../../services/appointments";
import type { PrescribedItem } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { cards } from "./details/styles";
import { addressedTo, sameReport, shared } from "./reports";

interface PickerProps {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: {
			selectedPatient?: {
				rel_id?: string;
				name?: string;
				fn?: string;
				ln?: string;
			};
			/** The choice belongs to an appointment that stands, else to the booking under way. */
			isfromDetailsPage?: boolean;
			upcomingData?: AppointmentRecord;
		};
	};
}

/** Papers of earlier appointments, to be shared with the next provider. */
export const SelectPrescriptionModal = observer(
	function SelectPrescriptionModal({ navigation, route }: PickerProps) {
		const {
			selectedPatient: patient = {},
			isfromDetailsPage,
			upcomingData = {},
		} = route.params ?? {};
		const { appointments, bookings } = useStores();
		const [selection, setSelection] = useState<AttachmentEntry[]>(() =>
			bookings.getMedicalReportList.slice(),
		);
		const [busy, setBusy] = useState(false);
		const offer = useOffer(async () => {
			const { error, status, message, response } = await bookings.getTalvoPresc(
				{ rel_id: patient.rel_id },
			);
			// Someone without papers is told so in the server's words.
			return {
				error: error && status === undefined,
				message,
				response: { ...(error ? {} : response), message },
			};
		});
		const { appointments: prescriptions = [], lab_reports = [] } =
			offer.answer ?? {};
		const isEmpty = !prescriptions.length && !lab_reports.length;

		const later = useLater();
		const leave = () => later(0, () => navigation.goBack());

		const oncheckItem = (item: PrescribedItem) =>
			setSelection((before) => {
				const others = before.filter((one) => !sameReport(one, item));
				return others.length < before.length ? others : [...others, item];
			});

		async function choose(chosen: AttachmentEntry[]) {
			if (busy) return;
			const medi_pres_att = shared(chosen);
			if (!isfromDetailsPage) {
				// Somebody who was just added may have been chosen meanwhile.
				bookings.papersOf[patient.rel_id ?? ""] = medi_pres_att;
				return leave();
			}
			setBusy(true);
			// Another visit may be looked at by the time that the answer comes.
			const own = bookings.current;
			const { error, message, responce } =
				await appointments.addreportToappointment({
					...addressedTo(upcomingData),
					medi_pres_att,
				});
			setBusy(false);
			if (error)
				TOAST_REF.ShowToastFunction(message || getString("smethngwrng"), 2000);
			else {
				const { med_reports = medi_pres_att } = (responce ?? {}) as {
					med_reports?: AttachmentEntry[];
				};
				own.medicalReportList = med_reports;
			}
			leave();
		}

		const name = isfromDetailsPage ? patient.name : patientName(patient);
		const title = [name, getString("files")];

		const section = (label: string, items: PrescribedItem[]) =>
			items.length > 0 && (
				<View style={styles.section}>
					<CText accessibilityRole="header" style={cards.title}>
						{getString(label)}
					</CText>
					{items.map((item, index) => (
						<ReportItem
							// biome-ignore lint/suspicious/noArrayIndexKey: the server's lists keep their order
							key={index}
							item={item}
							ticked={selection.some((one) => sameReport(one, item))}
							onPress={() => oncheckItem(item)}
						/>
					))}
				</View>
			);

		return (
			<SheetPage
				title={(isRTL ? title.reverse() : title).filter(Boolean).join(" ")}
				back="cross"
				overlay={busy && <Loader size="large" style={styles.busy} />}
				foot={
					offer.answer &&
					!isEmpty && (
						<View style={cards.row}>
							<CommonButton
								primary={false}
								title={getString("reset")}
								onPress={() => selection.length > 0 && choose([])}
								style={styles.button}
							/>
							<CommonButton
								title={getString("select")}
								onPress={() => choose(selection)}
								style={[styles.button, !selection.length && styles.nothing]}
							/>
						</View>
					)
				}
			>
				{offer.loading ? (
					<View style={styles.wait}>
						<AnimatedLoader size={100} />
					</View>
				) : !offer.answer ? (
					<APIErrorComponent
						message={offer.message}
						fetchDataAgain={offer.again}
					/>
				) : isEmpty ? (
					<EmptyList msg={offer.answer.message} />
				) : (
					<>
						{section("prescriptions", prescriptions)}
						{section("labreports", lab_reports)}
					</>
				)}
			</SheetPage>
		);
	},
);

const ReportItem = ({
	item: { apnt_id, name, date },
	ticked,
	onPress,
}: {
	item: PrescribedItem;
	ticked: boolean;
	onPress: () => void;
}) => (
	<Pressable
		accessible={false}
		onPress={onPress}
		style={({ pressed }) => [
			cards.row,
			styles.item,
			ticked && styles.ticked,
			pressed && cards.pressed,
		]}
	>
		<Image
			source={ImageAssets.preview}
			resizeMode="contain"
			style={styles.picture}
		/>
		<View style={cards.fill}>
			<CText style={cards.value}>{apnt_id}</CText>
			<CText style={cards.label}>{name}</CText>
			<CText style={cards.label}>{date}</CText>
		</View>
		<CheckBox
			isState={ticked}
			label={[apnt_id, name].filter(Boolean).join(", ")}
			onPress={onPress}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	section: { gap: 10, marginBottom: 20 },
	item: {
		padding: 12,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.cardBorder,
	},
	ticked: { borderColor: theme.colors.primary },
	picture: { width: 45, height: 60 },
	wait: { alignItems: "center", marginTop: 120 },
	busy: { backgroundColor: "#FFFFFF99" },
	button: { flex: 1, marginBottom: 0 },
	nothing: { backgroundColor: "#D4D4D4" },
});
