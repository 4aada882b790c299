import { useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
	IdentityCard,
	PersonCard,
	PersonEnd,
	PersonRow,
	personName,
} from "../../components/person/PersonCard";
import { SelectionListModal } from "../../components/SelectionListModal";
import { navigate } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import { bloodGroup } from "../../utility/bloodGroup";
import { callingCode } from "../../utility/callingCode";
import { getString } from "../../utility/language";
import { RemoveInsModal } from "../profile/RemoveInsModal";
import { CodeSheet } from "./CodeSheet";
import { HolderPhone } from "./HolderPhone";
import { InformationPage } from "./InformationPage";
import { PhoneNumberModal } from "./PhoneNumberModal";
import { useRelative } from "./useRelative";

interface RelativeInformationProps {
	route: {
		params?: {
			familyDetails?: RelativeRecord;
			/** What the edit form brings back. */
			updatedData?: RelativeRecord | null;
		};
	};
}

/** Who someone of the family is, and all that the account holder may change about them. */
export const RelativeInformationScreen = observer(
	function RelativeInformationScreen({ route }: RelativeInformationProps) {
		const { updatedData, familyDetails } = route.params ?? {};
		const navigation = useNavigation();
		// The edit form comes back without the entry that opened this screen.
		const [rel_id] = useState(familyDetails?.rel_id);
		const relative = useRelative(rel_id);
		const { record, change, page } = relative;
		const [open, setOpen] = useState<
			"relation" | "blood" | "phone" | "removal"
		>();
		const close = () => setOpen(undefined);

		useEffect(() => {
			if (!updatedData) return;
			change(updatedData);
			navigation.setParams({ updatedData: null } as never);
		}, [updatedData, change, navigation]);

		const verified = Boolean(record.is_yakeen);
		const name = (isRTL && verified && record.ar_name) || personName(record);
		const phone = record.emph
			? `${callingCode(record.empc ?? "")} ${record.emph}`
			: "";

		return (
			<InformationPage
				title={getString("patnt_info")}
				state={relative.state}
				onRetry={relative.load}
				onSave={relative.save}
				busy={relative.busy}
				sheets={
					<>
						{(open === "relation" || open === "blood") && (
							<SelectionListModal
								showModal
								modelType={open}
								personalData={record}
								updateselectedDetails={({ id, name }) => {
									relative.choose(open, { id: String(id), name });
									close();
								}}
								dismissModel={close}
							/>
						)}
						{open === "phone" && (
							<PhoneNumberModal
								showPhoneModal
								personalData={record}
								updateValues={(code, number) => {
									relative.setPhone(code, number);
									close();
								}}
								dismissModel={close}
							/>
						)}
						{open === "removal" && (
							<RemoveInsModal
								showModal
								isforProfile
								name={name}
								rel_name={record.rel_name}
								verifiedTxt={
									verified ? getString("verified_sucesful") : undefined
								}
								closeModal={close}
								onContinuePress={() => {
									close();
									relative.remove();
								}}
							/>
						)}
						{relative.code && <CodeSheet {...relative.code} />}
						{page.sheets}
					</>
				}
			>
				<IdentityCard
					person={record}
					name={name}
					onVerify={page.confirmIdentity}
					onShow={() => navigate("RelativeYakeenModal", { details: record })}
					onEdit={() => navigate("RelativeEditForm", { personalData: record })}
				/>
				<PersonCard>
					<PersonRow
						icon="relationshipIcon"
						label={getString("relationship")}
						value={record.rel_name}
						onPress={() => setOpen("relation")}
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
				<PersonCard fault={relative.faults.blood}>
					<PersonRow
						icon="newbloodicon"
						label={getString("blood_group")}
						value={bloodGroup(
							record.blood && (record.blood_type || record.blood),
						)}
						onPress={() => setOpen("blood")}
					/>
				</PersonCard>
				{relative.minor ? (
					<PersonCard>
						<PersonRow icon="mobileNewSvg" label={getString("phn_number")} />
						<View style={styles.holder}>
							<HolderPhone />
						</View>
					</PersonCard>
				) : (
					<PersonCard fault={relative.faults.phone}>
						<PersonRow
							icon="smartphoneIcon"
							label={getString("phn_number")}
							value={phone}
							ltr
							onPress={() => setOpen("phone")}
						/>
					</PersonCard>
				)}
				{record.isUnlink && (
					<PersonEnd
						text={getString("remove_patient")}
						onPress={() => setOpen("removal")}
					/>
				)}
			</InformationPage>
		);
	},
);

const styles = StyleSheet.create({
	holder: { paddingBottom: 14 },
});
