import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { EmptyList } from "../../components/EmptyList";
import { FacilityCard } from "../../components/LabFlow/FacilityCard";
import { LocationModal } from "../../components/LocationModal";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import type { NurseTask, NurseTaskEnvelope } from "../../services/bookings";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import { LOG_EVENT } from "../../utility/analytics";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { LabPage } from "../lab/LabPage";
import { NextBar } from "../search/NextBar";
import { VaccinceCard } from "./VaccinceCard";

interface NurseMultiPatientProps {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: {
			is_grouped?: boolean;
			/** The tasks are added to a visit that stands. */
			isFromAppointment?: boolean;
			request?: { eid?: string; prd_id?: string };
		};
	};
}

type Offer = Pick<NurseTaskEnvelope, "hp" | "noMap" | "title"> & {
	tasks: NurseTask[];
};

async function tasksFor(
	{ bookings, talvo }: Stores,
	{ isFromAppointment, request = {}, is_grouped }: Record<string, unknown>,
): Promise<{ error: boolean; message?: string; response?: Offer }> {
	if (isFromAppointment) {
		const answer = await bookings.apptFollowupMultiLabTechApi(
			request as Record<string, unknown>,
		);
		const { tasksList = [], ...rest } = answer.response ?? {};
		const { title } = answer as { title?: string };
		return { ...answer, response: { tasks: tasksList, title, ...rest } };
	}
	const { geoLat = 0, geoLng = 0 } = talvo.getLocation;
	const answer = await bookings.getNurseTaskList({
		utid: USER_TYPE.NURSE,
		prd_id: bookings.productId,
		lat: geoLat && String(geoLat),
		lng: geoLng && String(geoLng),
		...(is_grouped === true && { is_grouped }),
	});
	const { data = [], ...rest } = answer.response ?? {};
	return { ...answer, response: { tasks: data, ...rest } };
}

/** What a nurse shall do, and for how many people. */
export const NurseMultiPatient = observer(function NurseMultiPatient({
	navigation,
	route: { params = {} },
}: NurseMultiPatientProps) {
	const stores = useStores();
	const { bookings } = stores;
	const offer = useOffer(() => tasksFor(stores, params));
	const [counts, setCounts] = useState<Record<string, number>>({});
	const [isLocation, setLocation] = useState(false);
	const later = useLater();
	const leave = () => leaveToTabs(navigation);

	const { tasks = [], title, hp, noMap } = offer.answer ?? {};
	const counted = tasks.map((task) => ({
		...task,
		count: counts[task.tsk_id] ?? task.count,
	}));
	const chosen = counted.filter(({ count = 0 }) => count > 0);

	const wentOn = useRef(false);
	useFocusEffect(
		useCallback(() => {
			// The next steps have counted on; from here the choice begins anew.
			if (wentOn.current && bookings.getSelectedIDs.length) {
				setCounts(
					Object.fromEntries(
						bookings.getSelectedIDs.map(({ tsk_id = "" }) => [tsk_id, 0]),
					),
				);
				bookings.refreshPage = false;
			}
			wentOn.current = false;
		}, [bookings]),
	);

	function goOn() {
		wentOn.current = true;
		bookings.setSelectedIds(chosen);
		bookings.setCovidVaccineList(chosen);
		bookings.setKind(ServicesType.COVID_VACCINE);
		const added = params.isFromAppointment;
		LOG_EVENT(
			added ? "event_upcoming_addmore" : "event_selected_testorpacakge",
			{
				details: chosen.map(({ tsk_id, count, tsk_nm }) => ({
					tsk_id,
					count,
					packagename: tsk_nm,
				})),
			},
		);
		navigation.navigate(added ? "CommonPatientDetails" : "SearchResults");
	}

	return (
		<LabPage
			title={title || getString("nursing")}
			searchEnabled={false}
			navigateBack={leave}
		>
			<Offered offer={offer}>
				{() => (
					<FlatList
						data={counted}
						keyExtractor={({ tsk_id }) => tsk_id}
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.list}
						renderItem={({ item }) => (
							<VaccinceCard
								item={item}
								updateCount={({ tsk_id }, count) =>
									setCounts((before) => ({ ...before, [tsk_id]: count }))
								}
							/>
						)}
						ListHeaderComponent={
							hp?.hsp_name ? (
								<View style={styles.provider}>
									<FacilityCard hp={hp} title={title} />
								</View>
							) : null
						}
						ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
					/>
				)}
			</Offered>
			<NextBar
				title={getString("continue")}
				disabled={!chosen.length}
				onPress={() => (noMap ? goOn() : setLocation(true))}
			/>
			<LocationModal
				isLocation={isLocation}
				onBackClick={() => setLocation(false)}
				onLocationConfirm={() => {
					setLocation(false);
					later(600, goOn);
				}}
			/>
		</LabPage>
	);
});

const styles = StyleSheet.create({
	list: { padding: 15, paddingBottom: 24 },
	provider: { marginBottom: 14 },
});
