import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Image, ScrollView, StyleSheet, Text, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CModal } from "../../../components/CModal";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Loader } from "../../../components/Loader";
import { patientName } from "../../../components/PatientSelector";
import { isRTL } from "../../../platform/direction";
import { links } from "../../../platform/links";
import type { MembershipDetails } from "../../../services/family";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { isPriced } from "../../../utility/amounts";
import { isolated } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { relationOf } from "../../../utility/relationOf";
import { DetailsForm } from "../DetailsForm";
import { Membership, MembershipPairs } from "../Membership";
import {
	createInsuranceFlow,
	type InsuranceFlow,
	type InsuranceFlowProps,
} from "./createInsuranceFlow";
import {
	asked,
	styles as look,
	NoteBox,
	PayLine,
	ServicePrices,
	TitleRow,
	Ways,
	Who,
	yesOr,
} from "./parts";

/**
 * Settles whether a patient's insurance pays for a booking. The host shows it
 * for one patient (its key is that person's id) and takes it away at whatever it reports.
 */
export const InsuranceFlowComponent = observer(function InsuranceFlowComponent(
	props: InsuranceFlowProps,
) {
	const stores = useStores();
	const latest = useRef(props);
	latest.current = props;
	const [flow] = useState(() =>
		createInsuranceFlow(stores, () => latest.current),
	);
	useEffect(() => flow.begin(), [flow]);
	const { panel, busy } = flow.state;
	const Panel = panel ? panels[panel] : undefined;
	return (
		<CModal
			isVisible={panel !== ""}
			onClose={flow.close}
			onBackButtonPress={flow.close}
		>
			<ScrollView
				key={panel}
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.panel}
			>
				{Panel && <Panel flow={flow} host={props} />}
			</ScrollView>
			{busy && panel !== "form" ? (
				<Loader size="large" style={styles.busy} />
			) : null}
		</CModal>
	);
});

interface PanelProps {
	flow: InsuranceFlow;
	host: InsuranceFlowProps;
}

const words = (...parts: (string | undefined)[]) => parts.join(" ");
const bracketed = (text?: string) => text && `(${text})`;

/** The server may send their names, or a list of them. */
const namesOf = (companies: InsuranceFlowProps["acceptedCompanies"] = "") =>
	typeof companies === "string"
		? companies
		: companies.flatMap(({ name }) => name || []).join(isRTL ? "، " : ", ");

const Ask = observer(function Ask({ flow, host }: PanelProps) {
	const { authentication, bookings } = useStores();
	const { patient } = flow.state;
	const name = patientName(patient);
	const relation = relationOf(patient);
	const accepted = namesOf(host.acceptedCompanies);
	return (
		<>
			<TitleRow title={getString("link_patient_insurance")} />
			{bookings.isForConsult && host.showChange ? (
				<>
					<NoteBox
						text={
							getString("change_patient_note") ||
							"By changing the patient the price will change depending on insurance coverage "
						}
					/>
					<Who label={getString("name")} name={name} relation={relation} />
				</>
			) : (
				<>
					<Who name={name} relation={relation} />
					{accepted ? (
						<View>
							<CText style={look.small}>{getString("accept_insurance")}</CText>
							<CText style={look.text}>{accepted}</CText>
						</View>
					) : null}
				</>
			)}
			<Ways
				question={
					flow.child
						? getString("child_insurance") ||
							"Does the child have medical insurance?"
						: authentication.masterData.inusrance_note
				}
				{...yesOr(flow.refuse, flow.correct)}
			/>
		</>
	);
});

const Form = observer(function Form({ flow }: PanelProps) {
	const { bookings } = useStores();
	return (
		<>
			<TitleRow title={getString("addinsurance")} />
			<DetailsForm
				asks={{ middleName: true, gender: true }}
				person={flow.state.patient}
				title={getString("apply")}
				busy={flow.state.busy}
				onSubmit={(details, insurer) =>
					flow.link({ ...details, prod_id: bookings.productId }, insurer)
				}
			/>
		</>
	);
});

