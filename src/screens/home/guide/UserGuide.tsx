import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Sheet } from "../../../components/Sheet";
import { navigationRef } from "../../../navigation/service";
import { isRTL } from "../../../platform/direction";
import { useWindow } from "../../../platform/window";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { CustomeTooltipComponent } from "./CustomeTooltipComponent";
import { type GuideStep, wordsOf } from "./steps";

interface UserGuideProps {
	order: GuideStep;
	isVisible: boolean;
	/** The element; drawn a second time, as the `tooltipDuplicate`, over the dimmed page. */
	children: ReactNode | ((tooltipDuplicate: boolean) => ReactNode);
	/** The box of the element in its place, and of its copy. */
	parentWrapperStyle?: StyleProp<ViewStyle>;
	childrenWrapperStyle?: StyleProp<ViewStyle>;
	/** Moves the page, which is at its top, until enough of the element shows; and back. */
	scrollTo?: (y: number) => void;
}

interface Frame {
	x: number;
	y: number;
	width: number;
	height: number;
}

const measure = (view: View | null) =>
	new Promise<Frame>((found) => {
		view?.measureInWindow((x, y, width, height) =>
			found({ x, y, width, height }),
		);
	});

const same = (a: Frame | undefined, b: Frame) =>
	a?.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;

const ARROW = { width: 35, height: 15 };
const MARGIN = 14;
/** A long element ends above the tabs. */
const TABS = 92;
/** What has to show of it. */
const ENOUGH = 200;
const isTab = (order: GuideStep) => order > 3;
/** Below the element where there is room for the card, above it where there is not. */
const below: GuideStep[] = [1, 3];

/** An element of the home that a step of the tour points out. */
export const UserGuide = observer(function UserGuide({
	order,
	isVisible,
	children,
	parentWrapperStyle,
	childrenWrapperStyle,
	scrollTo,
}: UserGuideProps) {
	const element = useRef<View>(null);
	const { height } = useWindow();
	useEffect(() => {
		if (!isVisible || !scrollTo) return;
		let over = false;
		measure(element.current).then(({ y }) => {
			const hidden = y - (height - TABS - ENOUGH);
			if (!over && hidden > 0) scrollTo(hidden);
		});
		return () => {
			over = true;
			scrollTo(0);
		};
	}, [isVisible, scrollTo, height]);
	const draw = (copy: boolean) =>
		typeof children === "function" ? children(copy) : children;
	return (
		<View ref={element} collapsable={false} style={parentWrapperStyle}>
			{draw(false)}
			{isVisible && (
				<Tooltip
					order={order}
					element={element}
					childrenWrapperStyle={childrenWrapperStyle}
				>
					{draw(true)}
				</Tooltip>
			)}
		</View>
	);
});

interface TooltipProps
	extends Pick<UserGuideProps, "order" | "childrenWrapperStyle"> {
	element: React.RefObject<View | null>;
	children: ReactNode;
}

const Tooltip = observer(function Tooltip({
	order,
	element,
	childrenWrapperStyle,
	children,
}: TooltipProps) {
	const { authentication } = useStores();
	const layer = useRef<View>(null);
	const { width, height } = useWindow();
	const [frame, setFrame] = useState<Frame>();

	// The page may still be filling in, which moves the element.
	useEffect(() => {
		let over = false;
		async function follow() {
			const inTabs =
				navigationRef.getRootState()?.routes.at(-1)?.name === "TabNavigator";
			const [place, room] = await Promise.all([
				measure(element.current),
				measure(layer.current),
			]);
			if (over) return;
			const found = { ...place, x: place.x - room.x, y: place.y - room.y };
			setFrame((known) => {
				// A screen that opened over the tabs is not part of the tour.
				if (!inTabs || !place.width) return undefined;
				return same(known, found) ? known : found;
			});
		}
		follow();
		const timer = setInterval(follow, 200);
		return () => {
			over = true;
			clearInterval(timer);
		};
	}, [element]);

	const isBelow = below.includes(order);
	/** Measured from the left, laid out from where lines start. */
	const start = frame && isRTL ? width - frame.x - frame.width : frame?.x;
	return (
		<Sheet
			visible
			place="center"
			closesBy={[]}
			backdropColor={frame ? "rgba(0, 20, 46, 0.6)" : "transparent"}
			frameStyle={styles.frame}
			style={styles.room}
		>
			<View ref={layer} collapsable={false} style={styles.layer}>
				{frame && (
					<>
						<View
							aria-hidden
							importantForAccessibility="no-hide-descendants"
							style={[
								styles.copy,
								{
									start,
									top: frame.y,
									width: frame.width,
									height: isTab(order)
										? frame.height
										: Math.min(frame.height, height - frame.y - TABS),
								},
								childrenWrapperStyle,
							]}
						>
							{children}
						</View>
						<View
							style={[
								styles.tooltip,
								isBelow
									? { top: frame.y + frame.height + 8 }
									: { bottom: height - frame.y + 8 },
							]}
						>
							<View
								style={[
									styles.arrow,
									isBelow ? styles.up : styles.down,
									{
										start: arrowStart((start ?? 0) + frame.width / 2, width),
									},
								]}
							/>
							<View style={styles.card}>
								<CustomeTooltipComponent
									order={order}
									{...wordsOf(
										order,
										Boolean(authentication.personalData?.isInsurance),
									)}
								/>
							</View>
						</View>
					</>
				)}
			</View>
		</Sheet>
	);
});

/** Under the middle of the element, but never at a rounded corner of the card. */
const arrowStart = (middle: number, width: number) =>
	Math.min(
		Math.max(middle - ARROW.width / 2 - MARGIN, MARGIN),
		width - 3 * MARGIN - ARROW.width,
	);

const styles = StyleSheet.create({
	frame: { margin: 0 },
	/** Fades in where it is: a copy that slides would leave its element. */
	room: {
		flex: 1,
		borderRadius: 0,
		backgroundColor: "transparent",
		transform: [],
	},
	layer: { flex: 1 },
	copy: { position: "absolute", overflow: "hidden", pointerEvents: "none" },
	tooltip: { position: "absolute", start: MARGIN, end: MARGIN },
	card: {
		marginVertical: ARROW.height - 1,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
	arrow: {
		position: "absolute",
		width: 0,
		height: 0,
		borderLeftWidth: ARROW.width / 2,
		borderRightWidth: ARROW.width / 2,
		borderLeftColor: "transparent",
		borderRightColor: "transparent",
	},
	up: {
		top: 0,
		borderBottomWidth: ARROW.height,
		borderBottomColor: theme.colors.white,
	},
	down: {
		bottom: 0,
		borderTopWidth: ARROW.height,
		borderTopColor: theme.colors.white,
	},
});
