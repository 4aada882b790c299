import {
	type RouteProp,
	useFocusEffect,
	useNavigation,
} from "@react-navigation/native";
import { type ReactNode, useCallback } from "react";
import {
	Image,
	KeyboardAvoidingView,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { DragHandle } from "../../components/DragHandle";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import type { RouteName } from "../../navigation/routes";
import { isOverSignIn, leaveSignInRoad } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

export type RouteOf<Name extends RouteName> = RouteProp<RouteParams, Name>;

export interface AuthPageProps {
	/** The first page of a road has none: it is dragged down. */
	back?: boolean;
	logo?: boolean;
	title?: string;
	/** Stays at the bottom while the rest scrolls. */
	foot?: ReactNode;
	/** Over the page. */
	overlay?: ReactNode;
	children?: ReactNode;
}

/** The card on which every step of signing in and registering stands. */
export function AuthPage({
	back = true,
	logo,
	title,
	foot,
	overlay,
	children,
}: AuthPageProps) {
	const navigation = useNavigation();
	const { authentication } = useStores();

	// Going back from where the sign-in led to must not end in the sign-in.
	useFocusEffect(
		useCallback(() => {
			if (authentication.loggedIn && isOverSignIn()) leaveSignInRoad(1);
		}, [authentication]),
	);

	return (
		<View style={styles.card}>
			<DragHandle />
			<KeyboardAvoidingView
				behavior={Platform.OS === "ios" ? "padding" : undefined}
				style={styles.fill}
			>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					keyboardDismissMode="on-drag"
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.content}
				>
					{(back || logo) && (
						<View style={styles.head}>
							{back && (
								<Pressable
									accessibilityRole="button"
									accessibilityLabel={getString("back")}
									onPress={() => navigation.goBack()}
									style={styles.back}
								>
									<IKON
										name="LeftPointingArrow"
										width={18}
										height={18}
										style={isRTL && styles.turned}
									/>
								</Pressable>
							)}
							{logo && (
								<Image
									source={ImageAssets.newLogo}
									resizeMode="contain"
									style={styles.logo}
								/>
							)}
						</View>
					)}
					{title ? (
						<CText accessibilityRole="header" style={styles.title}>
							{title}
						</CText>
					) : null}
					{children}
				</ScrollView>
				{foot && <View style={styles.foot}>{foot}</View>}
			</KeyboardAvoidingView>
			{overlay}
		</View>
	);
}

const styles = StyleSheet.create({
	card: {
		flex: 1,
		overflow: "hidden",
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	fill: { flex: 1 },
	content: { flexGrow: 1, paddingBottom: 30 },
	head: { minHeight: 64, alignItems: "center", justifyContent: "center" },
	back: {
		position: "absolute",
		start: 8,
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
		zIndex: 1,
	},
	turned: { transform: [{ rotate: "180deg" }] },
	logo: { width: 79, height: 60 },
	title: {
		marginTop: 20,
		marginHorizontal: 20,
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	foot: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
