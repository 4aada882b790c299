import { useRef, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import type {
	PartnerPharmacy,
	SentPrescription,
} from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { failureText } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { AnimatedLoader } from "../AnimatedLoader";
import { CButton } from "../CButton";
import { CText } from "../CText";
import { Tile, TileSheet } from "../TileSheet";

interface SelectPharmacyModalProps {
	isVisible: boolean;
	list: PartnerPharmacy[];
	onClose: () => void;
	onSuccess: (sent: SentPrescription | undefined) => void;
	/** The pharmacy has refused, or could not be asked. */
	onError: (message?: string) => void;
}

/** A tap on a pharmacy orders the prescription there. The owner takes the sheet away at either outcome. */
export function SelectPharmacyModal({
	isVisible,
	list,
	onClose,
	onSuccess,
	onError,
}: SelectPharmacyModalProps) {
	const { pharmacy } = useStores();
	const [sending, setSending] = useState(false);
	/** Until the sheet has gone: whoever taps twice orders once. */
	const sent = useRef(false);

	async function order({ apnt_id, ref_id, pharm_id }: PartnerPharmacy) {
		if (sent.current) return;
		sent.current = true;
		setSending(true);
		try {
			const { error, message, response } = await pharmacy.createPharmaOrder({
				apnt_id,
				ref_id,
				pharm_id,
			});
			if (error) onError(message);
			else onSuccess(response);
		} catch (failure) {
			onError(failureText(failure));
		}
	}

	return (
		<TileSheet
			isVisible={isVisible}
			title={getString("select_pharmacy") || "Select pharmacy"}
			height={list.length === 2 ? 78 : 85}
			busy={
				sending && (
					<View style={styles.middle}>
						<AnimatedLoader size={40} />
					</View>
				)
			}
			onClose={onClose}
			foot={<CButton secondary title={getString("close")} onPress={onClose} />}
		>
			{list.length ? (
				list.map((entry, index) => (
					<Tile
						// biome-ignore lint/suspicious/noArrayIndexKey: the offers keep their places
						key={index}
						label={`${getString("select_pharmacy") || "Select pharmacy"} ${index + 1}`}
						onPress={() => order(entry)}
					>
						{(entry.img?.length ?? 0) > 1 && (
							<Image
								source={{ uri: entry.img }}
								resizeMode="contain"
								style={styles.logo}
							/>
						)}
					</Tile>
				))
			) : (
				<CText style={styles.empty}>{getString("no_result")}</CText>
			)}
		</TileSheet>
	);
}

const styles = StyleSheet.create({
	middle: { flex: 1, alignItems: "center", justifyContent: "center" },
	logo: { width: 100, height: 99 },
	empty: {
		flex: 1,
		marginTop: 40,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
