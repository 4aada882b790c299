import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { PatientChip, patientName } from "../../components/PatientSelector";
import { PatientFilterModal } from "../../components/person/PatientFilterModal";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import type { createAppointmentList } from "./list";
import { ProductFilterModal } from "./ProductFilterModal";

/** The title of the appointments, and whose and which ones are listed. */
export const ListHeader = observer(function ListHeader({
	list,
}: {
	list: ReturnType<typeof createAppointmentList>;
}) {
	const [open, setOpen] = useState<"patient" | "services">();
	const { patient, productIds } = list;
	const narrow = useWindow().width < 360;
	const close = () => setOpen(undefined);
	/** The sheet goes at the tap, not when the list has come. */
	const closing =
		<Given extends unknown[]>(act: (...given: Given) => void) =>
		(...given: Given) => {
			close();
			act(...given);
		};

	// Elsewhere the same text stands behind a number.
	const title = getString("appointments");
	return (
		<View style={styles.row}>
			<View style={styles.fill}>
				<CText
					accessibilityRole="header"
					style={[styles.title, narrow && styles.smallTitle]}
				>
					{title.charAt(0).toUpperCase() + title.slice(1)}
				</CText>
			</View>
			<PatientChip
				name={patient ? patientName(patient) : getString("select_patient")}
				arrow={!narrow}
				onPress={() => setOpen("patient")}
				style={[styles.patient, narrow && styles.close]}
				nameStyle={[styles.name, narrow && styles.smallName]}
			/>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("filter_service")}
				onPress={() => setOpen("services")}
				style={styles.control}
			>
				<IKON name="smallSizeSearchFilterIcon" width={20} height={20} />
				{productIds.length > 0 && (
					<View style={styles.badge}>
						<Text allowFontScaling={false} style={styles.count}>
							{productIds.length}
						</Text>
					</View>
				)}
			</Pressable>
			{open === "patient" && (
				<PatientFilterModal
					showModel
					selectedPatinent={patient}
					updateFilter={closing(list.setPatient)}
					resetFilter={closing(() => list.setPatient())}
					dismissModel={close}
				/>
			)}
			{open === "services" && (
				<ProductFilterModal
					showModal
					ProductList={list.products}
					selectedProductId={productIds.slice()}
					applyBtn={closing(list.setProductIds)}
					resetBtn={closing(() => list.setProductIds([]))}
					dismissModel={close}
				/>
			)}
		</View>
	);
});

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingVertical: 12,
		paddingHorizontal: 16,
		borderBottomWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	fill: { flexGrow: 1 },
	title: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	control: {
		minWidth: 42,
		height: 42,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 6,
		borderWidth: 1,
		borderRadius: 21,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	patient: { flexShrink: 1, height: 42, paddingHorizontal: 12 },
	close: { paddingHorizontal: 8 },
	smallTitle: { fontSize: 16 },
	smallName: { fontSize: 10.5 },
	name: { flexShrink: 1, fontSize: 12.5 },
	badge: {
		position: "absolute",
		top: -4,
		end: -4,
		minWidth: 20,
		height: 20,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
		backgroundColor: theme.colors.primary,
	},
	count: {
		fontSize: 12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
});
