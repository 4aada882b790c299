import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import {
	type ComponentType,
	type ReactNode,
	useCallback,
	useEffect,
	useRef,
	useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { viewFile } from "../../../components/files/viewFile";
import { Loader } from "../../../components/Loader";
import type { RouteName } from "../../../navigation/names";
import type { RouteParams } from "../../../navigation/params";
import { useBackPress } from "../../../navigation/useBackPress";
import { useChanges } from "../../../navigation/useChanges";
import type { AppointmentRecord } from "../../../services/appointments";
import type { Booking } from "../../../stores/bookings/state";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import { AppointmentHeader } from "./AppointmentHeader";
import { cards } from "./styles";
import { createVisit, type Visit, type VisitState } from "./visit";

export interface VisitPageProps<Params = { apnt_id: string }> {
	navigation: StackNavigationProp<RouteParams>;
	params: Params;
}

/** A notification may name another appointment while the page of one is open: each has its own. */
export function byAppointment<Params extends { apnt_id: string }>(
	Page: ComponentType<VisitPageProps<Params>>,
) {
	return function PageOfVisit({
		navigation,
		route,
	}: {
		navigation: StackNavigationProp<RouteParams>;
		route: { params?: Params };
	}) {
		// Someone who has just signed in comes back without saying which one it was.
		const kept = useRef(route.params as Params);
		if (route.params?.apnt_id) kept.current = route.params;
		const params = kept.current ?? ({ apnt_id: "" } as Params);
		return (
			<Page key={params.apnt_id} navigation={navigation} params={params} />
		);
	};
}

/** The appointment of a page: read as it opens, and again once something has changed it elsewhere. */
export function useVisit(
	navigation: StackNavigationProp<RouteParams>,
	apnt_id: string,
	state: VisitState,
	onRecord?: (record: AppointmentRecord) => void,
): Visit {
	const stores = useStores();
	const { authentication, bookings } = stores;
	const [visit] = useState(() =>
		createVisit(stores, apnt_id, {
			state,
			isInFront: navigation.isFocused,
			onRecord,
		}),
	);
	const { sessionExpired } = authentication;
	// Not `useBookingPage`: a booking that was made from here comes back to this page, not to another of its kind.
	const own = useRef<Booking>(undefined);

	useFocusEffect(
		useCallback(() => {
			// What is set here, and handed to the pages that follow, reaches no booking below.
			if (visit.forgotten || !own.current) {
				bookings.resetBookingContext();
				own.current = bookings.current;
			} else if (own.current !== bookings.current)
				bookings.goOnWith(own.current);
			visit.handOver();
			if (!visit.forgotten && !bookings.refreshPage) return;
			bookings.refreshPage = false;
			visit.renew();
		}, [bookings, visit]),
	);
	// On the way back the old time would be taken for the present one.
	useChanges(["visits"], (back) => (back ? visit.renew() : visit.update()));
	useEffect(() => visit.close, [visit]);
	useEffect(() => {
		if (sessionExpired) visit.forget();
	}, [sessionExpired, visit]);
	return visit;
}

interface VisitFrameProps {
	visit: Visit;
	navigation: StackNavigationProp<RouteParams>;
	/** Where someone comes back to who has to sign in first. */
	name: RouteName;
	onLeave: () => void;
	children: (record: AppointmentRecord) => ReactNode;
}

/** What the pages of one appointment have in common: the way out, the bills, the wait and what went wrong. */
export const VisitFrame = observer(function VisitFrame({
	visit,
	navigation,
	name,
	onLeave,
	children,
}: VisitFrameProps) {
	const { authentication, common } = useStores();
	const { record, loading, problem } = visit;
	// It may stand alone, where a phone would close the app.
	useBackPress(onLeave);

	/** Cards of the lock screen and notifications lead here whether or not anyone is signed in. */
	function signIn() {
		visit.forget();
		common.navigationScreen = name;
		navigation.navigate("AuthFlow");
	}

	return (
		<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
			<AppointmentHeader
				title={getString("appointment_details")}
				invoice={record?.invoice_url}
				onInvoicePress={(url) => viewFile({ url })}
				onBackPress={onLeave}
			/>
			{loading ? (
				<View style={cards.fill}>
					<Loader size="large" />
				</View>
			) : problem || !record ? (
				<APIErrorComponent
					message={problem}
					{...(authentication.loggedIn
						? { fetchDataAgain: visit.renew }
						: { action: getString("login"), fetchDataAgain: signIn })}
				/>
			) : (
				children(record)
			)}
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: "#F7FAFD" },
});
