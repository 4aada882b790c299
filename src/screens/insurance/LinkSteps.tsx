import { observer } from "mobx-react-lite";
import { type ReactNode, useRef, useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CModal } from "../../components/CModal";
import { CommonButton } from "../../components/CommonButton";
import { CPicker } from "../../components/CPicker";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { patientName } from "../../components/PatientSelector";
import { isRTL } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type { InsurancePriceRecord } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { dayFirst, readDay, shownDay } from "../../utility/calendars";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import { relationOf } from "../../utility/relationOf";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { DetailsForm } from "./DetailsForm";
import {
	asked,
	styles as look,
	NoteBox,
	ServicePrices,
	TitleRow,
	Ways,
	Who,
} from "./flow/parts";
import type { InsuranceFailure } from "./InsuranceErrorModels";
import { checkMembership, type LinkRequest, linkInsurance } from "./link";
import { Membership, Pairs } from "./Membership";

type Step = "opening" | "link" | "edit" | "success" | "error" | "memberships";

/** What an insurer says of a link, or of one membership. */
interface Verdict {
	memberID?: string;
	memberClass?: string;
	endDate?: string;
	eligiblity_text?: string;
	provider_info?: InsurancePriceRecord["provider_info"];
	insurance_price?: { label: string; value: string; currency?: string }[];
}

export interface LinkStepsProps {
	person: RelativeRecord;
	/** Where it stands: beside a plan, before children's vaccinations, or over a list of doctors. */
	place: "panel" | "kids" | "search";
	/** Fixed beforehand. */
	insurer?: { id?: string; name?: string };
	prod_id?: string;
	/** What the list says of insurances. */
	notes?: string;
	/** The way on without an insurance, where there is one. */
	payByCash?: () => void;
	/** Once, with whether an insurance was linked here. */
	onClose: (linked: boolean) => void;
}

const cash = () => getString("pay_by_cash") || "proceed to pay  in cash ";

