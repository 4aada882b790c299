import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import {
	type ComponentType,
	type ReactNode,
	useCallback,
	useMemo,
} from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import {
	HeaderTitle,
	type HeaderTitleProps,
} from "../../components/HeaderTitle";
import { Loader } from "../../components/Loader";
import type { RouteParams } from "../../navigation/params";
import type { OrderId } from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** Header and body of the pharmacy's pages. */
export const OrderFrame = ({
	title,
	onBack,
	onHelp,
	busy,
	children,
	...header
}: {
	title: string;
	/** Without it there is no way back by the header. */
	onBack?: () => void;
	onHelp?: () => void;
	/** Something is on its way that must not be sent twice. */
	busy?: boolean;
	children?: ReactNode;
} & Pick<HeaderTitleProps, "rightBtn" | "rightOnPress">) => (
	<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
		<HeaderTitle
			leftBtn={Boolean(onBack)}
			leftOnpress={onBack}
			centerText={title}
			whiteBackgroundContainer
			{...(onHelp && {
				rightBtn: "support",
				rightText: getString("support"),
				rightOnPress: onHelp,
			})}
			{...header}
		/>
		<View style={styles.body}>{children}</View>
		{busy && <Loader size="large" style={styles.busy} />}
	</SafeAreaView>
);

export interface OrderPageProps {
	orderId: OrderId;
	navigation: StackNavigationProp<RouteParams>;
	params: Record<string, unknown>;
}

/**
 * A page belongs to one order for as long as it is open. A notification may bring
 * another order over it; back in front, the page makes its own the followed one again.
 */
export function ofOrder(Page: ComponentType<OrderPageProps>) {
	return function OrderPage({
		navigation,
		route: { params },
	}: {
		navigation: StackNavigationProp<RouteParams>;
		route: { params?: Record<string, unknown> };
	}) {
		const { pharmacy } = useStores();
		const id = useMemo(
			() => (params?.order_id as OrderId | undefined) ?? pharmacy.orderId,
			[params, pharmacy],
		);
		useFocusEffect(
			useCallback(() => {
				pharmacy.setOrderId(id);
			}, [pharmacy, id]),
		);
		return (
			<Page
				key={id}
				orderId={id}
				navigation={navigation}
				params={params ?? {}}
			/>
		);
	};
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	body: { flex: 1 },
	busy: { zIndex: 100, backgroundColor: "rgba(255, 255, 255, 0.6)" },
});