const LinkFailed = observer(function LinkFailed({ flow }: PanelProps) {
	const { failure, tax, patient } = flow.state;
	if (flow.child)
		return (
			<>
				<TitleRow icon="InsuranceErrorIcon" title={failure.label} />
				<Who name={patientName(patient)} relation={relationOf(patient)} />
				<NoteBox red text={failure.message} />
				<Ways
					first={[
						getString("have_other_insurance") || "Have other insurance",
						flow.correct,
					]}
					second={[getString("i_undestand") || "I understand", flow.home]}
				/>
			</>
		);
	return (
		<>
			{[failure, tax].map(
				(notice) =>
					notice?.label && (
						<View key={notice.label} style={styles.notice}>
							<TitleRow icon="InsuranceErrorIcon" title={notice.label} />
							<CText style={look.small}>{notice.message}</CText>
						</View>
					),
			)}
			<Ways
				first={[getString("modify_details"), flow.correct]}
				second={[getString("continue"), flow.payCash]}
			/>
		</>
	);
});

/** What the insurance says of the price, in the frame of something good. */
const Price = observer(function Price({
	flow,
	children,
}: {
	flow: InsuranceFlow;
	children?: ReactNode;
}) {
	const { price } = flow.state;
	const { multi_dur_note = "" } = price;
	return (
		<View style={styles.price}>
			<TitleRow title={price.title} />
			{multi_dur_note.length > 1 ? (
				<CText style={[look.text, styles.extra]}>{multi_dur_note}</CText>
			) : null}
			{price.note ? <CText style={look.text}>{price.note}</CText> : null}
			{children}
			{isPriced(price.pay_amount) ? <PayLine price={price} /> : null}
			{price.sub_note ? (
				<CText style={look.small}>{price.sub_note}</CText>
			) : null}
		</View>
	);
});

const Covered = ({ flow }: PanelProps) => (
	<>
		<Price flow={flow} />
		<Ways
			question={getString("new_confirm_insurance")}
			{...yesOr(flow.refuse, flow.accept)}
		/>
	</>
);

const Linked = observer(function Linked({ flow }: PanelProps) {
	const { price } = flow.state;
	const details = flow.state.details as MembershipDetails;
	if (!flow.child)
		return (
			<>
				<Price flow={flow}>
					<MembershipPairs
						details={{ ...details, provider_name: price.provider_name }}
					/>
				</Price>
				<Ways
					question={getString("new_confirm_insurance")}
					{...yesOr(flow.payCash, flow.accept)}
				/>
			</>
		);
	return (
		<>
			<TitleRow title={price.title} />
			<View style={look.titleRow}>
				<View style={look.fill}>
					{price.kid_title ? (
						<CText style={look.small}>{price.kid_title}</CText>
					) : null}
					<CText style={look.text}>
						{words(
							getString("insurance_id"),
							":",
							isolated(details.memberID ?? ""),
						)}
					</CText>
				</View>
				<Image
					source={ImageAssets.InsrIcon}
					resizeMode="contain"
					style={styles.picture}
				/>
			</View>
			<View style={styles.child}>
				<CText style={look.text}>
					{words(getString("plan_type"), isolated(details.memberClass ?? ""))}
				</CText>
				<View style={styles.services}>
					<ServicePrices services={price.provider_info} />
				</View>
				<CText style={look.small}>
					{words(getString("expiry") || "Exp", isolated(details.endDate ?? ""))}
				</CText>
				<PayLine price={price} />
			</View>
			<Ways
				question={getString("new_confirm_insurance")}
				first={[
					getString("have_other_insurance") || "Have other insurance",
					flow.correct,
				]}
				second={[getString("yes"), flow.accept]}
			/>
		</>
	);
});

const Memberships = observer(function Memberships({ flow }: PanelProps) {
	const { failure, chosenId } = flow.state;
	const entries = failure.membership_ids ?? [];
	const chosen = entries.find(({ id }) => id === chosenId);
	return (
		<>
			<TitleRow title={failure.label} />
			<CText style={look.small}>{failure.message}</CText>
			{entries.map((entry) => (
				<Membership
					key={entry.id}
					entry={entry}
					chosen={entry.id === chosenId}
					keepsFault
					onPress={() => flow.verify(entry.id)}
				/>
			))}
			{entries.every(({ isEligible }) => isEligible === false) && (
				<NoteBox
					text={[getString("note"), failure.bupa_note]
						.filter(Boolean)
						.join(" ")}
				/>
			)}
			{chosen?.insuranceDetails?.memberID ? (
				<Ways
					question={getString("new_confirm_insurance")}
					{...yesOr(flow.refuse, flow.save)}
				/>
			) : (
				chosen?.errorMsg && (
					<Ways second={[getString("continue"), flow.refuse]} />
				)
			)}
		</>
	);
});