/** From someone's details to their linked insurance, step by step in one dialog. */
export const LinkSteps = observer(function LinkSteps({
	place,
	insurer,
	prod_id,
	notes,
	payByCash,
	onClose,
	...props
}: LinkStepsProps) {
	const stores = useStores();
	const [person, setPerson] = useState(props.person);
	const [step, setStep] = useState<Step>(
		place === "search" ? "opening" : "link",
	);
	const [busy, setBusy] = useState(false);
	const [failure, setFailure] = useState<InsuranceFailure>({});
	const [verdict, setVerdict] = useState<Verdict>({});
	const [chosenId, choose] = useState("");
	/** What was sent last; a membership completes it. */
	const sent = useRef<[request: LinkRequest, insurer: string]>([{}, ""]);
	const closed = useRef(false);

	function close(linked = step === "success") {
		if (closed.current) return;
		closed.current = true;
		onClose(linked);
	}

	async function submit(details: LinkRequest, name: string) {
		if (busy) return;
		setBusy(true);
		const request: LinkRequest = {
			...details,
			saudi_citizen: (person as { saudi_citizen?: unknown }).saudi_citizen,
			...(place !== "search" && { prod_id }),
			isInsurance: false,
		};
		sent.current = [request, name];
		const outcome = await linkInsurance(stores, request, name);
		setBusy(false);
		if (outcome.kind === "refused")
			return TOAST_REF.ShowToastFunction(outcome.message, 4000);
		setPerson({ ...person, ...outcome.changed });
		if (outcome.kind === "linked") {
			setVerdict(outcome.details as Verdict);
			setStep("success");
		} else {
			choose("");
			setFailure(outcome.failure);
			setStep(outcome.kind === "memberships" ? "memberships" : "error");
		}
	}

	async function check(mid: string, mode: "verify" | "save") {
		if (busy) return;
		choose(mid);
		setBusy(true);
		const [{ provider_code, identity }, name] = sent.current;
		const outcome = await checkMembership(
			stores,
			{ rel_id: person.rel_id, mid, identity, prov_code: provider_code, mode },
			mid,
			failure,
			name,
		);
		setBusy(false);
		if (outcome.kind === "linked") return close(true);
		setFailure(outcome.failure);
		if (outcome.kind === "explained") setStep("error");
	}

	const views: Record<Step, () => ReactNode> = {
		opening: () => (
			<>
				<TitleRow title={getString("link_patient_insurance")} />
				<CText style={look.text}>{notes || getString("we_accept")}</CText>
				<View style={styles.buttons}>
					<CommonButton
						title={getString("link_insurnce")}
						onPress={() => setStep("link")}
						style={styles.button}
					/>
					<CommonButton
						primary={false}
						title={cash()}
						onPress={payByCash}
						style={styles.button}
					/>
				</View>
			</>
		),
		link: () => (
			<Details
				person={person}
				place={place}
				insurer={insurer}
				onEdit={() => setStep("edit")}
				onSubmit={submit}
			/>
		),
		edit: () => (
			<>
				<TitleRow
					title={getString(
						place === "search" ? "link_patient_insurance" : "addinsurance",
					)}
				/>
				<DetailsForm
					asks={{ middleName: place !== "search" }}
					person={person}
					insurer={insurer}
					title={getString("save")}
					busy={busy}
					onSubmit={submit}
				/>
			</>
		),
		success: () => (
			<>
				<TitleRow title={getString("success_link")} />
				<View style={look.titleRow}>
					<View style={look.fill}>
						<CText style={look.text}>
							{(place !== "search" && verdict.eligiblity_text) ||
								getString("you_eligible_use")}
						</CText>
						<CText style={look.name}>
							{[
								getString("insurance_id"),
								":",
								isolated(verdict.memberID ?? ""),
							].join(" ")}
						</CText>
					</View>
					<Picture />
				</View>
				<Plan verdict={verdict} byService={place !== "search"} />
				<CommonButton
					title={getString("done")}
					onPress={() => close(true)}
					style={styles.button}
				/>
			</>
		),
		error: () =>
			place === "search" ? (
				<>
					<TitleRow title={getString("link_patient_insurance")} />
					<NoteBox red text={failure.message} />
					<Who
						label={getString("name")}
						name={patientName(person)}
						relation={relationOf({ rel_name: "Myself", ...person })}
					/>
					<Contact failure={failure} />
					<Ways
						question={asked(getString("other_insurance"))}
						first={[cash(), () => payByCash?.()]}
						second={[getString("yes"), () => setStep("edit")]}
					/>
				</>
			) : (
				<>
					<TitleRow icon="InsuranceErrorIcon" title={failure.label} />
					{place === "kids" ? (
						<Who
							name={patientName(person)}
							relation={relationOf({ rel_name: "Myself", ...person })}
						/>
					) : (
						<View style={look.titleRow}>
							<View style={look.fill}>
								<CText style={look.text}>{failure.eligiblity_text}</CText>
							</View>
							<Picture />
						</View>
					)}
					<NoteBox red text={failure.message} />
					<Contact failure={failure} />
					<Ways
						first={[getString("close"), () => close()]}
						second={[getString("modify_details"), () => setStep("edit")]}
					/>
				</>
			),
		memberships: () => {
			const entries = failure.membership_ids ?? [];
			const chosen = entries.find(({ id }) => id === chosenId);
			return (
				<>
					<TitleRow title={failure.label} />
					<View style={look.titleRow}>
						<View style={look.fill}>
							<CText style={look.small}>{failure.message}</CText>
						</View>
						<Picture />
					</View>
					{entries.map((entry) => (
						<Membership
							key={entry.id}
							entry={entry}
							chosen={entry.id === chosenId}
							onPress={() => check(entry.id, "verify")}
						>
							<Plan verdict={entry.insuranceDetails as Verdict} />
						</Membership>
					))}
					{chosen?.isEligible && !busy ? (
						<CommonButton
							title={getString("done")}
							onPress={() => check(chosen.id, "save")}
							style={styles.button}
						/>
					) : null}
				</>
			);
		},
	};

	return (
		<CModal isVisible onClose={() => close()} onBackButtonPress={() => close()}>
			<ScrollView
				key={step}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.step}
			>
				{views[step]()}
			</ScrollView>
			{busy && <Loader size="large" style={styles.busy} />}
		</CModal>
	);
});

