/*
 * Lists the accounts that hold the user as a patient and starts the user's removal from one of
 * them. ManageAccounts loads the list and remembers which account is being left; Accounts draws
 * the cards and reports a press; RemoveYourselfSheet opens for that account. A confirmed press
 * first has the store check the patient, then closes the sheet, asks for a code and opens the code
 * page with the same details. The removal is not completed here, so coming back to this page loads
 * the list again.
 */
import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import {
	FlatList,
	Image,
	StyleSheet,
	View,
	type ViewToken,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { PopOver } from "../../components/PopOver";
import { Sheet } from "../../components/Sheet";
import { navigate } from "../../navigation/service";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type { HeldAccounts, UserAccountEntry } from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

/** Accounts that have the signed-in person among their patients, and the way out of each. */
export function ManageAccounts() {
	const { authentication } = useStores();
	// A missing response becomes an empty object, so the render function below can take list and
	// remove out of it. Error and message pass through untouched.
	const offer = useOffer(async () => {
		const { response, ...answer } = await authentication.getUserAccounts();
		return { ...answer, response: response ?? {} };
	});
	// The account whose sheet is up; undefined means that the sheet is closed.
	const [leaving, setLeaving] = useState<UserAccountEntry>();
	// Whoever comes back from the code may have left, though no answer said so.
	const opened = useRef(false);
	const { refresh } = offer;
	useFocusEffect(
		useCallback(() => {
			// The first focus just sets the mark, and each later one refreshes. The callback
			// depends on refresh because useFocusEffect runs again, even without a new focus, when
			// its callback changes.
			if (opened.current) refresh();
			opened.current = true;
		}, [refresh]),
	);
	return (
		<PageView
			pageTitle={getString("manage_acc") || "Manage Accounts"}
			showShadow
			bgWhiteColor
		>
			<Offered offer={offer}>
				{({ list = [], remove }) => (
					<>
						<Accounts list={list} onLeave={setLeaving} />
						<RemoveYourselfSheet
							account={leaving}
							prompt={remove}
							onClose={() => setLeaving(undefined)}
						/>
					</>
				)}
			</Offered>
		</PageView>
	);
}

/**
 * Draws one card per account. An account that may not be left has its button disabled and gets an
 * info button, which opens the reason from remove_desc.
 */
function Accounts({
	list,
	onLeave,
}: {
	list: UserAccountEntry[];
	onLeave: (account: UserAccountEntry) => void;
}) {
	/** Below the last one in sight there is no room for an explanation. */
	const [last, setLast] = useState(list.length - 1);
	// The handler from the first render is kept for the life of the list, since FlatList in some
	// versions refuses a changed one. It needs nothing newer, as setLast stays the same. With
	// cards 0 to 2 in sight, last becomes 2 and that card opens its explanation upwards; with none
	// in sight it falls back to 0.
	const seen = useRef(({ viewableItems }: { viewableItems: ViewToken[] }) =>
		setLast(viewableItems.at(-1)?.index ?? 0),
	).current;
	// Keys are positions, so when an account disappears, the card after it takes over its key.
	// renderItem is a new function on each render, which is how a change of last reaches the cards
	// without extraData.
	return (
		<FlatList
			data={list}
			keyExtractor={(_, at) => String(at)}
			onViewableItemsChanged={seen}
			viewabilityConfig={viewability}
			contentContainerStyle={styles.list}
			ListHeaderComponent={
				list.length > 0 ? (
					<CText style={styles.text}>
						{getString("have_added") ||
							"You have been added as a patient in the following accounts:"}
					</CText>
				) : null
			}
			ListEmptyComponent={
				<View style={styles.none}>
					<CText style={[styles.text, styles.centred]}>
						{getString("not_added") ||
							"You haven't been added as patient in any accounts"}
					</CText>
					<Image source={ImageAssets.TeamGroup} style={styles.picture} />
				</View>
			}
			renderItem={({ item, index }) => (
				<View style={styles.card}>
					<CText style={styles.name}>{item.name}</CText>
					<View style={styles.row}>
						<CText style={styles.text}>{item.label}</CText>
						<CText style={styles.relation}>{item.relation}</CText>
					</View>
					<View style={styles.row}>
						<CommonButton
							primary={false}
							title={getString("remove_yourself") || "Remove Yourself"}
							disabled={!item.isRemove}
							timer={500}
							onPress={() => onLeave(item)}
							style={[styles.leave, item.isRemove && styles.free]}
							fontStyle={item.isRemove && styles.red}
						/>
						{!item.isRemove && (
							<PopOver
								label={getString("why_not")}
								above={index === last}
								backdropColor="rgba(0, 0, 0, 0.3)"
								button={<TalvoIcon name="infoIcon" width={22} height={22} />}
								buttonStyle={styles.info}
								style={styles.tooltip}
							>
								{() => <CText style={styles.text}>{item.remove_desc}</CText>}
							</PopOver>
						)}
					</View>
				</View>
			)}
		/>
	);
}

/**
 * A card counts as in sight once a tenth of it shows. The object is made once, outside the
 * component, because FlatList does not support a different configuration after mounting.
 */
const viewability = { itemVisiblePercentThreshold: 10 };

/** Whoever leaves confirms it with a code. */
function RemoveYourselfSheet({
	account,
	prompt = {},
	onClose,
}: {
	account?: UserAccountEntry;
	prompt?: HeldAccounts["remove"];
	onClose: () => void;
}) {
	// The sheet stays mounted while closed, so busy and the last account live on from one opening
	// to the next.
	const { authentication } = useStores();
	const navigation = useNavigation();
	const later = useLater();
	const [busy, setBusy] = useState(false);
	/** Still there while the sheet goes down. */
	const last = useRef(account);
	last.current = account ?? last.current;

	async function leave() {
		// Without an account the sheet is already on its way down, and while busy a second press
		// would send the check twice.
		if (!account || busy) return;
		// The same object goes to the check and to the code page, so both speak of the same
		// account.
		const held = {
			rel_id: account.relative_id,
			ph: account.phone_no,
			pc: account.phone_code,
		};
		setBusy(true);
		const { error, message } = await authentication.checkPatient(held);
		// Cleared on failure as well as success; left set, it would keep the sheet locked the next
		// time it opens.
		setBusy(false);
		onClose();
		if (error) return TOAST_REF.ShowToastFunction(message, 2000);
		// Runs after the sheet has been told to close. If another page has come to the front
		// during the wait, no code is asked for and nothing opens.
		later(500, () => {
			if (!navigation.isFocused()) return;
			authentication.askForCode();
			navigate("OtpVerificationV2", { fromManageAccount: held });
		});
	}

	// During the check the list of ways to close is empty and the cancel button is disabled, so
	// the user cannot dismiss the sheet before the answer is in.
	return (
		<Sheet
			visible={account !== undefined}
			closesBy={busy ? [] : ["backdrop", "back", "swipe"]}
			handle
			onClose={onClose}
		>
			<View style={styles.sheet}>
				<CText accessibilityRole="header" style={styles.title}>
					{prompt.title}
				</CText>
				<View style={styles.line} />
				<CText style={styles.relation}>{last.current?.desc}</CText>
				<CText style={styles.text}>{prompt.sub_desc}</CText>
				<View style={styles.answers}>
					<CommonButton
						primary={false}
						title={getString("cancel")}
						disabled={busy}
						onPress={onClose}
						style={styles.answer}
					/>
					<CommonButton
						title={prompt.label || getString("yes_remove")}
						loading={busy}
						onPress={leave}
						style={[styles.answer, styles.remove]}
					/>
				</View>
			</View>
		</Sheet>
	);
}

/**
 * The list grows to the full height so that the empty notice, with flex 1, has room to centre
 * itself. The relation style also serves the account's description in the sheet.
 */
const styles = StyleSheet.create({
	list: { flexGrow: 1, gap: 14, padding: 20, paddingBottom: 32 },
	none: { flex: 1, alignItems: "center", justifyContent: "center", gap: 20 },
	picture: { width: 150, height: 150 },
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	centred: { textAlign: "center" },
	card: {
		gap: 6,
		padding: 16,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	name: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
	relation: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	leave: { minWidth: 150, minHeight: 44, marginTop: 8, marginBottom: 0 },
	free: { borderColor: theme.colors.red },
	red: { color: theme.colors.red },
	info: { padding: 10, marginTop: 8 },
	tooltip: {
		alignSelf: "stretch",
		padding: 16,
		borderRadius: 12,
		backgroundColor: theme.colors.white,
	},
	sheet: { gap: 8, paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	line: { height: 1, backgroundColor: theme.colors.borderColor },
	answers: { flexDirection: "row", gap: 12, marginTop: 20 },
	answer: { flex: 1, marginBottom: 0 },
	remove: { backgroundColor: theme.colors.red },
});
