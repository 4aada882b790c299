import { Image, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Price } from "../../../components/Price";
import type {
	CancellationChoices,
	RefundType,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { isPriced } from "../../../utility/amounts";
import { cards } from "../details/styles";
import { CancellationStep, Choice } from "./CancellationStep";

interface RefundPageProps extends NonNullable<CancellationChoices["refund"]> {
	policy_label?: string;
	chosen?: string;
	sending: boolean;
	onChoose: (type: RefundType) => void;
	onPolicyPress: () => void;
	onConfirm: () => void;
}

/** Where the money goes, and how much of it. */
export const RefundPage = ({
	refund_label,
	refund_type_list = [],
	ref_cdn,
	policy_label,
	chosen,
	sending,
	onChoose,
	onPolicyPress,
	onConfirm,
}: RefundPageProps) => (
	<CancellationStep
		title={refund_label}
		ready={Boolean(chosen)}
		sending={sending}
		onConfirm={onConfirm}
		note={
			policy_label ? (
				<Pressable
					accessibilityRole="button"
					disabled={sending}
					onPress={onPolicyPress}
					style={({ pressed }) => [
						cards.row,
						styles.policy,
						pressed && cards.pressed,
					]}
				>
					<IKON name="cancelInfo" width={22} height={22} />
					<CText style={styles.link}>{policy_label}</CText>
				</Pressable>
			) : undefined
		}
	>
		{refund_type_list.map((type) => (
			<Choice
				key={type.id}
				chosen={type.id === chosen}
				disabled={sending}
				onPress={() => onChoose(type)}
			>
				<CText style={cards.value}>{type.title}</CText>
				<View style={[cards.row, styles.details]}>
					<CText style={cards.label}>{type.description}</CText>
					{isPriced(type.price) ? (
						<Price
							value={type.price}
							currency={type.currency}
							style={styles.price}
							size={13}
						/>
					) : null}
					<Sign {...type} />
				</View>
			</Choice>
		))}
		{ref_cdn ? <CText style={cards.label}>{ref_cdn}</CText> : null}
	</CancellationStep>
);

const Sign = ({ icon_name = "", img = "" }: RefundType) => {
	if (icon_name.length > 2)
		return <IKON name={icon_name} width={20} height={18} />;
	return img.length > 1 ? (
		<Image source={{ uri: img }} resizeMode="contain" style={styles.image} />
	) : null;
};

const styles = StyleSheet.create({
	details: { flexWrap: "wrap", gap: 6 },
	price: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	image: { width: 40, height: 15 },
	policy: { minHeight: 44, marginBottom: 6, gap: 8 },
	link: {
		...cards.link,
		flexShrink: 1,
		color: theme.colors.red,
		textDecorationLine: "underline",
	},
});
