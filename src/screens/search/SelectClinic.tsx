import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { FlatList, Platform, StyleSheet, View } from "react-native";
import { type Edge, SafeAreaView } from "react-native-safe-area-context";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { FoldedText } from "../../components/FoldedText";
import { HeaderTitle } from "../../components/LabFlow/HeaderTitle";
import { Offered, useOffer } from "../../components/Offered";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import type { Clinic, SymptomCard } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { contains } from "../../utility/typedText";
import { ChoiceCard } from "./ChoiceCard";
import { chooseClinic } from "./chooseClinic";
import { leaveChoice } from "./choosing";

interface SelectClinicProps {
	navigation: NavigationProp<RouteParams>;
}

/** Which of the operator's clinics a consultation is with, or whoever is free right now. */
export const SelectClinic = observer(function SelectClinic({
	navigation,
}: SelectClinicProps) {
	const stores = useStores();
	const { bookings, common } = stores;
	const onVideo = bookings.service === Service.VIDEO_CONSULTATION;
	const offer = useOffer(bookings.getEclinicList);
	const { answer } = offer;
	const [searchText, changeSearchText] = useState("");
	const { data = [], instant, symptom } = answer ?? {};
	const columns = answer?.columns || 1;
	const clinics = data.filter(({ name }) => contains(name, searchText));
	const instantMatches = !instant || contains(instant.name, searchText);

	// A consultation right now is asked for by the pages above this one, which it outlives.
	useEffect(() => {
		const own = bookings.current;
		return () => {
			own.instuntconsultation_prd_id = null;
		};
	}, [bookings]);

	function navigateBack() {
		if (!common.isFromDyamicLink && bookings.isForConsult) {
			bookings.setKind(Service.MULTI_LAB);
			bookings.setConsultDoctor(false);
			bookings.setConsultPatient({});
		}
		leaveChoice(navigation, common);
	}
	useBackPress(navigateBack);
	// Whoever comes back from the guide through symptoms chooses anew.
	useFocusEffect(
		useCallback(() => {
			bookings.setSymptomStore({});
		}, [bookings]),
	);

	function onClinicSelect(clinic: Clinic | SymptomCard) {
		// The first of two quick taps decides.
		if (!navigation.isFocused()) return;
		changeSearchText("");
		chooseClinic(stores, navigation, clinic);
	}

	return (
		<SafeAreaView edges={edges} style={styles.page}>
			<HeaderTitle
				backButtonTitleColor={theme.colors.titleBlue}
				title={getString(onVideo ? "eclinic" : "doctor_home")}
				stepIndex={bookings.getStepIndex}
				onBackPress={navigateBack}
				placeholderText={getString("search_sep_sym")}
				searchText={searchText}
				onChangeText={changeSearchText}
				predictiveSearch={onVideo}
				navigateToNewScreen={
					onVideo ? () => navigation.navigate("PredictiveSearch") : undefined
				}
			/>
			<Offered offer={offer}>
				{() => (
					<FlatList
						// The number of columns cannot change while a list lives.
						key={columns}
						data={clinics}
						numColumns={columns}
						columnWrapperStyle={columns > 1 && styles.columns}
						keyExtractor={({ id }) => id}
						keyboardShouldPersistTaps="handled"
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.list}
						ListHeaderComponent={
							<>
								{symptom?.is_symptom && (
									<Symptoms card={symptom} onPress={onClinicSelect} />
								)}
								{instant && instantMatches && (
									<ClinicCard clinic={instant} arrow onPress={onClinicSelect} />
								)}
							</>
						}
						renderItem={({ item }) => (
							<ClinicCard
								clinic={item}
								compact={columns === 2}
								arrow={columns !== 2 && !item.is_consult_now}
								onPress={onClinicSelect}
							/>
						)}
						ListEmptyComponent={
							instant && instantMatches ? null : (
								<EmptyList msg={getString("no_result")} />
							)
						}
					/>
				)}
			</Offered>
		</SafeAreaView>
	);
});

interface ClinicCardProps {
	clinic: Clinic;
	compact?: boolean;
	arrow: boolean;
	onPress: (clinic: Clinic) => void;
}

const ClinicCard = ({ clinic, compact, arrow, onPress }: ClinicCardProps) => (
	<ChoiceCard
		img={clinic.img}
		title={clinic.name}
		compact={compact}
		arrow={arrow}
		highlighted={clinic.is_consult_now}
		onPress={() => onPress(clinic)}
	>
		{!compact && clinic.des ? (
			<FoldedText style={styles.description}>{clinic.des}</FoldedText>
		) : null}
	</ChoiceCard>
);

interface SymptomsProps {
	card: SymptomCard;
	onPress: (card: SymptomCard) => void;
}

const Symptoms = ({ card, onPress }: SymptomsProps) => (
	<View style={styles.symptoms}>
		<CText accessibilityRole="header" style={styles.symptomTitle}>
			{card.ttl}
		</CText>
		<CText style={styles.description}>{card.desc}</CText>
		<CommonButton
			title={
				getString("find_doctors_by_symptoms") || "Find Doctors By Symptoms"
			}
			onPress={() => onPress(card)}
			containerStyle={styles.symptomButton}
		/>
	</View>
);

/** On Android the header keeps clear of the status bar by itself. */
const edges: Edge[] =
	Platform.OS === "android" ? ["left", "right"] : ["top", "left", "right"];

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: colors.white },
	list: { paddingHorizontal: 15, paddingTop: 14, paddingBottom: 40 },
	columns: { justifyContent: "space-between" },
	description: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
	},
	symptoms: {
		marginBottom: 12,
		padding: 16,
		borderRadius: 16,
		backgroundColor: colors.bannerColor,
	},
	symptomTitle: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	symptomButton: { marginTop: 12, marginBottom: 0 },
});
