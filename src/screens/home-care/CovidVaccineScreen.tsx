import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FacilityCard } from "../../components/LabFlow/FacilityCard";
import { LocationHeader } from "../../components/LocationHeader";
import { Offered } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import type {
	LabPackageOrTest,
	NurseTask,
	NurseTaskEnvelope,
} from "../../services/bookings";
import { useStores } from "../../stores/context";
import { LOG_EVENT } from "../../utility/analytics";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import {
	useCatalogue,
	useLabBooking,
	useNarrowing,
	useResumedSelection,
} from "../lab/catalogue";
import { ItemList } from "../lab/ItemList";
import { LabPage } from "../lab/LabPage";
import { leaveChoice } from "../search/choosing";
import { NextBar } from "../search/NextBar";

interface CovidVaccineScreenProps {
	navigation: NavigationProp<RouteParams>;
	route: {
		params?: {
			is_grouped?: boolean;
			/** More is added to a visit that stands. */
			isFromAppointment?: boolean;
			request?: { eid?: string; prd_id?: string };
		};
	};
}

interface Choice extends Pick<NurseTaskEnvelope, "hp" | "noMap"> {
	title?: string;
	placeholder?: string;
	items: LabPackageOrTest[];
}

/** Shown as a package; without a fee it tells no price. */
const asPackage = (task: NurseTask): LabPackageOrTest => ({
	...task,
	pkg_nm: task.tsk_nm,
	pck_img: task.tsk_img,
	fee: task.fee as LabPackageOrTest["fee"],
	starting_price: undefined,
	count: 0,
});

/** What a nurse gives to several people at once, and to how many. */
const VaccineChoice = observer(function VaccineChoice({
	navigation,
	route: { params = {} },
}: CovidVaccineScreenProps) {
	const { authentication, bookings, common } = useStores();
	const { isFromAppointment, request = {}, is_grouped } = params;
	const by = useNarrowing();
	const [isLocation, setLocation] = useState(false);
	useLabBooking();
	useResumedSelection((returned) => returned && by.setText(""));

	async function ask(): Promise<{
		error: boolean;
		message?: string;
		status?: unknown;
		response?: Choice;
	}> {
		if (isFromAppointment) {
			const answer = await bookings.apptFollowupMultiLabTechApi(request);
			const { tasksList = [], hp } = answer.response ?? {};
			const { title, placeholder } = answer as Partial<Choice>;
			return {
				...answer,
				response: { items: tasksList.map(asPackage), hp, title, placeholder },
			};
		}
		const answer = await bookings.getNurseTaskList({
			utid: USER_TYPE.NURSE,
			prd_id: bookings.productId,
			...(is_grouped && { is_grouped }),
		});
		const {
			data = [],
			title,
			search_place_holder,
			noMap,
		} = answer.response ?? {};
		return {
			...answer,
			response: {
				items: data.map(asPackage),
				title,
				placeholder: search_place_holder,
				noMap,
			},
		};
	}
	const open = useRef(true);
	useEffect(() => {
		open.current = true;
		return () => {
			open.current = false;
		};
	}, []);
	const offer = useCatalogue<Choice>(async () => {
		const own = bookings.current;
		const answer = await ask();
		// Another place offers other things: what it has, too, stays chosen.
		if (!answer.error && open.current)
			bookings.inBooking(own, () =>
				bookings.keepCounted(
					(answer.response?.items ?? []).map((item) => ({
						...item,
						count: bookings.countOf(item),
					})),
				),
			);
		return answer;
	});
	const { title, placeholder, items = [], hp, noMap } = offer.answer ?? {};

	function moveToselectedList() {
		setLocation(false);
		by.setText("");
		const chosen = items.flatMap((item) => {
			const count = bookings.countOf(item);
			return count ? { ...item, count } : [];
		});
		bookings.keepCounted(
			items.map((item) => ({ ...item, count: bookings.countOf(item) })),
		);
		bookings.setKind(ServicesType.COVID_VACCINE);
		// Back here, the counts are taken from what the later steps have left of them.
		bookings.refreshPage = true;
		LOG_EVENT(
			isFromAppointment
				? "event_upcoming_addmore"
				: "event_selected_testorpacakge",
			{
				details: chosen.map(({ tsk_id, count, pkg_nm }) => ({
					tsk_id,
					count,
					packagename: pkg_nm,
				})),
			},
		);
		navigation.navigate(
			isFromAppointment ? "CommonPatientDetails" : "SearchResults",
		);
	}

	const asksPlace =
		!isFromAppointment &&
		authentication.masterData.serviceMapSelection &&
		!noMap;
	return (
		<LabPage
			title={title}
			placeholderText={placeholder || getString("search")}
			searchText={by.text}
			onChangeText={by.setText}
			navigateBack={() => leaveChoice(navigation, common)}
		>
			{!isFromAppointment && (
				<View style={styles.place}>
					<LocationHeader
						isLocation={isLocation}
						resetLocation={() => setLocation(false)}
						onLocationConfirm={(openedByUser) =>
							openedByUser ? offer.again() : moveToselectedList()
						}
					/>
				</View>
			)}
			<Offered offer={offer}>
				{(answer) => (
					<ItemList
						wide
						by={by}
						items={answer.items}
						header={
							isFromAppointment && hp?.hsp_name ? (
								<FacilityCard hp={hp} title={title} />
							) : undefined
						}
					/>
				)}
			</Offered>
			{offer.answer && (
				<NextBar
					title={getString("continue")}
					disabled={!bookings.getTotalSelectedCount}
					onPress={() => (asksPlace ? setLocation(true) : moveToselectedList())}
				/>
			)}
		</LabPage>
	);
});

/** Opened again for something else, the page begins anew. */
export const CovidVaccineScreen = (props: CovidVaccineScreenProps) => (
	<VaccineChoice key={JSON.stringify(props.route.params ?? {})} {...props} />
);

const styles = StyleSheet.create({ place: { marginBottom: 12 } });
