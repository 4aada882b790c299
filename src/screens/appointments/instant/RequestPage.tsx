/*
 * Lays out an instant request and keeps it fresh, while the caller supplies the top, the end, the
 * foot and the way to read it again. The request object holds the record and its state; being an
 * observer, the page redraws as these change. Focus drives the rest: coming back reads the request
 * again if it was forgotten or has fallen behind, and the request's note is listed in the common
 * store just while the page has the focus. Uploaded files go straight to the request.
 */
import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useCallback, useEffect, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { useUploads } from "../../../components/files/useUploads";
import { Loader } from "../../../components/Loader";
import { PageView } from "../../../components/PageView";
import type { RouteParams } from "../../../navigation/params";
import { toHome } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import type { InstantConsultationRecord } from "../../../services/bookings";
import { useStores } from "../../../stores/context";
import type { InstantRequest } from "./request";
import {
	ConsultationServiceSection,
	PatientDetailsSection,
	WaitingForAcceptanceText,
} from "./sections";

/** The page of a request, whether or not a doctor has accepted: only its top and its end differ. */
export const RequestPage = observer(function RequestPage({
	navigation,
	request,
	title,
	top,
	end,
	foot,
	again,
}: {
	navigation: NavigationProp<RouteParams>;
	request: InstantRequest;
	title: string;
	top: (record: InstantConsultationRecord) => ReactNode;
	end: (record: InstantConsultationRecord) => ReactNode;
	foot: (record: InstantConsultationRecord) => ReactNode;
	/** Reads the request, and follows what has become of it. */
	again: () => void;
}) {
	const { record, problem, busy } = request;
	const { authentication, common } = useStores();
	const { sessionExpired } = authentication;
	const { note, sending } = request.words;
	// A ref, because setting it needs no redraw; it is looked at when the page next gets the
	// focus.
	const forgotten = useRef(false);
	// Holds the newest again, so that the focus effect can depend on the request alone. As a
	// dependency, a new function at each render would run that effect each time.
	const latest = useRef(again);
	latest.current = again;
	const uploads = useUploads({ onAdded: request.addFiles, outlives: true });
	useEffect(() => {
		if (!sessionExpired) return;
		// The record goes as soon as the session ends, but is not read again here; the flag leaves
		// that to the next focus.
		forgotten.current = true;
		request.forget();
	}, [sessionExpired, request]);
	useFocusEffect(
		useCallback(() => {
			// With neither sign set a focus reads nothing. The first reading is therefore the
			// caller's task, as Confirmed does it on mounting.
			if (!forgotten.current && !request.behind) return;
			// Cleared before the reading, so that one expiry causes one reading.
			forgotten.current = false;
			latest.current();
		}, [request]),
	);
	useFocusEffect(
		useCallback(() => {
			const { pageNotes } = common;
			pageNotes.push(note);
			return () => {
				// Taken out by its place and not popped, since another page may have added its own
				// note in between.
				pageNotes.splice(pageNotes.indexOf(note), 1);
			};
		}, [common, note]),
	);
	// Nobody leaves a doctor by mistake: only the page's own arrow does.
	useBackPress(() => undefined);

	// A record goes before a problem: once something can be shown, a later failure does not clear
	// the page. The error takes the page only without a record, and with neither the loader means
	// that the answer is awaited.
	return (
		<PageView
			pageTitle={title}
			bgcolor="#F7FAFD"
			addBackClick
			backClick={() => toHome(navigation)}
		>
			{record ? (
				<AboveKeyboard style={styles.page}>
					<ScrollView
						keyboardShouldPersistTaps="handled"
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.content}
					>
						{top(record)}
						<WaitingForAcceptanceText data={record} />
						<ConsultationServiceSection data={record} />
						<PatientDetailsSection
							request={request}
							uploadReport={uploads.open}
							UploadFromTalvo={() => {
								request.chooseReports();
								navigation.navigate("SelectPrescriptionModal", {
									selectedPatient: {
										rel_id: record.user_rel_id,
										name: record.name,
									},
									isfromDetailsPage: true,
									upcomingData: record,
								});
							}}
						/>
						{end(record)}
					</ScrollView>
					{foot(record)}
				</AboveKeyboard>
			) : problem ? (
				<APIErrorComponent message={problem} fetchDataAgain={again} />
			) : (
				<Loader size="large" />
			)}
			{uploads.sheets}
			{(busy || sending > 0 || uploads.busy) && (
				<Loader size="large" style={styles.busy} />
			)}
		</PageView>
	);
});

/**
 * The ground of busy is white at 60 percent (99 of FF), so the page still shows through while
 * something is under way.
 */
const styles = StyleSheet.create({
	page: { flex: 1 },
	content: { gap: 16, padding: 16, paddingBottom: 32 },
	busy: { backgroundColor: "#FFFFFF99" },
});
