import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { CButton } from "../../components/CButton";
import { CRadioButton } from "../../components/CRadioButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import { isRTL, textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { restartApp } from "../../stores/restartApp";
import { theme } from "../../theme/theme";
import { Language } from "../../utility/enums";
import { getString } from "../../utility/language";
import { CountrySelectModal } from "./CountrySelectModal";

/** Nobody has chosen a language yet. */
const greetings = ["Welcome to Talvo", "مرحبا بك في تالفو"];
const languages = [
	{ label: "العربية", value: Language.Arabic },
	{ label: "English", value: Language.English },
];

/** The question in the app's language; one that is asked in English is repeated in Arabic. */
const Question = ({ topic, arabic }: { topic: string; arabic: string }) => (
	<>
		<View style={styles.question}>
			<CText style={styles.text}>{getString("plzselectur")}</CText>
			<CText style={[styles.text, styles.bold]}>{getString(topic)}</CText>
		</View>
		{!isRTL && <CText style={styles.arabic}>{arabic}</CText>}
	</>
);

/** The first launch: which country, which language. */
export const GettingStarted = observer(function GettingStarted({
	onStartUpConfirm,
}: {
	onStartUpConfirm: () => void;
}) {
	const { authentication, talvo } = useStores();
	const [langVal, setLangVal] = useState<string>(Language.Arabic);
	const [isModal, setIsModal] = useState(false);
	const [countryCode, setCountryCode] = useState("SA");
	const [selectedValues, setSelectedValues] = useState({
		name: "Saudi Arabia",
		flag: "🇸🇦",
	});

	function onCountrySave() {
		setIsModal(false);
		const country = authentication.masterData.country_list?.find(
			({ code }) => code === countryCode,
		);
		if (!country) return;
		setSelectedValues({ name: country.name, flag: country.flag });
		talvo.setCountry(country.code);
	}

	async function confirm() {
		await talvo.setLanguage(langVal);
		await talvo.onGettingStartedConfirm();
		if (langVal === Language.English) return restartApp();
		talvo.locationSetup(authentication.geocodeProvider).catch(() => undefined);
		onStartUpConfirm();
	}

	return (
		<Sheet
			visible={talvo.isGettingStarted}
			place="full"
			closesBy={[]}
			duration={300}
		>
			<SafeAreaView style={styles.page}>
				<View style={styles.greeting}>
					{greetings.map((greeting) => (
						<CText key={greeting} style={styles.welcome}>
							{greeting}
						</CText>
					))}
					<Image
						source={ImageAssets.getstarted_backgroundImg}
						resizeMode="contain"
						style={styles.picture}
					/>
				</View>
				<View style={styles.card}>
					<Question topic="contry" arabic="اختر بلدك" />
					<Pressable
						accessibilityRole="button"
						onPress={() => setIsModal(true)}
						style={styles.field}
					>
						<CText style={styles.flag}>{selectedValues.flag}</CText>
						<View style={styles.fill}>
							<CText style={[styles.text, styles.name]}>
								{selectedValues.name}
							</CText>
						</View>
						<IKON name="chevrondown" width={12} height={12} />
					</Pressable>
				</View>
				<View style={styles.card}>
					<Question topic="lnguage" arabic="الرجاء اختيار اللغة" />
					<View style={styles.languages}>
						{languages.map(({ label, value }) => (
							<Pressable
								key={value}
								accessible={false}
								onPress={() => setLangVal(value)}
								style={styles.language}
							>
								<CRadioButton
									style={styles.ring}
									isState={value === langVal}
									label={label}
									onPress={() => setLangVal(value)}
								/>
								<CText style={styles.text}>{label}</CText>
							</Pressable>
						))}
					</View>
				</View>
				<CButton
					title="Continue"
					buttonStyle={styles.button}
					onPress={confirm}
				/>
			</SafeAreaView>
			<CountrySelectModal
				isModal={isModal}
				country
				code={countryCode}
				countrySelect={({ code }) => setCountryCode(code)}
				onCountrySave={onCountrySave}
				disableModal={() => setIsModal(false)}
			/>
		</Sheet>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, paddingHorizontal: 20, paddingBottom: 20 },
	fill: { flex: 1 },
	greeting: { flex: 1, alignItems: "center", paddingTop: 24 },
	welcome: {
		fontSize: 22,
		lineHeight: 36,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	picture: { flex: 1, width: "100%", marginVertical: 16 },
	card: {
		marginBottom: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.purple,
	},
	question: { flexDirection: "row", gap: 5 },
	text: {
		fontSize: 15,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	bold: { fontFamily: theme.fontFamily.bold },
	arabic: {
		fontSize: 15,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "right",
	},
	field: {
		minHeight: 48,
		marginTop: 10,
		paddingHorizontal: 14,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.white,
	},
	flag: { fontSize: 22, lineHeight: 30 },
	name: { color: theme.colors.black },
	languages: { flexDirection: "row", marginTop: 8 },
	language: {
		flex: 1,
		minHeight: 44,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
	},
	ring: {
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1,
		borderColor: theme.colors.primary,
	},
	button: { borderRadius: 4 },
});
