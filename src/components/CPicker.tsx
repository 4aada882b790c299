import { useState } from "react";
import type { StyleProp, TextStyle, ViewStyle } from "react-native";
import { textWrapper } from "../utility/textWrapper";
import { IKON } from "./icons";
import { type Option, OptionSheet } from "./lists/OptionSheet";
import { SelectField } from "./lists/SelectField";
import { useChoice } from "./lists/useChoice";
import {
	SelectionListModal,
	type SelectionListModalProps,
} from "./SelectionListModal";

export interface CPickerProps {
	list?: Option[];
	placeholder?: string;
	placeholderColor?: StyleProp<TextStyle>;
	label?: string;
	labelTextStyle?: StyleProp<TextStyle>;
	/** The first choice. One that arrives later is taken while nothing is chosen. */
	selectedValue?: Option;
	/** Receives the confirmed option; none when nothing was chosen. */
	onDone?: (option?: Option) => void;
	/** Long texts are cut unless this is set. */
	showfulltext?: boolean;
	errorMessage?: string;
	errorStyle?: StyleProp<TextStyle>;
	containerStyle?: StyleProp<ViewStyle>;
	disabled?: boolean;
	/** Shows a value that cannot be changed here. */
	patientMyself?: boolean;
	/** The insurance companies of the master data, in place of `list`. */
	showSectionType?: boolean;
	userDetails?: SelectionListModalProps["personalData"];
}

const LONGEST = 15;

/** A form's drop-down field. */
export function CPicker({
	list = [],
	placeholder = "Select",
	selectedValue,
	onDone,
	errorMessage = "",
	...props
}: CPickerProps) {
	const [isModal, setModal] = useState(false);
	const [selected, choose] = useChoice(selectedValue);

	function done(option?: Option) {
		choose(option);
		setModal(false);
		onDone?.(option);
	}
	const close = () => setModal(false);
	const text = selected?.name || selected?.value;

	return (
		<>
			<SelectField
				label={props.label}
				labelStyle={props.labelTextStyle}
				text={props.showfulltext ? text : textWrapper(text, LONGEST)}
				placeholder={placeholder}
				placeholderStyle={props.placeholderColor}
				icon={<IKON name="DropDownIcon" width={15} height={15} />}
				readOnly={props.patientMyself}
				disabled={props.disabled}
				errorMessage={errorMessage}
				errorStyle={props.errorStyle}
				onPress={() => setModal(true)}
				boxStyle={props.containerStyle}
			/>
			{isModal &&
				(props.showSectionType ? (
					<SelectionListModal
						showModal
						modelType="insurance"
						selectedId={selected?.id ?? -1}
						personalData={props.userDetails}
						updateselectedDetails={done}
						dismissModel={close}
					/>
				) : (
					<OptionSheet
						visible
						options={list}
						selected={selected}
						onDone={done}
						onCancel={close}
						closesBy={["backdrop", "back"]}
						listShare={1 / 3}
					/>
				))}
		</>
	);
}
