import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import {
	InstructionItemView,
	InstructionsList,
} from "../../../components/InstructionsList";
import { PackageOrTestCarditem } from "../../../components/LabFlow/PackageOrTestCarditem";
import { SwipeWithScrollModal } from "../../../components/SwipeWithScrollModal";
import { useWindow } from "../../../platform/window";
import type { AppointmentPatient } from "../../../services/appointments";
import { PRODUCT_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

interface Item {
	name?: string;
	/** What it consists of; each part may have a title of its own. */
	parts?: { title?: string; lines?: string[] }[];
}

const packageItems = ({ packages = [] }: AppointmentPatient): Item[] =>
	packages.map(({ pkg_name, add_inc_test, tests_included }) => ({
		name: pkg_name,
		parts: [
			{ title: getString("additional_test"), lines: add_inc_test },
			{ title: getString("testInclude"), lines: tests_included },
		],
	}));

const testItems = ({ tests = [] }: AppointmentPatient): Item[] =>
	tests.map(({ name, tests_included = [] }) => ({
		name,
		parts: [{ lines: tests_included.map(({ test_nme = "" }) => test_nme) }],
	}));

interface BookedItemsProps {
	title?: string;
	note?: string;
	instructions?: string[];
	items?: Item[];
	children?: ReactNode;
	onClose: () => void;
}

/** Everything that is done at a visit for one patient. */
function BookedItems({
	title,
	note,
	instructions,
	items = [],
	children,
	onClose,
}: BookedItemsProps) {
	const { height } = useWindow();
	return (
		<SwipeWithScrollModal
			isVisible
			onSwipeComplete={onClose}
			onBackdropPress={onClose}
			onBackButtonPress={onClose}
			containerStyle={{ height: "auto", maxHeight: height / 1.3 }}
		>
			<View style={styles.content}>
				<View>
					<Text
						accessibilityRole="header"
						allowFontScaling={false}
						style={styles.title}
					>
						{title}
					</Text>
					{note ? (
						<Text allowFontScaling={false} style={cards.label}>
							{note}
						</Text>
					) : null}
				</View>
				<InstructionsList
					title={getString("instructions")}
					instructions={instructions}
				/>
				{children}
				{items.map(({ name, parts = [] }) => (
					<View key={name}>
						<Text allowFontScaling={false} style={cards.value}>
							{name}
						</Text>
						{parts.map(({ title: heading, lines = [] }) =>
							lines.length ? (
								<View key={heading ?? ""}>
									{heading ? (
										<Text allowFontScaling={false} style={cards.label}>
											{heading}
										</Text>
									) : null}
									{lines.map((line) => (
										<InstructionItemView key={line} data={line} />
									))}
								</View>
							) : null,
						)}
					</View>
				))}
			</View>
		</SwipeWithScrollModal>
	);
}

interface TaskSheetProps {
	utid?: string;
	prd_id?: string;
	ismulti?: boolean;
	patientdetail?: AppointmentPatient;
	closeModal: () => void;
}

/** What a nurse or a lab will come for. */
export function NurseLabtechAppointmentModal({
	utid,
	prd_id,
	ismulti,
	patientdetail: patient = {},
	closeModal,
}: TaskSheetProps) {
	const byLab = utid === USER_TYPE.LAB;
	const byNurse =
		utid === USER_TYPE.NURSE || prd_id === PRODUCT_ID.KIDS_VACCINATION;
	const [bundle] = (byLab && !ismulti && patient.packages) || [];
	return (
		<BookedItems
			title={
				bundle?.pkg_name ||
				getString(byLab ? "selected_tests" : "selected_tasks")
			}
			note={
				bundle &&
				[`${bundle.tests_count ?? 0} ${getString("test_incl")}`, bundle.desc]
					.filter(Boolean)
					.join("\n")
			}
			instructions={patient.instructions}
			items={[
				...(byNurse ? (patient.bkd_tasks ?? []) : []).map(
					({ name, inclusions }) => ({ name, parts: [{ lines: inclusions }] }),
				),
				...(byLab ? [...packageItems(patient), ...testItems(patient)] : []),
			]}
			onClose={closeModal}
		/>
	);
}

/** What is done for one of several patients. */
export const ViewPackageOrTestDetails = ({
	modalItem: patient,
	closeModal,
}: {
	modalItem: AppointmentPatient;
	closeModal: () => void;
}) => (
	<BookedItems
		title={[patient.name, patient.relation].filter(Boolean).join(" · ")}
		note={patient.count_label}
		instructions={patient.instructions}
		items={patient.tasks}
		onClose={closeModal}
	>
		{labWorkOf(patient).map((item) => (
			<PackageOrTestCarditem key={item.id} isFromAppointment item={item} />
		))}
	</BookedItems>
);

const labWorkOf = ({ packages = [], tests = [] }: AppointmentPatient) => [
	...packages.map(({ pkg_name, ...record }, index) => ({
		id: `p${record.pkg_id ?? index}`,
		name: pkg_name,
		icon: "packageIcon",
		price: 0,
		count: 1,
		record,
	})),
	...tests.map(({ name, tests_included = [], ...record }, index) => ({
		id: `t${record.id ?? index}`,
		name,
		icon: "testIcon",
		price: 0,
		count: 1,
		record: {
			...record,
			tests_included: tests_included.map(({ test_nme = "" }) => test_nme),
		},
	})),
];

const styles = StyleSheet.create({
	content: { gap: 16, paddingBottom: 40 },
	title: { ...cards.title, fontSize: 18, lineHeight: 28 },
});
