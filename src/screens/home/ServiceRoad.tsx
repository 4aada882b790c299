import { useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { navigate } from "../../navigation/service";
import { useStores } from "../../stores/context";
import { createHomeState } from "./homeState";
import type { Choice } from "./productRouter";
import { ServiceQuestions } from "./ServiceQuestions";
import { serviceTaps } from "./serviceTaps";

/** Opens a service over any page, as the home does. Each new record is a new choice. */
export function ServiceRoad({ choice }: { choice: Choice }) {
	const stores = useStores();
	const navigation = useNavigation();
	const [home] = useState(() => {
		const state = createHomeState(stores);
		const taps = serviceTaps(state, stores, {
			isFocused: () => navigation.isFocused(),
			open: ({ to, params }) => navigate(to, params as never),
		});
		return Object.assign(state, taps);
	});
	useEffect(() => {
		home.serviceOnpress(choice.product, false, choice.hit);
	}, [home, choice]);
	return <ServiceQuestions home={home} />;
}
