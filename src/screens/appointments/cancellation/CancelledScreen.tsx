import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Loader } from "../../../components/Loader";
import type { OtherTab } from "../../../navigation/params";
import { leaveToTabs, toHome } from "../../../navigation/service";
import type { AppointmentPatient } from "../../../services/appointments";
import { BookAgain } from "../BookAgain";
import { AppointmentCard } from "../details/AppointmentCard";
import { PatientDetails } from "../details/PatientDetails";
import { PatientNoteCard } from "../details/PatientNoteCard";
import { SocialView } from "../details/SocialView";
import { cards } from "../details/styles";
import { TasksSheet } from "../details/TasksSheet";
import {
	byAppointment,
	useVisit,
	VisitFrame,
	type VisitPageProps,
} from "../details/VisitFrame";

interface CancelledParams {
	apnt_id: string;
	/** A doctor was asked for right away: the pages of that request lie below. */
	isITC?: boolean;
	/** Where the way back ends when the page stands alone; the home unless given. */
	tab?: OtherTab;
}

/** One appointment that does not take place, and what comes back of its price. */
const CancelledVisit = observer(function CancelledVisit({
	navigation,
	params: { apnt_id, isITC, tab },
}: VisitPageProps<CancelledParams>) {
	const visit = useVisit(navigation, apnt_id, "Cancelled");
	const [tasksOf, setTasksOf] = useState<{ patient?: AppointmentPatient }>();
	const [looking, setLooking] = useState(false);
	return (
		<VisitFrame
			visit={visit}
			navigation={navigation}
			name="CancelledScreen"
			onLeave={() =>
				isITC ? toHome(navigation) : leaveToTabs(navigation, tab)
			}
		>
			{(record) => (
				<>
					<ScrollView
						bounces={false}
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.content}
					>
						<View style={[cards.card, styles.visit]}>
							<AppointmentCard
								listData={record}
								navigation={navigation}
								detailsValue="cancelled"
							/>
							<PatientDetails
								record={record}
								onTasksPress={(patient) => setTasksOf({ patient })}
							/>
						</View>
						<PatientNoteCard
							appointmentInfo={record}
							reportAttachmentData={record.durg_history}
						/>
						<SocialView appointmentdetails={record} />
					</ScrollView>
					{record.showBookagain && (
						<View style={cards.foot}>
							<BookAgain
								appointmentdetails={record}
								navigation={navigation}
								showLoader={setLooking}
							/>
						</View>
					)}
					{looking && <Loader size="large" />}
					{tasksOf && (
						<TasksSheet
							record={record}
							patient={tasksOf.patient}
							onClose={() => setTasksOf(undefined)}
						/>
					)}
				</>
			)}
		</VisitFrame>
	);
});

export const CancelledScreen = byAppointment(CancelledVisit);

const styles = StyleSheet.create({
	content: { gap: 12, padding: 16, paddingBottom: 32 },
	visit: { paddingTop: 4, paddingBottom: 4 },
});
