const districts = [
	{ en: "Al Olaya", ar: "العليا", lat: 24.69, lng: 46.685, zip: "12214" },
	{ en: "Al Malqa", ar: "الملقا", lat: 24.81, lng: 46.61, zip: "13521" },
	{ en: "An Narjis", ar: "النرجس", lat: 24.84, lng: 46.68, zip: "13327" },
	{ en: "Al Aziziyah", ar: "العزيزية", lat: 24.58, lng: 46.77, zip: "14515" },
];

function nearest(lat: number, lng: number) {
	const away = (place: (typeof districts)[number]) =>
		(place.lat - lat) ** 2 + (place.lng - lng) ** 2;
	return districts.reduce((best, place) =>
		away(place) < away(best) ? place : best,
	);
}

function mapbox(lng: number, lat: number) {
	const place = nearest(lat, lng);
	return {
		features: [
			{
				place_name: `${place.en}, Riyadh ${place.zip}, Saudi Arabia`,
				context: [
					{ id: "locality.1", text: place.en },
					{ id: "postcode.1", text: place.zip },
					{ id: "place.1", text: "Riyadh" },
					{ id: "region.1", text: "Riyadh Province" },
					{ id: "country.1", text: "Saudi Arabia" },
				],
			},
		],
	};
}

function google(address: string) {
	const [lat, lng] = address.split(",").map(Number);
	const named = districts.find(
		({ en, ar }) => address.includes(en) || address.includes(ar),
	);
	const place =
		Number.isFinite(lat) && Number.isFinite(lng) ? nearest(lat, lng) : named;
	if (!place) return { status: "ZERO_RESULTS", results: [] };
	const component = (
		types: string[],
		long_name: string,
		short_name = long_name,
	) => ({
		types,
		long_name,
		short_name,
	});
	return {
		status: "OK",
		results: [
			{
				formatted_address: `${place.en}, Riyadh ${place.zip}, Saudi Arabia`,
				address_components: [
					component(["locality", "political"], "Riyadh"),
					component(["administrative_area_level_2", "political"], "Riyadh"),
					component(
						["administrative_area_level_1", "political"],
						"Riyadh Province",
					),
					component(["postal_code"], place.zip),
					component(["country", "political"], "Saudi Arabia", "SA"),
				],
				geometry: {
					location: { lat: lat || place.lat, lng: lng || place.lng },
				},
			},
		],
	};
}

/** The geocoding services, which answer in a form of their own. */
export function geocode(path: string, query: URLSearchParams): unknown {
	const coordinates = path.match(/mapbox\.places\/([-\d.]+),([-\d.]+)\.json$/);
	if (coordinates)
		return mapbox(Number(coordinates[1]), Number(coordinates[2]));
	return google(query.get("address") ?? "");
}
