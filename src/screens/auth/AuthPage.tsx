import { type RouteProp, useFocusEffect } from "@react-navigation/native";
import { type ReactNode, useCallback } from "react";
import { Image, StyleSheet } from "react-native";
import { ImageAssets } from "../../assets/images";
import { SheetPage } from "../../components/SheetPage";
import type { RouteName } from "../../navigation/names";
import type { RouteParams } from "../../navigation/params";
import { isOverSignIn, leaveSignInRoad } from "../../navigation/service";
import { useStores } from "../../stores/context";

export type RouteOf<Name extends RouteName> = RouteProp<RouteParams, Name>;

export interface AuthPageProps {
	/** The first page of the road is closed, the others go back. */
	first?: boolean;
	/** Below the logo; a page without one has neither. */
	title?: string;
	foot?: ReactNode;
	overlay?: ReactNode;
	children?: ReactNode;
}

/** The card on which every step of signing in and registering stands. */
export function AuthPage({ first, title, children, ...page }: AuthPageProps) {
	const { authentication } = useStores();

	// Going back from where the sign-in led to must not end in the sign-in.
	useFocusEffect(
		useCallback(() => {
			if (authentication.loggedIn && isOverSignIn()) leaveSignInRoad(1);
		}, [authentication]),
	);

	return (
		<SheetPage
			{...page}
			title={title}
			back={first ? "cross" : "arrow"}
			head={
				title && (
					<Image
						source={ImageAssets.newLogo}
						resizeMode="contain"
						style={styles.logo}
					/>
				)
			}
		>
			{children}
		</SheetPage>
	);
}

const styles = StyleSheet.create({
	logo: { width: 79, height: 60 },
});
