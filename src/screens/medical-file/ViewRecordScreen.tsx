import { type RouteProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import type { AttachmentRecord } from "../../components/files/useUploads";
import { IKON } from "../../components/icons";
import type { Option } from "../../components/lists/OptionSheet";
import { initials, patientName } from "../../components/PatientSelector";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { useStay } from "../../navigation/useStay";
import { textStart } from "../../platform/direction";
import type { MedicalRecord } from "../../services/profile";
import { useStores } from "../../stores/context";
import type { ActionResult } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { addRecordsValidation } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { useFaults } from "../../utility/useFaults";
import { NoCategories, RecordFields, RecordPage } from "./RecordForm";

/** One paper of someone's file, to look at, change or delete. */
export const ViewRecordScreen = observer(function ViewRecord({
	route: {
		params: { item, personalDetails = {} },
	},
}: {
	route: RouteProp<RouteParams, "ViewRecordScreen">;
}) {
	const { authentication } = useStores();
	const { reports_category: categories = [] } = authentication.masterData;
	const navigation = useNavigation();
	const later = useLater();
	const stay = useStay();
	const [record, setRecord] = useState<MedicalRecord>(item);
	const [name, setName] = useState(item.file_name ?? "");
	const [files, setFiles] = useState((item.files ?? []) as AttachmentRecord[]);
	const [uploading, setUploading] = useState(false);
	const [busy, setBusy] = useState(false);
	const { faults, check } = useFaults(() =>
		messages(
			addRecordsValidation({
				reportTypeFileName: name.trim(),
				reportAttachments: files,
				isforadd: false,
			}),
		),
	);

	const { type_id, type_name, category_id } = item;
	const ownTypes =
		categories.find(({ id }) => sameId(id, category_id))?.type ?? [];
	const types = ownTypes.length ? ownTypes : (categories[0]?.type ?? []);
	const hasType = typeof type_id === "string" && type_id.length > 1;
	const [type] = useState<Option | undefined>(
		() =>
			types.find(({ id }) => sameId(id, type_id)) ??
			// One that is no longer offered keeps its name.
			(type_name ? { id: type_id, name: type_name } : undefined),
	);

	/** Closes at once where it went well; until then nothing can be pressed. */
	async function send(request: Promise<ActionResult>, follow: () => void) {
		setBusy(true);
		const { error, message } = await stay(request);
		TOAST_REF.ShowToastFunction(message, 2000, "bottom", !error);
		if (error) {
			setBusy(false);
			// Perhaps only the answer was lost: the list below asks anew.
			authentication.getUserPersonalInfo({ rel_id: personalDetails.rel_id });
			return;
		}
		follow();
		later(0, () => navigation.goBack());
	}

	function save() {
		if (busy || uploading || check()) return;
		const file_name = name.trim();
		const { report_id } = record;
		send(
			authentication.editRecordDetails({
				report_id,
				type_id: record.type_id,
				rel_id: personalDetails.rel_id,
				category_id,
				isEdit: 1,
				files,
				file_name,
			}),
			() => authentication.editRecordItem({ ...record, files, file_name }),
		);
	}

	function remove() {
		if (busy) return;
		const { report_id } = record;
		send(authentication.deleteRecordDetails({ report_id }), () =>
			authentication.deleteRecordItem(report_id),
		);
	}

	const title = getString("view_record");
	if (hasType && !categories.length)
		return (
			<RecordPage title={title}>
				<NoCategories />
			</RecordPage>
		);
	return (
		<RecordPage
			title={title}
			overlay={busy && <Busy />}
			foot={
				<>
					<Pressable
						accessibilityRole="button"
						onPress={remove}
						style={({ pressed }) => [styles.delete, pressed && styles.pressed]}
					>
						<IKON name="deleteRedIcon" width={18} height={18} />
						<CText style={styles.deleteText}>{getString("delete")}</CText>
					</Pressable>
					<CommonButton
						title={getString("save")}
						loading={uploading}
						timer={500}
						onPress={save}
						style={styles.fill}
					/>
				</>
			}
		>
			<View style={styles.card}>
				<View style={styles.row}>
					<View style={styles.badge}>
						<CText style={styles.white}>{initials(personalDetails)}</CText>
					</View>
					<View style={styles.fill}>
						<CText numberOfLines={1} style={[styles.white, styles.name]}>
							{patientName(personalDetails)}
						</CText>
					</View>
				</View>
				<View style={styles.row}>
					<IKON name={category_id ?? ""} width={18} height={18} />
					<View style={styles.fill}>
						<CText style={styles.white}>{item.report_name}</CText>
					</View>
					<IKON name="whiteCalender" width={18} height={18} />
					<CText style={styles.white}>{item.created_on}</CText>
				</View>
			</View>
			<RecordFields
				types={hasType ? types : []}
				type={type}
				onType={(picked) =>
					picked &&
					setRecord({
						...record,
						type_id: String(picked.id),
						type_name: picked.name,
					})
				}
				name={name}
				onName={setName}
				files={files}
				onFiles={setFiles}
				onUploading={setUploading}
				faults={faults}
			/>
		</RecordPage>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	pressed: { opacity: 0.6 },
	card: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.primary,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	badge: {
		minWidth: 38,
		height: 38,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.white,
	},
	white: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.white,
		textAlign: textStart,
	},
	name: { fontFamily: theme.fontFamily.semiBold },
	delete: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 50,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.red,
		backgroundColor: theme.colors.white,
	},
	deleteText: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
	},
});
