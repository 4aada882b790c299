import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CModal } from "../../components/CModal";
import { Offered, useOffer } from "../../components/Offered";
import { Toast } from "../../components/Toast";
import type { RouteParams } from "../../navigation/params";
import type { FamilyDoctorBioRecord } from "../../services/familyDoctor";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import type { ToastHandle } from "../../utility/toastRef";
import { department } from "../appointments/provider";
import { About, DoctorHead } from "../search/DoctorHead";

interface FamilyDoctorProfileProps {
	navigation: StackNavigationProp<RouteParams>;
	isVisible?: boolean;
	docId: string;
	closeModal: () => void;
}

/** A dialog goes before another page comes. */
const CLOSING = 500;

/** Who a doctor is, before they become the family's own. */
export function FamilyDoctorProfile({
	navigation,
	isVisible = false,
	docId,
	closeModal,
}: FamilyDoctorProfileProps) {
	const { familyDoctor } = useStores();
	const offer = useOffer(() =>
		familyDoctor.getFamilyDoctorBio({ doc_id: docId }),
	);
	const toast = useRef<ToastHandle>(null);

	function showRatings(uid?: string) {
		closeModal();
		setTimeout(() => {
			if (navigation.isFocused())
				navigation.navigate("AddRatingsAndReviews", {
					clickedItem: { em: { uid } },
				});
		}, CLOSING);
	}

	return (
		<CModal
			isVisible={isVisible}
			onClose={closeModal}
			onBackdropPress={closeModal}
			onBackButtonPress={closeModal}
		>
			<ScrollView
				showsVerticalScrollIndicator={false}
				style={styles.scroll}
				contentContainerStyle={styles.content}
			>
				<Offered offer={offer}>
					{(doctor) => (
						<Profile
							doctor={doctor}
							showRatings={() => showRatings(doctor.c1?.uid)}
							say={(text) => toast.current?.ShowToastFunction(text, 2000)}
						/>
					)}
				</Offered>
			</ScrollView>
			<Toast onRef={(shown) => (toast.current = shown)} />
		</CModal>
	);
}

const Profile = observer(function Profile({
	doctor: { c1 = {}, c2, rating_review },
	showRatings,
	say,
}: {
	doctor: FamilyDoctorBioRecord;
	showRatings: () => void;
	say: (text?: string) => void;
}) {
	const { authentication, bookings } = useStores();
	const { uid, clf, dep, spin, exp, lng } = c1;
	const [heart, setHeart] = useState(c1.fav === true);
	const asking = useRef(false);

	async function favour() {
		if (asking.current) return;
		asking.current = true;
		const { status, message } = await bookings.addFavorite({
			uid,
			favourite: !heart,
		});
		asking.current = false;
		if (status === true) setHeart(!heart);
		if (message) say(`${message}.`);
	}

	return (
		<View style={styles.cards}>
			<DoctorHead
				img={c1.img}
				name={c1.dr_name}
				lines={[
					department({ classification: clf, dept_name: dep }),
					spin && `${getString("general_spl")} : ${spin}`,
					exp && `${getString("experience")} ${exp}`,
					lng && `${getString("language_spoken")} ${lng}`,
				]}
				rating={rating_review}
				showRatings={showRatings}
				share_link={c1.share_link}
				heart={heart}
				favour={authentication.loggedIn ? favour : undefined}
				say={say}
			/>
			<About
				doctor={{ c2, rating_review }}
				viewAllRating={rating_review?.view_all_rating ?? false}
				showRatings={showRatings}
			/>
		</View>
	);
});

const styles = StyleSheet.create({
	scroll: { backgroundColor: theme.colors.purple },
	content: { minHeight: 500, padding: 12 },
	cards: { gap: 12 },
});
