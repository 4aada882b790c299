import { CommonActions, type NavigationProp } from "@react-navigation/native";
import { useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { LocationModal } from "../../components/LocationModal";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import type { ProductRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import {
	beginBooking,
	type Destination,
	logSelected,
	logService,
	productRoute,
} from "../home/productRouter";
import { ChoiceCard } from "../search/ChoiceCard";
import { VaccineServiceModal } from "../vaccination/VaccineServiceModal";

interface VaccinationListProps {
	navigation: NavigationProp<RouteParams>;
	route: {
		params?: {
			subProducts?: ProductRecord[];
			/** Vaccines of the group ask for the place after everything else. */
			noMap?: boolean;
		};
	};
}

/** The services of a group. */
export function VaccinationList({
	navigation,
	route: { params: { subProducts, noMap = false } = {} },
}: VaccinationListProps) {
	const stores = useStores();
	/** A vaccine is asked about here: for how many, and then where. */
	const [vaccine, setVaccine] = useState<ProductRecord>();
	const [asking, setAsking] = useState<"persons" | "place">();
	const later = useLater();
	const opening = useRef(false);

	const open = ({ to, params }: Destination) =>
		navigation.dispatch(CommonActions.navigate(to, params));

	const stop = () => setAsking(undefined);

	async function enableMap(product: ProductRecord) {
		// The first of two quick taps decides.
		if (opening.current || !navigation.isFocused()) return;
		opening.current = true;
		const { prd_id, name, stid, utid } = product;
		beginBooking(stores, {
			productId: prd_id,
			name,
			stid,
			utid,
			serviceUsed: product,
		});
		logSelected(product);
		logService(stores, product);
		const route = await productRoute(stores, { product, inGroup: true });
		opening.current = false;
		if (route === "vaccine") {
			setVaccine(product);
			setAsking("persons");
		} else if (route) open(route);
	}

	async function onLocationConfirm() {
		stop();
		if (!vaccine) return;
		const choice = { product: vaccine, vaccineChosen: true };
		const route = await productRoute(stores, choice);
		if (route && route !== "vaccine") open(route);
	}

	return (
		<PageView
			pageTitle={getString("vccns") || "Vaccinations"}
			enableCross
			bgWhiteColor
		>
			{subProducts?.length === 0 && <EmptyList msg={getString("no_result")} />}
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
			>
				{subProducts?.map((product) => (
					<ChoiceCard
						key={product.prd_id}
						img={product.img}
						title={product.name}
						onPress={() => enableMap(product)}
					>
						{product.prd_desc ? (
							<CText style={styles.text}>{product.prd_desc as string}</CText>
						) : null}
					</ChoiceCard>
				))}
			</ScrollView>
			{asking === "persons" && (
				<VaccineServiceModal
					isVisible
					noMap={noMap}
					onClose={stop}
					nextScreen={(to) => {
						stop();
						open({ to });
					}}
					onShowMap={() => {
						stop();
						later(800, () => setAsking("place"));
					}}
				/>
			)}
			<LocationModal
				isLocation={asking === "place"}
				onBackClick={stop}
				onLocationConfirm={onLocationConfirm}
			/>
		</PageView>
	);
}

const styles = StyleSheet.create({
	list: { paddingHorizontal: 15, paddingTop: 14, paddingBottom: 40 },
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
	},
});
