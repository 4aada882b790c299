import {
	Capsule,
	HStack,
	Image,
	Spacer,
	Text,
	VStack,
} from "@expo/ui/swift-ui";
import {
	background,
	font,
	foregroundStyle,
	frame,
	lineLimit,
	padding,
	shapes,
} from "@expo/ui/swift-ui/modifiers";
import type { LiveActivityLayout } from "expo-widgets";

/**
 * What the card shows. The servers move it on by push, without the app: the phone
 * takes only `"content-state": { "name": "VisitCard", "props": "…" }`, where `props`
 * is a JSON text of all these members. Anything else leaves the card as it was.
 */
export interface VisitCardContent {
	trackingStatus: string;
	title: string;
	nextTitle: string;
	trackingId: string;
	utid: string;
	heading: string;
	isRating: boolean;
	lines: string[];
	rtl: boolean;
}

/**
 * Runs outside the app, as a text that the system keeps: it sees nothing but
 * its arguments and the imported views. The system lays it out from the left,
 * whatever the app's language, so rows turn themselves.
 */
export function visitCard(card: VisitCardContent): LiveActivityLayout {
	"widget";
	const blue = "#26A9E0";
	const quiet = foregroundStyle({ type: "hierarchical", style: "secondary" });
	const side = card.rtl ? "trailing" : "leading";
	const row = (children: React.ReactNode[], spacing = 6) => (
		<HStack spacing={spacing}>
			{card.rtl ? children.reverse() : children}
		</HStack>
	);
	const line = (text: string, size: number, ...more: object[]) => (
		<Text modifiers={[font({ size }), lineLimit(1), ...more] as never}>
			{text}
		</Text>
	);
	const strong = (text: string, size: number) => (
		<Text modifiers={[font({ size, weight: "semibold" }), lineLimit(1)]}>
			{text}
		</Text>
	);
	const sign = (size: number) => (
		<Image
			systemName={card.isRating ? "star.fill" : "cross.case.fill"}
			size={size}
			color={card.isRating ? "#FFC65C" : blue}
		/>
	);

	const stages = { 3: 5, 4: 6 }[card.utid] ?? 4;
	const reached = Math.min(
		Math.max(Number(card.trackingStatus) || 1, 1),
		stages,
	);
	const steps = [];
	for (let stage = 1; stage <= stages; stage += 1)
		steps.push(
			<Capsule
				key={String(stage)}
				modifiers={[
					foregroundStyle(stage <= reached ? blue : "#8E8E9355"),
					frame({ height: 5 }),
				]}
			/>,
		);

	const [first, second, third] = card.lines;
	const asking = [
		strong(first || card.title, 17),
		row([
			...[1, 2, 3, 4, 5].map((star) => (
				<Image key={String(star)} systemName="star" size={22} color="#FFC65C" />
			)),
			<Spacer key="space" />,
			third ? (
				<Text
					key="rate"
					modifiers={[
						font({ size: 14, weight: "semibold" }),
						foregroundStyle("#FFFFFF"),
						padding({ horizontal: 14, vertical: 7 }),
						background(blue, shapes.capsule()),
					]}
				>
					{third}
				</Text>
			) : null,
		]),
	];
	const following = [
		strong(card.title, 17),
		row(steps, 4),
		row([
			line(card.nextTitle, 13, quiet),
			<Spacer key="space" />,
			reached === 1 && second ? line(second, 13, quiet) : null,
		]),
	];
	const body = card.isRating ? asking : following;

	return {
		banner: (
			<VStack alignment={side} spacing={10} modifiers={[padding({ all: 16 })]}>
				{row([
					sign(15),
					line(card.isRating ? card.title : card.heading, 13, quiet),
					<Spacer key="space" />,
					card.isRating ? null : line(first ?? "", 13, quiet),
				])}
				{body}
			</VStack>
		),
		compactLeading: sign(15),
		compactTrailing: card.isRating ? null : line(`${reached}/${stages}`, 13),
		minimal: sign(14),
		expandedBottom: (
			<VStack alignment={side} spacing={8}>
				{body}
			</VStack>
		),
	};
}
