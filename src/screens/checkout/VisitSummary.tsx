import { observer } from "mobx-react-lite";
import { StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import { LocationHeader } from "../../components/LocationHeader";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { lookOf } from "../search/kinds";
import { placeOf, providerView } from "../search/providerView";
import { cards } from "./styles";
import { visitOf } from "./visit";

/** With whom, when and where: what was chosen so far, at a glance. */
export const VisitSummary = observer(function VisitSummary() {
	const stores = useStores();
	const { bookings, talvo } = stores;
	const { service, productName } = bookings;
	const { provider: row, day, time, items, atHome } = visitOf(stores);
	const { currLocationDetails, addressLabel } = talvo.getLocation;
	const view = row && providerView(row, service);
	const name = view?.name || productName;
	if (!name && !day) return null;
	const video = getString("video_consultation");
	const saysVideo = !atHome && name !== video;
	// More for a visit that stands is brought to its own address, whatever is chosen now.
	const asksPlace = atHome && !bookings.previousAppointentId;

	const place = [addressLabel, currLocationDetails]
		.filter((text, index, all) => text && all.indexOf(text) === index)
		.join(" · ");
	return (
		<View style={cards.card}>
			{/* Who prescribes a medicine again is found once it is paid for. */}
			{name ? (
				<View style={styles.head}>
					{view && (
						<ProgressiveImage
							source={view.img ? { uri: view.img } : undefined}
							style={styles.portrait}
						/>
					)}
					<View style={styles.who}>
						<Text
							allowFontScaling={false}
							accessibilityRole="header"
							numberOfLines={2}
							style={cards.title}
						>
							{name}
						</Text>
						{view && (
							<Text
								allowFontScaling={false}
								numberOfLines={1}
								style={cards.text}
							>
								{view.subtitle || (lookOf(service).person && placeOf(row))}
							</Text>
						)}
					</View>
				</View>
			) : null}
			<View
				style={[
					styles.facts,
					name &&
						(day || time || items || saysVideo || asksPlace) &&
						styles.below,
				]}
			>
				{day && <Fact icon="calendarIcon" text={day} />}
				{time && <Fact icon="tatIcon" text={time} />}
				{saysVideo && <Fact icon="videoconsultationTabIkon" text={video} />}
				{asksPlace && talvo.hasChosenLocation && (
					<Fact icon="locationMarkerIcon" text={place} lines={3} />
				)}
				{items ? (
					<Fact
						icon={
							row?.pak_details
								? "testIcon"
								: row?.testDetails
									? "covidVaccine"
									: "physiorefrealFlow"
						}
						text={items}
						lines={3}
					/>
				) : null}
				{asksPlace && !talvo.hasChosenLocation && (
					<View style={styles.location}>
						<LocationHeader />
					</View>
				)}
			</View>
		</View>
	);
});

const Fact = ({
	icon,
	text,
	lines = 1,
}: {
	icon: string;
	text: string;
	lines?: number;
}) => (
	<View style={styles.fact}>
		<View style={styles.icon}>
			<IKON name={icon} width={16} height={16} stroke={theme.colors.primary} />
		</View>
		<Text
			allowFontScaling={false}
			numberOfLines={lines}
			style={[cards.strong, styles.text]}
		>
			{text}
		</Text>
	</View>
);

const styles = StyleSheet.create({
	head: { flexDirection: "row", alignItems: "center", gap: 12 },
	portrait: { width: 52, height: 52, borderRadius: 14, overflow: "hidden" },
	who: { flex: 1 },
	facts: { gap: 8 },
	below: {
		marginTop: 14,
		paddingTop: 14,
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
	},
	fact: { flexDirection: "row", gap: 10 },
	icon: {
		height: 22,
		width: 18,
		alignItems: "center",
		justifyContent: "center",
	},
	text: { flex: 1 },
	/** The bar keeps a distance of its own. */
	location: { marginHorizontal: -15 },
});
