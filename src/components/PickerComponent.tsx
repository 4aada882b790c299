import { useState } from "react";
import type { StyleProp, TextProps, TextStyle, ViewStyle } from "react-native";
import { theme } from "../theme/theme";
import { Glyph } from "./Glyph";
import { type Option, OptionSheet } from "./lists/OptionSheet";
import { SelectField } from "./lists/SelectField";
import { useChoice } from "./lists/useChoice";
import { SelectionListModal } from "./SelectionListModal";

export interface PickerComponentProps {
	selectLabel: string;
	textLabel?: string;
	textLabelStyle?: StyleProp<TextStyle>;
	containerStyle?: StyleProp<ViewStyle>;
	innerContainerStyle?: StyleProp<ViewStyle>;
	pickerData?: Option[];
	/** The first choice. One that arrives later is taken while nothing is chosen. */
	defaultItem?: Option;
	sendPickedItem?: (option: Option) => void;
	disablePicker?: boolean;
	iconName?: string;
	/** Accepted from callers: there is one set of signs. */
	iconType?: string;
	errorMessage?: string;
	errorProps?: TextProps;
	pickedElementTextProps?: TextProps;
	/** The insurance companies of the master data, in place of `pickerData`. */
	isForInsurance?: boolean;
}

/** A form's field for one choice out of a short list. */
export function PickerComponent({
	defaultItem,
	sendPickedItem,
	disablePicker = false,
	iconName = "chevron-down",
	...props
}: PickerComponentProps) {
	const [isVisible, setVisible] = useState(false);
	const [chosen, choose] = useChoice(defaultItem);

	function pick(option: Option) {
		choose(option);
		setVisible(false);
		sendPickedItem?.(option);
	}

	return (
		<>
			<SelectField
				label={props.textLabel}
				labelStyle={props.textLabelStyle}
				text={chosen?.name}
				textProps={props.pickedElementTextProps}
				placeholder={props.selectLabel}
				icon={<Glyph name={iconName} size={20} color={theme.colors.greyText} />}
				disabled={disablePicker}
				errorMessage={props.errorMessage}
				errorProps={props.errorProps}
				onPress={() => setVisible(true)}
				boxStyle={[
					disablePicker && { backgroundColor: theme.colors.lightGreyBlue },
					props.innerContainerStyle,
				]}
				style={props.containerStyle}
			/>
			{isVisible && !disablePicker && props.isForInsurance && (
				<SelectionListModal
					showModal
					modelType="insurance"
					selectedId={chosen?.id || -1}
					updateselectedDetails={pick}
					dismissModel={() => setVisible(false)}
				/>
			)}
			{isVisible && !disablePicker && !props.isForInsurance && (
				<OptionSheet
					visible
					required
					canUntick
					closesBy={["backdrop", "back"]}
					options={props.pickerData}
					selected={chosen}
					onDone={(option) => option && pick(option)}
					onCancel={() => setVisible(false)}
					style={{ height: 400 }}
				/>
			)}
		</>
	);
}
