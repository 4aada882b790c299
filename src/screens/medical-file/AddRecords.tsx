import { type RouteProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import type { AttachmentRecord } from "../../components/files/useUploads";
import { Grid } from "../../components/Grid";
import { IKON } from "../../components/icons";
import type { Option } from "../../components/lists/OptionSheet";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { useStay } from "../../navigation/useStay";
import { textStart } from "../../platform/direction";
import type { MasterData } from "../../services/account";
import { useStores } from "../../stores/context";
import { heard, once } from "../../stores/flow";
import { useDraft } from "../../stores/useDraft";
import { theme } from "../../theme/theme";
import { dayFirst, today } from "../../utility/calendars";
import { addRecordsValidation } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { useFaults } from "../../utility/useFaults";
import { NoCategories, RecordFields, RecordPage } from "./RecordForm";

type Category = NonNullable<MasterData["reports_category"]>[number];

interface Draft {
	category?: string;
	type?: Option;
	name: string;
	files: AttachmentRecord[];
}

/** Adds a paper to someone's file. */
export const AddRecords = observer(function AddRecord({
	route: { params },
}: {
	route: RouteProp<RouteParams, "AddRecords">;
}) {
	const { authentication, patients } = useStores();
	const { patientDetails } = params ?? {};
	const { reports_category: categories = [] } = authentication.masterData;
	const [draft, setDraft] = useDraft<Draft>(
		`record ${patientDetails?.rel_id}`,
		() => ({ name: "", files: [] }),
	);
	const category =
		categories.find(({ id }) => sameId(id, draft.category)) ?? categories[0];
	const [uploading, setUploading] = useState(false);
	const [busy, setBusy] = useState(false);
	const [choices, setChoices] = useState(0);
	const navigation = useNavigation();
	const later = useLater();
	const stay = useStay();
	const [keepOnce] = useState(once);
	const name = draft.name.trim();
	const { faults, check, reset } = useFaults(() =>
		messages(
			addRecordsValidation({
				reportType: draft.type ?? "",
				reportTypeFileName: name,
				reportAttachments: draft.files,
				selectedReportItem: category,
				isforadd: true,
			}),
		),
	);
	const change = (part: Partial<Draft>) =>
		setDraft((before) => ({ ...before, ...part }));

	function choose({ id }: Category) {
		change({ category: id, type: undefined, name: "" });
		setChoices((before) => before + 1);
		reset();
	}

	/** Reads the file again, which the list below shows; no two records have the same upload. */
	async function isKept() {
		heard(
			await authentication.getUserPersonalInfo({
				rel_id: patientDetails?.rel_id,
			}),
		);
		return authentication.recordsData.some(({ files }) =>
			(files as AttachmentRecord[] | undefined)?.some(
				({ url }) => url === draft.files[0]?.url,
			),
		);
	}

	async function save() {
		if (busy || uploading || check()) return;
		setBusy(true);
		const body = await patients.addRecordsRequestBody({
			selectedReportItem: category,
			selectedTypeFileName: name,
			selectedPatientDetails: patientDetails,
			selectedType: draft.type as { id?: string },
			attachmentList: draft.files,
		});
		const result = await stay(
			keepOnce(() => patients.AddPatientReports(body), isKept, draft),
		);
		if ("found" in result) return later(0, () => navigation.goBack());
		const { error, message, data } = result;
		if (error) {
			setBusy(false);
			isKept().catch(() => undefined);
			return TOAST_REF.ShowToastFunction(message, 3000);
		}
		authentication.addRecordToRecordsList({
			...body,
			report_id: (data as { report_id?: string })?.report_id ?? "",
			type_name: draft.type?.name ?? "",
			created_on: dayFirst(today()).replaceAll("-", "/"),
			report_name: category?.name,
		});
		TOAST_REF.ShowToastFunction(message, 2000, "bottom", true);
		// Busy until it has gone: a tap meanwhile would save it twice.
		later(700, () => navigation.goBack());
	}

	if (!categories.length)
		return (
			<RecordPage title={getString("add_records_label")}>
				<NoCategories />
			</RecordPage>
		);
	return (
		<RecordPage
			title={getString("add_records_label")}
			foot={
				<CommonButton
					title={getString("save")}
					loading={busy || uploading}
					onPress={save}
					style={styles.fill}
				/>
			}
		>
			<View>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("select_report_type")}
				</CText>
				<View style={styles.grid}>
					<Grid columns={3}>
						{categories.map((one) => {
							const selected = one === category;
							return (
								<View key={one.id} style={styles.cell}>
									<Pressable
										accessibilityRole="radio"
										accessibilityState={{ checked: selected }}
										aria-checked={selected}
										onPress={() => choose(one)}
										style={[styles.tile, selected && styles.selected]}
									>
										<IKON name={one.id} width={29} height={29} />
										<CText
											numberOfLines={2}
											style={[styles.name, selected && styles.selectedName]}
										>
											{one.name}
										</CText>
									</Pressable>
								</View>
							);
						})}
					</Grid>
				</View>
			</View>
			<RecordFields
				types={category?.type}
				type={draft.type}
				typeKey={choices}
				onType={(type) => change({ type })}
				name={draft.name}
				onName={(text) => change({ name: text })}
				files={draft.files}
				onFiles={(files) => change({ files })}
				onUploading={setUploading}
				faults={faults}
			/>
		</RecordPage>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	grid: { marginHorizontal: -5, marginTop: 8 },
	cell: { flex: 1, padding: 5 },
	tile: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minHeight: 104,
		padding: 8,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	selected: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.newSkyColor,
	},
	name: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 20,
		color: theme.colors.black,
		textAlign: "center",
	},
	selectedName: { color: theme.colors.blueText },
});
