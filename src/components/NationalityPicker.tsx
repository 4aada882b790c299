import { type ReactNode, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL } from "../platform/direction";
import { textWrapper } from "../utility/textWrapper";
import { CText } from "./CText";
import { FieldError } from "./FieldError";
import { fieldStyles } from "./fieldStyles";
import { type CountryOption, CountrySheet } from "./lists/CountrySheet";
import { SelectField } from "./lists/SelectField";
import { useChoice } from "./lists/useChoice";

export interface NationalityOption extends CountryOption {
	value?: string;
}

export interface NationalityPickerProps {
	list: NationalityOption[];
	placeholder?: string;
	placeholderColor?: StyleProp<TextStyle>;
	label?: string;
	labelTextStyle?: StyleProp<TextStyle>;
	errorMessage?: string;
	errorStyle?: StyleProp<TextStyle>;
	containerStyle?: StyleProp<ViewStyle>;
	/** The first choice. One that arrives later is taken while nothing is chosen. */
	selectedValue?: NationalityOption;
	/** Goes before `selectedValue`. */
	selectedAppointment?: NationalityOption;
	insuranceFlow?: boolean;
	onDone?: (option: NationalityOption) => void;
	/** Without a border, the flag before the name. */
	showFlag?: boolean;
	patientMyself?: boolean;
	/** In place of the field's own face. */
	selectionView?: ReactNode;
	/** Only the list: the owner opens it with `openModule` and closes it in `closeModal`. */
	nosearchFunction?: boolean;
	newPickerDesign?: boolean;
	openModule?: boolean;
	closeModal?: () => void;
}

function shown(option?: NationalityOption): string | undefined {
	const name = isRTL ? option?.a_name : option?.name;
	return textWrapper(option?.name ? name : option?.value, 15);
}

/** A form's field for a country or a nationality, picked from a long list with a search. */
export function NationalityPicker(props: NationalityPickerProps) {
	const { openModule = false, closeModal, selectionView, showFlag } = props;
	const [isModal, setModal] = useState(false);
	const [selected, choose] = useChoice(
		props.selectedAppointment ?? props.selectedValue,
	);
	const open = () => setModal(true);

	function pick(option: NationalityOption) {
		choose(option);
		setModal(false);
		props.onDone?.(option);
	}
	function close() {
		setModal(false);
		if (openModule) closeModal?.();
	}

	const error = (
		<FieldError text={props.errorMessage} style={props.errorStyle} />
	);
	let field = error;
	if (selectionView && !props.nosearchFunction)
		field = (
			<>
				{props.label ? (
					<CText style={[fieldStyles.label, props.labelTextStyle]}>
						{props.label}
					</CText>
				) : null}
				<Pressable
					accessibilityRole="button"
					disabled={props.patientMyself}
					onPress={open}
				>
					{selectionView}
				</Pressable>
				{error}
			</>
		);
	else if (!props.nosearchFunction)
		field = (
			<SelectField
				label={props.label}
				labelStyle={props.labelTextStyle}
				text={shown(selected)}
				placeholder={props.placeholder ?? "Select"}
				placeholderStyle={props.placeholderColor}
				lead={
					showFlag && selected?.flag ? (
						<Text allowFontScaling={false} style={styles.flag}>
							{selected.flag}
						</Text>
					) : undefined
				}
				readOnly={props.patientMyself}
				errorMessage={props.errorMessage}
				errorStyle={props.errorStyle}
				onPress={open}
				boxStyle={showFlag ? styles.plain : props.containerStyle}
			/>
		);

	return (
		<View style={styles.field}>
			{field}
			<CountrySheet
				visible={isModal || openModule}
				list={props.list}
				onPick={pick}
				onClose={close}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	field: { alignSelf: "stretch" },
	plain: { borderWidth: 0, paddingVertical: 15 },
	flag: { fontSize: 18 },
});