const Refused = observer(function Refused({ flow, host }: PanelProps) {
	const { authentication, bookings } = useStores();
	const { again, price, patient } = flow.state;
	const name = patientName(patient);
	const relation = relationOf(patient);
	const goOn = getString("continue");
	const cash = getString("pay_by_cash");

	if (bookings.isForConsult && (price.not_covered || price.limit_excced))
		return (
			<>
				<TitleRow title={getString("link_patient_insurance")} />
				<NoteBox red={!price.not_covered} text={price.note} />
				<Who label={getString("name")} name={name} relation={relation} />
				{price.not_covered ? (
					<Ways
						question={asked(cash || "proceed to pay  in cash ")}
						first={[
							getString("show_covered_dctr") || "Show Covered Doctors",
							flow.browse,
						]}
						second={[getString("yes"), flow.payCash]}
					/>
				) : (
					<Ways
						question={asked(getString("other_insurance"))}
						first={[cash || "Proceed to pay in cash", flow.payCash]}
						second={[getString("yes"), flow.correct]}
					/>
				)}
			</>
		);

	function openTerms() {
		authentication.weblinkMethod("TermsAndConditions");
		if (authentication.webLink) links.open(authentication.webLink);
	}
	return (
		<>
			<TitleRow
				title={
					price.title ||
					getString("insurance_notapplied") ||
					"Insurance not applied"
				}
			/>
			{price.note ? (
				<CText style={look.small}>{words(getString("note"), price.note)}</CText>
			) : null}
			{!host.isfromRefralFlow && (
				<View style={styles.terms}>
					<View style={look.titleRow}>
						<View style={look.fill}>
							<CText style={look.name}>
								{words(name, bracketed(relation))}
							</CText>
						</View>
						<IKON name="ConfirmPatientIcon" width={18} height={18} />
					</View>
					<CText style={look.small}>
						{words(getString("confirm_text"), "")}
						<Text
							accessibilityRole="link"
							allowFontScaling={false}
							onPress={openTerms}
							style={styles.link}
						>
							{getString("term_condition")}
						</Text>
					</CText>
				</View>
			)}
			{again ? (
				<Ways
					first={[goOn, flow.payCash]}
					second={[getString("retry") || getString("tryagain"), flow.again]}
				/>
			) : (
				<Ways second={[goOn, flow.payCash]} />
			)}
		</>
	);
});

const ChildrenOnly = ({ flow }: PanelProps) => (
	<>
		<TitleRow title={getString("link_patient_insurance")} />
		<NoteBox
			red
			text={
				getString("sorry_coverage") ||
				"Sorry, Our Kids vaccination service is only for insurance coverage patient"
			}
		/>
		<Ways second={[getString("i_undestand") || "I understand", flow.home]} />
	</>
);

const panels = {
	ask: Ask,
	form: Form,
	linkFailed: LinkFailed,
	linked: Linked,
	covered: Covered,
	memberships: Memberships,
	refused: Refused,
	childrenOnly: ChildrenOnly,
};

const styles = StyleSheet.create({
	panel: { gap: 14, padding: 20 },
	busy: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
	notice: { gap: 6 },
	price: {
		gap: 10,
		padding: 14,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.insurance_border,
	},
	extra: { color: theme.colors.blueText },
	picture: { width: 84, height: 70 },
	child: {
		gap: 8,
		padding: 12,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
	services: {
		paddingHorizontal: 12,
		borderRadius: 10,
		backgroundColor: theme.colors.white,
	},
	terms: {
		gap: 4,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.backgroundLightYellow,
	},
	link: { color: theme.colors.blueText, textDecorationLine: "underline" },
});
