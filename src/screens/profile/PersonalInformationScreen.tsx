/*
 * Shows the account holder's record and gathers changes to it until they are saved.
 * usePersonalInformation owns the record, its loading and its saving, while this page arranges the
 * rows and decides which sheet is open. Email and blood group are changed in sheets on this page.
 * Names, identity and phone number are changed on other pages, which return them through the route
 * as updatedData, and these are merged into the same record.
 */
import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { EmailModal } from "../../components/person/EmailModal";
import {
	IdentityCard,
	PersonCard,
	PersonEnd,
	PersonLine,
	PersonRow,
} from "../../components/person/PersonCard";
import { SelectionListModal } from "../../components/SelectionListModal";
import { navigate } from "../../navigation/service";
import type { PersonalData } from "../../services/account";
import { useStores } from "../../stores/context";
import { bloodGroup } from "../../utility/bloodGroup";
import { callingCode } from "../../utility/callingCode";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { InformationPage } from "../family/InformationPage";
import { usePersonalInformation } from "./usePersonalInformation";

interface PersonalInformationProps {
	route: {
		params?: {
			details?: PersonalData;
			/** What the form, or the page for a new number, brings back. */
			updatedData?: PersonalData | null;
		};
	};
}

/** Who the account holder is, and all that they may change about themselves. */
export const PersonalInformationScreen = observer(
	function PersonalInformationScreen({ route }: PersonalInformationProps) {
		const { details, updatedData } = route.params ?? {};
		const { masterData } = useStores().authentication;
		const navigation = useNavigation();
		const holder = usePersonalInformation(details);
		const { record, change, page } = holder;
		// One value for both sheets, so the two cannot be open together.
		const [open, setOpen] = useState<"blood" | "email">();
		const close = () => setOpen(undefined);

		useEffect(() => {
			// Null is what the effect itself leaves behind, so this also ends the run that follows
			// the reset below.
			if (!updatedData) return;
			change(updatedData);
			// Without the reset, the old details would be merged again if change became a new
			// function, overwriting edits made since.
			navigation.setParams({ updatedData: null } as never);
		}, [updatedData, change, navigation]);

		// The record holds the id of the blood group, and the name comes from the master data:
		// blood 3 shows the name of the entry with id 3. Until that list is loaded, or when no
		// entry matches, the record's own blood_type stands in.
		const group =
			masterData.bloodgroup?.find(({ id }) => sameId(id, record.blood))?.name ??
			record.blood_type;

		// The two sheets are mounted just while open, so each opening starts from the current
		// record. The phone row stays empty without a number, rather than showing a calling code
		// alone, and the blood row likewise needs an id before it shows a name.
		return (
			<InformationPage
				title={getString("personal_info")}
				state={holder.state}
				onRetry={holder.load}
				onSave={holder.save}
				saving={holder.saving}
				busy={holder.saving}
				sheets={
					<>
						{open === "blood" && (
							<SelectionListModal
								showModal
								modelType="blood"
								personalData={record}
								updateselectedDetails={(entry) => {
									// The choice goes through the holder's own method, not through
									// change as the email does, and the sheet closes straight
									// after.
									holder.chooseBlood(entry);
									close();
								}}
								dismissModel={close}
							/>
						)}
						{open === "email" && (
							<EmailModal
								showEmailModal
								modelType="email"
								personalData={record}
								updateselectedDetails={(_, email) => {
									// The first argument is not needed here. Just the email is
									// passed, as a partial change to the record.
									change({ email });
									close();
								}}
								dismissModel={close}
							/>
						)}
						{page.sheets}
					</>
				}
			>
				<IdentityCard
					person={record}
					onVerify={page.confirmIdentity}
					onShow={() => navigate("YakeenDetailsModal", { details: record })}
					onEdit={() => navigate("EditInfoForm", { personalData: record })}
				/>
				<PersonCard>
					<PersonRow
						icon="newphoneicon"
						label={getString("phn_number")}
						value={record.ph && `${callingCode(record.pc ?? "")} ${record.ph}`}
						ltr
						onPress={() =>
							navigate("UpdateNumberModal", { personalData: record })
						}
					/>
					<PersonLine />
					<PersonRow
						icon="newemailicon"
						label={getString("email_id")}
						value={record.email}
						ltr
						onPress={() => setOpen("email")}
					/>
				</PersonCard>
				<PersonCard>
					<PersonRow
						icon="newinsuranceicon"
						label={getString("insurance_company")}
						value={record.provider_name}
						onPress={page.openInsurance}
					/>
				</PersonCard>
				<PersonCard fault={holder.fault}>
					<PersonRow
						icon="newbloodicon"
						label={getString("blood_group")}
						value={record.blood && bloodGroup(group)}
						onPress={() => setOpen("blood")}
					/>
				</PersonCard>
				<PersonEnd
					text={getString("deletemy_acct")}
					onPress={() =>
						navigate("DeleteAccountModal", { personalData: record })
					}
				/>
			</InformationPage>
		);
	},
);
