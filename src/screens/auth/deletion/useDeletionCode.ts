import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useRef, useState } from "react";
import type { PersonalData } from "../../../services/account";
import { useStores } from "../../../stores/context";
import { TOAST_REF } from "../../../utility/toastRef";
import type { OtpVerificationProps } from "../OtpVerification";

const SENT = 1000;

/**
 * Deleting an account takes a code. `ask` has one sent; `code` is what the sheet
 * needs while it is open. It opens again after a captcha has brought another code.
 */
export function useDeletionCode(
	/** The holder, who may be gone from the store by the time this is drawn. */
	holder: PersonalData,
	deleted: () => void,
) {
	const { authentication } = useStores();
	const navigation = useNavigation();
	const [deleteUser, setDeleteUser] = useState<
		NonNullable<OtpVerificationProps["deleteUser"]>
	>({});
	const [open, setOpen] = useState(false);
	const [busy, setBusy] = useState(false);
	const asking = useRef(false);
	const close = () => setOpen(false);

	useFocusEffect(
		useCallback(() => {
			if (!authentication.getisReverify) return;
			authentication.setisReverify(false);
			setOpen(true);
		}, [authentication]),
	);

	async function ask(request: typeof deleteUser) {
		if (asking.current) return;
		asking.current = true;
		setDeleteUser(request);
		setBusy(true);
		const { pc, ph } = holder;
		const { status, message } = await authentication.checkuser({ pc, ph });
		asking.current = false;
		setBusy(false);
		if (status !== SENT) TOAST_REF.ShowToastFunction(message, 2000);
		else if (navigation.isFocused()) setOpen(true);
	}

	return {
		ask,
		busy,
		code: open && {
			isForDelete: true,
			deleteUser,
			userDetails: holder,
			phoneCode: holder.pc,
			phoneNumber: holder.ph,
			navigation,
			dissimsModel: close,
			deleteSucessModal() {
				close();
				deleted();
			},
		},
	};
}
