/*
 * Offers a few options in a sheet with buttons to cancel and to finish. The current tick is state
 * of an inner component that starts from selected and is mounted only while the sheet is visible,
 * so a cancelled change is forgotten and the next opening starts from the owner's value again.
 * Nothing here changes visible: after either button the owner has to do that.
 */
import { useRef, useState } from "react";
import {
	Pressable,
	ScrollView,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import type { ToastHandle } from "../../utility/toastRef";
import { CText } from "../CText";
import { Glyph } from "../Glyph";
import { type ClosePath, Sheet } from "../Sheet";
import { Toast } from "../Toast";

/** An entry of a short list. Other fields travel with it. */
export interface Option {
	/**
	 * Identifies the option for the tick and for the row's key, so each option in a list needs an
	 * id of its own.
	 */
	id?: string | number;
	name?: string;
	/**
	 * Shown in the row when name is missing or empty.
	 */
	value?: string;
	[field: string]: unknown;
}

export interface OptionSheetProps {
	visible: boolean;
	options?: Option[];
	/** The option that is ticked when the sheet opens. */
	selected?: Option;
	/** Receives the ticked option; none when nothing was chosen. */
	onDone: (option?: Option) => void;
	onCancel: () => void;
	/**
	 * What the sheet itself calls on closing; the cancel button calls onCancel. Left out, both
	 * lead to onCancel.
	 */
	onClose?: () => void;
	/** Done without a choice is answered with a message. */
	required?: boolean;
	/** A second tap takes the tick away; done then reports an option with an empty id. */
	canUntick?: boolean;
	/**
	 * On unless set to false. The header holds both buttons, and its done button is the one way to
	 * onDone.
	 */
	showHeader?: boolean;
	closesBy?: ClosePath[];
	/** The list's share of the window's height; it scrolls beyond that. */
	listShare?: number;
	style?: StyleProp<ViewStyle>;
}

/** One choice out of a short list. A tap moves the tick; only "done" reports it. */
export function OptionSheet(props: OptionSheetProps) {
	const { visible, onCancel, onClose = onCancel } = props;
	// The handle appears when closesBy is left out or contains "swipe"; a list without it, even an
	// empty one, turns the handle off.
	return (
		<Sheet
			visible={visible}
			onClose={onClose}
			closesBy={props.closesBy}
			handle={props.closesBy?.includes("swipe") ?? true}
			style={props.style}
		>
			{visible && <Options {...props} />}
		</Sheet>
	);
}

function Options({
	options = [],
	selected,
	onDone,
	onCancel,
	required,
	canUntick,
	showHeader = true,
	listShare = 1,
}: OptionSheetProps) {
	// With a window 800 high and a listShare of 0.5, the list grows to 400 at most and then
	// scrolls. The default share of 1 allows the full height.
	const { height } = useWindow();
	const toast = useRef<ToastHandle>(null);
	// selected is read only at mounting; a new value while the sheet is open does not move the
	// tick.
	const [pending, setPending] = useState(selected);

	function done() {
		// When a required choice is missing, the owner hears nothing and the sheet stays open
		// under the message. Otherwise pending goes out as it is, undefined included.
		if (required && !pending)
			toast.current?.ShowToastFunction(
				getString("please_select"),
				2000,
				"middle",
			);
		else onDone(pending);
	}

	return (
		<>
			{showHeader && (
				<View style={styles.header}>
					<Pressable
						accessibilityRole="button"
						onPress={onCancel}
						style={styles.action}
					>
						<CText style={styles.cancel}>{getString("cancel")}</CText>
					</Pressable>
					<Pressable
						accessibilityRole="button"
						onPress={done}
						style={styles.action}
					>
						<CText style={styles.done}>{getString("done")}</CText>
					</Pressable>
				</View>
			)}
			<ScrollView
				showsVerticalScrollIndicator={false}
				style={{ maxHeight: height * listShare }}
				contentContainerStyle={styles.list}
			>
				{options.map((option, index) => {
					// Compared by id, not by object, so a selected that the owner has rebuilt
					// still finds its row. The comparison is strict: 1 and "1" are different ids.
					// The check for undefined comes first because pending.id would throw without
					// it.
					const ticked = pending !== undefined && option.id === pending.id;
					// Without canUntick, a tap on the ticked row sets that option again and the
					// tick stays.
					return (
						<Pressable
							key={String(option.id ?? index)}
							accessibilityRole="radio"
							accessibilityState={{ checked: ticked }}
							aria-checked={ticked}
							onPress={() =>
								setPending(ticked && canUntick ? { id: "" } : option)
							}
							style={[styles.row, index > 0 && styles.divided]}
						>
							<View style={styles.name}>
								<CText style={[styles.text, ticked && styles.ticked]}>
									{option.name || option.value}
								</CText>
							</View>
							{ticked && <Glyph name="check" />}
						</Pressable>
					);
				})}
			</ScrollView>
			<Toast
				onRef={(shown) => {
					toast.current = shown;
				}}
			/>
		</>
	);
}

const styles = StyleSheet.create({
	header: {
		flexDirection: "row",
		justifyContent: "space-between",
		paddingTop: 8,
		paddingHorizontal: 8,
		borderBottomWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	list: { paddingBottom: 16 },
	action: {
		minHeight: 44,
		justifyContent: "center",
		paddingHorizontal: 12,
		marginBottom: 4,
	},
	cancel: { fontSize: 16, lineHeight: 26, color: theme.colors.black },
	done: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 52,
		marginHorizontal: 20,
	},
	divided: { borderTopWidth: 1, borderColor: theme.colors.borderColor },
	name: { flex: 1, paddingVertical: 12 },
	text: {
		fontSize: 16,
		lineHeight: 26,
		color: theme.colors.black,
		textAlign: textStart,
	},
	ticked: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
});
