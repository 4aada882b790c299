import { Fragment, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../APIErrorComponent";
import { Busy } from "../Busy";
import { PageView, type PageViewProps } from "../PageView";
import type { PatientRecords } from "./usePatientRecords";

/**
 * The frame of the pages that show one patient's records: whose they are, a wait, and
 * a failure that can be tried again. What `children` keep ends with the patient.
 */
export function PatientRecordsPage<T>({
	records,
	busy = false,
	above,
	children,
	...page
}: Omit<PageViewProps, "children"> & {
	records: PatientRecords<T>;
	/** Something is being sent: the content waits under the sign of it. */
	busy?: boolean;
	/** Stays while the content changes: tabs, say. */
	above?: ReactNode;
	children: (content: T) => ReactNode;
}) {
	const { subject, content, loading, message, again } = records;
	const account = subject?.split(" ")[0];
	return (
		<PageView
			// The header remembers whom it names.
			key={account}
			patientList={account ? records.family : undefined}
			selectedPatient={records.patient}
			onUpdatePatient={records.choose}
			{...page}
		>
			{above}
			<View style={styles.content}>
				{/* It stays while it is asked for again: nobody loses their place in it. */}
				{content !== undefined ? (
					<Fragment key={subject}>{children(content)}</Fragment>
				) : (
					account &&
					!loading && (
						<APIErrorComponent message={message} fetchDataAgain={again} />
					)
				)}
				{(loading || busy) && <Busy />}
			</View>
		</PageView>
	);
}

const styles = StyleSheet.create({
	content: { flex: 1 },
});