/** What the insurer will compare, and the choice of one. */
const Details = observer(function Details({
	person,
	place,
	insurer,
	onEdit,
	onSubmit,
}: Pick<LinkStepsProps, "person" | "place" | "insurer"> & {
	onEdit: () => void;
	onSubmit: (request: LinkRequest, insurer: string) => void;
}) {
	const { nationality = [] } = useStores().authentication.masterData;
	const [chosen, choose] = useState(insurer ?? {});
	const [fault, setFault] = useState("");
	const country = nationality.find(({ id }) => sameId(id, person.natio));
	const kids = place === "kids";

	function submit() {
		if (!chosen.id) return setFault(getString("please_select_an_insurance"));
		const { fn, sn, ln, natio, identity, rel_id } = person;
		const { fn_ar, ln_ar, is_yakeen } = person;
		onSubmit(
			{
				...(place !== "search" && { fn_ar, ln_ar, is_yakeen }),
				...{ fn, sn, ln, natio, identity, rel_id },
				dob: dayFirst(readDay(person.dob) ?? ""),
				provider_code: chosen.id,
			},
			chosen.name ?? "",
		);
	}

	return (
		<>
			<TitleRow
				title={getString(
					{
						panel: "add_insurnace_details",
						kids: "insurance_link",
						search: "link_patient_insurance",
					}[place],
				)}
			/>
			<View style={styles.details}>
				<View style={look.titleRow}>
					<View style={look.fill}>
						<CText style={look.name}>{getString("patient_details")}</CText>
					</View>
					<Pressable accessibilityRole="button" hitSlop={12} onPress={onEdit}>
						<CText style={[look.small, styles.edit]}>
							{getString(kids ? "edit" : "edit_details")}
						</CText>
					</Pressable>
				</View>
				<Pairs
					pairs={[
						[getString("name"), patientName(person)],
						[getString("date_birth"), shownDay(person.dob)],
						[getString("nationality"), isRTL ? country?.a_name : country?.name],
						[getString("identity_Iqama"), person.identity],
					]}
				/>
			</View>
			<CPicker
				showSectionType
				showfulltext
				disabled={Boolean(insurer)}
				patientMyself={Boolean(insurer)}
				label={getString("select_insurance_company")}
				placeholder={getString("select")}
				selectedValue={chosen.id ? chosen : undefined}
				onDone={(option) => {
					if (!option?.id) return;
					setFault("");
					choose({ id: String(option.id), name: option.name });
				}}
				errorMessage={fault}
			/>
			<CommonButton
				title={getString(kids ? "link_now" : "link_insurnce")}
				timer={500}
				onPress={submit}
				style={styles.button}
			/>
		</>
	);
});

/** The plan, what it leaves to pay, and until when. */
const Plan = ({
	verdict,
	byService,
}: {
	verdict: Verdict;
	/** Each covered service on its own; otherwise consultations alone. */
	byService?: boolean;
}) => (
	<View style={styles.details}>
		<Pairs
			pairs={[
				[getString("plan_type"), verdict.memberClass],
				[getString("plan_expiry"), verdict.endDate],
			]}
		/>
		<ServicePrices
			services={
				byService
					? verdict.provider_info
					: [
							{
								title: getString("video_consultation"),
								price: verdict.insurance_price,
							},
						]
			}
		/>
	</View>
);

/** Whom to ask about a refusal. */
const Contact = ({
	failure: { note, number },
}: {
	failure: InsuranceFailure;
}) =>
	note ? (
		<CText style={look.small}>
			{[getString("note"), note, number && `(${isolated(number)})`]
				.filter(Boolean)
				.join(" ")}
		</CText>
	) : null;

const Picture = () => (
	<Image
		source={ImageAssets.InsrIcon}
		resizeMode="contain"
		style={styles.picture}
	/>
);

const styles = StyleSheet.create({
	step: { gap: 14, padding: 20 },
	busy: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
	buttons: { gap: 12 },
	button: { marginBottom: 0 },
	details: {
		gap: 10,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
	edit: { color: theme.colors.blueText, textDecorationLine: "underline" },
	picture: { width: 84, height: 70 },
});
