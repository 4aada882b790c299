import type { NavigationProp } from "@react-navigation/native";
import { useRef } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { FoldedText } from "../../components/FoldedText";
import { Grid } from "../../components/Grid";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import type { SymptomDetail, SymptomList } from "../../services/programs";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { NextBar } from "../search/NextBar";
import { Card, Picture, Points, styles, told } from "./parts";

const pageTitle = () => getString("symptom_checker") || "Symptom Checker";

/** What hurts, to be chosen from; some of it at a time. */
export function DCSymptoms({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { bookings } = useStores();
	const filter = useRef("");
	const offer = useOffer<SymptomList>(
		told(() =>
			bookings.symptomList(filter.current ? { filter: filter.current } : {}),
		),
	);

	/** Below are the clinics, whose road is a step shorter. */
	function leave() {
		bookings.serviceUsed = { ...bookings.serviceUsed, booking_steps: 4 };
		bookings.setStepIndex(1);
		bookings.setSymptomStore({});
		leaveToTabs(navigation);
	}
	useBackPress(leave);

	function narrow(id: string) {
		filter.current = id;
		offer.again();
	}

	return (
		<PageView pageTitle={pageTitle()} addBackClick backClick={leave}>
			<Offered offer={offer}>
				{({ filterData = [], symptom_list = [], selected_obj }) => (
					<ScrollView contentContainerStyle={styles.page}>
						<View style={own.chips}>
							{filterData.map(({ id, name }) => {
								const selected = sameId(id, selected_obj?.id);
								return (
									<Pressable
										key={id}
										accessibilityRole="button"
										accessibilityState={{ selected }}
										aria-pressed={selected}
										onPress={() => narrow(id)}
										style={[own.chip, selected && own.selected]}
									>
										<CText style={[styles.text, selected && own.selectedText]}>
											{name}
										</CText>
									</Pressable>
								);
							})}
						</View>
						{symptom_list.length ? (
							<Grid columns={2} gap={10}>
								{symptom_list.map(({ id, img, name }) => (
									<Pressable
										key={id}
										accessibilityRole="button"
										onPress={() =>
											navigation.navigate("SymptomDetails", { id })
										}
										style={({ pressed }) => [
											own.tile,
											pressed && styles.pressed,
										]}
									>
										{img ? (
											<Image
												source={{ uri: img }}
												resizeMode="contain"
												style={own.sign}
											/>
										) : null}
										<CText numberOfLines={2} style={own.name}>
											{name}
										</CText>
									</Pressable>
								))}
							</Grid>
						) : (
							<EmptyList msg={getString("no_result")} />
						)}
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

/** Where a symptom comes from, what helps, and the doctors who treat it. */
export function SymptomDetails({
	navigation,
	route: { params },
}: {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { id?: string; isFromHomeSearch?: boolean } };
}) {
	const { bookings } = useStores();
	const offer = useOffer(
		told(() => bookings.symptomDetails({ id: params?.id })),
	);

	/** What an earlier symptom has left must not choose the doctors for this one. */
	function findDoctor({ cli_ids, doctype_text }: SymptomDetail) {
		bookings.setSymptomStore({
			...bookings.getSymptomStore,
			cli_ids,
			doctype_text,
		});
		navigation.navigate("SearchResults");
	}

	function leave() {
		if (params?.isFromHomeSearch) bookings.setSymptomStore({});
		leaveToTabs(navigation);
	}
	useBackPress(leave);

	return (
		<PageView pageTitle={pageTitle()} addBackClick backClick={leave}>
			<Offered offer={offer}>
				{(symptom) => (
					<>
						<Explained {...symptom} />
						<NextBar
							title={getString("find_doctor") || "Find Doctor"}
							onPress={() => findDoctor(symptom)}
						/>
					</>
				)}
			</Offered>
		</PageView>
	);
}

const Explained = ({ img, ttl, cause_obj, treatment_obj }: SymptomDetail) => (
	<ScrollView contentContainerStyle={styles.page}>
		<View style={styles.row}>
			{img ? <Picture uri={img} size={60} /> : null}
			<View style={styles.fill}>
				<CText accessibilityRole="header" style={own.title}>
					{ttl}
				</CText>
			</View>
		</View>
		{cause_obj && (
			<Card title={cause_obj.ttl}>
				{cause_obj.desc_ttl ? (
					<CText style={own.strong}>{cause_obj.desc_ttl}</CText>
				) : null}
				{cause_obj.desc_data?.map(({ info }) =>
					info ? (
						<FoldedText key={info} more="read_more" style={styles.text}>
							{info}
						</FoldedText>
					) : null,
				)}
				{cause_obj.common_txt ? (
					<CText style={styles.text}>{cause_obj.common_txt}</CText>
				) : null}
				<Points lines={cause_obj.common_points?.map(({ info }) => info)} />
			</Card>
		)}
		{treatment_obj && (
			<>
				<CText accessibilityRole="header" style={styles.heading}>
					{treatment_obj.ttl}
				</CText>
				<Card>
					{treatment_obj.option_arr?.map(({ ttl: option, commonPoints }) => (
						<View key={option}>
							<CText style={own.option}>{option}</CText>
							<Points lines={commonPoints?.map(({ info }) => info)} />
						</View>
					))}
				</Card>
			</>
		)}
	</ScrollView>
);

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	chip: {
		minHeight: 40,
		justifyContent: "center",
		paddingHorizontal: 16,
		borderWidth: 1,
		borderRadius: 20,
		borderColor: colors.blueBorderText,
		backgroundColor: colors.white,
	},
	selected: { borderColor: colors.primary, backgroundColor: colors.skyBlue },
	selectedText: { color: colors.blueText, fontFamily: fontFamily.medium },
	tile: {
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		height: 140,
		padding: 10,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	sign: { width: 64, height: 64 },
	name: { ...styles.text, ...styles.strong, textAlign: "center" },
	title: { ...styles.heading, fontSize: 20, lineHeight: 32 },
	strong: { ...styles.text, ...styles.strong },
	option: {
		...styles.text,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
