import { observer } from "mobx-react-lite";
import { PackageModalView } from "../../components/LabFlow/PackageModalView";
import { PreEmployDetailsModal } from "../../components/LabFlow/PreEmployDetailsModal";
import {
	SelectedDetailsModal,
	VaccineDetialsModalView,
} from "../../components/LabFlow/SelectedDetailsModal";
import { ReferralItemsModal } from "../../components/ReferralItemsModal";
import type { LabPackage } from "../../services/bookings";
import { categoriesOf, type ProviderRecord } from "../../services/search";
import { useStores } from "../../stores/context";
import { PRODUCT_ID, ServicesType as Service } from "../../utility/enums";
import {
	InsuranceNurseModal,
	InsuranceReferalDetailsModal,
} from "./ReferralDetails";
import { TestOrTaskModalView } from "./TestOrTaskModalView";

export interface RowSheet {
	/** What of the row it tells: all that is booked there, its counts, a package, the tests of a voucher, or a referral. */
	of: "details" | "counts" | "package" | "included" | "referral";
	row: ProviderRecord;
}

/** The sheet that a row of the results has opened over them. */
export const RowSheets = observer(function RowSheets({
	sheet: { of, row },
	onClose,
	onCounted,
	onItemsChosen,
}: {
	sheet: RowSheet;
	onClose: () => void;
	/** Closed, perhaps with other counts than before. */
	onCounted: (row: ProviderRecord) => void;
	/** What the patient takes of a referral that is approved in part. */
	onItemsChosen: (ids: string[]) => void;
}) {
	const { bookings } = useStores();
	const shown = {
		isVisible: true,
		onSwipeComplete: onClose,
		onBackdropPress: onClose,
	};
	switch (of) {
		case "details":
			return (
				<TestOrTaskModalView
					modalItem={row}
					selectedCurrency={row.discounted_price?.currency}
					modalEnable
					enabled={onClose}
				/>
			);
		case "counts":
			return bookings.service === Service.MULTI_LAB ? (
				<SelectedDetailsModal
					modalItem={row}
					isFromReferal={Boolean(bookings.getSelectedPatient.fn)}
					dismissModal={onCounted}
				/>
			) : (
				<VaccineDetialsModalView modalItem={row} dismissModal={onCounted} />
			);
		case "package":
			return (
				<PackageModalView
					modalItem={categoriesOf(row)[0] as LabPackage}
					modalEnabled
					profileImage
					discountValue={{
						totalFee: row.hp?.fee ?? "",
						discount: row.discount ?? null,
						discountObj: row.discounted_price ?? {},
					}}
					isForCovid={bookings.productId === PRODUCT_ID.COVID_TEST}
					enabled={onClose}
				/>
			);
		case "included":
			return (
				<PreEmployDetailsModal
					isVisible
					modalItem={row}
					onBackDropPress={onClose}
					onSwipeComplete={onClose}
				/>
			);
		case "referral":
			if (row.partiallyApproved)
				return (
					<ReferralItemsModal
						isVisible
						coverlist={row.insCovered ?? []}
						uncoverlist={row.uncovered ?? []}
						currency={row.currency}
						closeModel={onClose}
						onContinue={onItemsChosen}
					/>
				);
			return bookings.service === Service.LAB_TECHNICIAN ? (
				<InsuranceReferalDetailsModal
					{...shown}
					all_packages={row.all_packages}
				/>
			) : (
				<InsuranceNurseModal {...shown} modalItem={row} />
			);
	}
});
