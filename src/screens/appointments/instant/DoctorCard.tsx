/*
 * Draws the card of the doctor who has accepted, or a skeleton in the same frame until there is
 * one. DoctorCard takes name, picture and lines from the request's first and third parts, and
 * passes each line to Detail.
 */
import { StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { ProgressiveImage } from "../../../components/ProgressiveImage";
import { Skeleton } from "../../../components/Skeleton";
import { useWindow } from "../../../platform/window";
import type { InstantConsultationRecord } from "../../../services/bookings";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

/**
 * The separator stands even where one side is missing: without a label the line reads " : " and
 * then the value.
 */
const Detail = ({
	icon,
	label = "",
	value = "",
}: {
	icon: string;
	label?: string;
	value?: string;
}) => (
	<View style={[cards.row, styles.detail]}>
		<IKON name={icon} width={18} height={18} />
		<CText style={[cards.label, cards.fill]}>
			{[label, value].join(" : ")}
		</CText>
	</View>
);

/** Who has accepted. */
export function DoctorCard({ data }: { data: InstantConsultationRecord }) {
	// The defaults let the card be drawn when either part is absent; its texts are then empty.
	const { first = {}, third = {}, speciality } = data;
	// An address of one character or none counts as no picture, so the image gets no source at
	// all.
	const { image = "" } = first;
	return (
		<View style={cards.card}>
			<View style={cards.row}>
				<ProgressiveImage
					source={image.length > 1 ? { uri: image } : undefined}
					style={styles.photo}
					styleThumb={styles.photo}
				/>
				<View style={cards.fill}>
					<CText accessibilityRole="header" style={cards.title}>
						{first.title}
					</CText>
					<CText style={cards.label}>{speciality || "Senior Registrar"}</CText>
				</View>
			</View>
			<Detail
				icon="doctorIcon"
				label={getString("general_spl")}
				value={first.value}
			/>
			<Detail icon="calendarIcon" label={third.title} value={third.value} />
		</View>
	);
}

/** Its outline while nobody has accepted yet. */
export function DoctorCardLoader() {
	// The 66 taken off below are twice the page's padding of 16, twice the card's padding of 16
	// and its two borders of 1. A window of 390 leaves 324.
	const { width } = useWindow();
	return (
		<View style={cards.card}>
			<Skeleton
				width={width - 66}
				height={120}
				viewBox={[300, 120]}
				backgroundColor="#F1F9FF"
				foregroundColor="#DCF5FF"
				bars={[
					[0, 0, 60, 60, 30],
					[70, 15, 200, 13, 4],
					[70, 35, 140, 10, 3],
					[0, 70, 300, 1, 4],
					[20, 80, 200, 10, 3],
					[20, 100, 150, 10, 3],
				]}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	photo: { width: 56, height: 56, borderRadius: 14 },
	detail: { marginTop: 12 },
});
