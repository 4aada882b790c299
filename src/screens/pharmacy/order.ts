import type { LocationRecord } from "../../services/geocoding";
import type { OrderRequest, PrescribedDrug } from "../../services/pharmacy";
import { costOf } from "../../utility/amounts";

type Counted = PrescribedDrug & { count: number };

export const priceOf = ({ count, price }: Counted) => costOf(price, count);

export const orderLines = (drugs: Counted[]): OrderRequest["products"] =>
	drugs
		.filter(({ count }) => count > 0)
		.map(({ register_number, count }) => ({
			register_number,
			quantity: count,
		}));

const text = (value: unknown) => (value ? String(value) : undefined);

/** Where an order is brought to; nothing for a place without coordinates. */
export function deliveryAddress(
	place: LocationRecord,
): OrderRequest["address"] | undefined {
	const [longitude, latitude] = [place.geoLng, place.geoLat].map(Number);
	if (!longitude || !latitude) return undefined;
	return {
		coordinates: [longitude, latitude],
		address_line: place.currLocationDetails,
		country: text(place.country) ?? place.country_name,
		city: place.city ?? text(place.place),
	};
}
