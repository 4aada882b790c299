import { type NavigationProp, useNavigation } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { RouteParams } from "../../../navigation/params";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import type { RouteOf } from "../AuthPage";
import { DeleteAcctErrModal } from "./DeleteAcctErrModal";
import { DeletionPage } from "./DeletionPage";

/** Asks whether the account shall really go. Some accounts cannot. */
export const DeleteAccountModal = observer(function DeleteAccountModal({
	route,
}: {
	route: RouteOf<"DeleteAccountModal">;
}) {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const [refused, setRefused] = useState(false);
	const personalData =
		route.params?.personalData ?? authentication.personalData;

	return (
		<DeletionPage
			back="cross"
			heading={getString("sure_abt_delete_acct")}
			text={getString("delete_title")}
			onCancel={() => navigation.goBack()}
			confirm={getString("delete_acct")}
			onConfirm={() => {
				if (personalData?.deleteuser)
					navigation.navigate("DeleteReasonsModal", { personalData });
				else setRefused(true);
			}}
			overlay={
				<DeleteAcctErrModal
					showModal={refused}
					closeModal={() => setRefused(false)}
					onClickClose={() => {
						setRefused(false);
						navigation.navigate("PersonalInformationScreen");
					}}
				/>
			}
		/>
	);
});
