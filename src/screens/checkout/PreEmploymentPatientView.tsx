import { observer } from "mobx-react-lite";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { ChosenPatient } from "./ChosenPatient";

/** Whom the voucher of a pre-employment check is for. */
export const PreEmploymentPatientView = observer(
	function PreEmploymentPatientView() {
		const holder = useStores().bookings.getPreEmpUserDetail;
		const { first_name = "", phone_no = "" } = holder;
		const names =
			isRTL && holder.is_yakeen
				? [holder.fn_ar, holder.ln_ar]
				: [first_name, holder.last_name];
		return (
			<ChosenPatient
				name={first_name.length > 1 ? names.filter(Boolean).join(" ") : ""}
				lines={[
					// A number that is read from the left in both languages.
					phone_no.length > 1
						? `\u2066${holder.phone_code} ${phone_no}\u2069`
						: "",
					holder.comp_name,
					holder.comp_addr,
				]}
			/>
		);
	},
);

export default PreEmploymentPatientView;
