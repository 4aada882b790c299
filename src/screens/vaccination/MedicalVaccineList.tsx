import { useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import {
	FileActionRow,
	FileChoice,
} from "../../components/files/FileActionRow";
import { createFileActions } from "../../components/files/fileActions";
import { NoRecords } from "../../components/records/NoRecords";
import { ReportCard } from "../../components/records/ReportCard";
import { Turnaround } from "../../components/records/Turnaround";
import { ViewReport } from "../../components/records/ViewReport";
import type { LabResultFiles, LabResultRecord } from "../../services/family";

/** The vaccinations of one kind, each with its papers. */
export function MedicalVaccineList({
	labResultList,
}: {
	labResultList: LabResultRecord[];
}) {
	const [files] = useState(createFileActions);
	const [viewed, setViewed] = useState<LabResultFiles>();
	return (
		<>
			<FlatList
				data={labResultList}
				keyExtractor={({ apnt_id }, at) => `${apnt_id} ${at}`}
				renderItem={({ item: { results, ...item } }) => (
					<ReportCard
						record={{
							img: item.hp_img,
							name: item.hp_name,
							apnt_info: item.apnt_info,
							label_date: item.date,
							time: item.strt_tym,
						}}
					>
						<Turnaround of={item.tat} />
						{results && (
							<FileActionRow
								actions={files}
								urls={results.url ?? []}
								onView={() => setViewed(results)}
								about={item.hp_name}
							/>
						)}
					</ReportCard>
				)}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				ListEmptyComponent={<NoRecords />}
			/>
			<FileChoice actions={files} />
			{viewed && (
				<ViewReport
					modalVisible
					data={viewed}
					onCloseModal={() => setViewed(undefined)}
				/>
			)}
		</>
	);
}

const styles = StyleSheet.create({
	list: { gap: 14, padding: 16, paddingBottom: 32 },
});
