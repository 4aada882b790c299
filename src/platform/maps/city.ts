/**
 * A small Riyadh for the browser: streets to find one's way by, and an address
 * for every point of them. The map draws it and the sandbox geocodes with it, so
 * what a person sees under the pin is what the address says.
 */
export type Name = [en: string, ar: string];

export interface Spot {
	latitude: number;
	longitude: number;
}

/** Metres from the middle of the city; the streets run along u and v. */
export interface Metres {
	/**
	 * Grows towards the east and, because of the lean, a little towards the north.
	 */
	u: number;
	/**
	 * Grows towards the north and a little towards the west.
	 */
	v: number;
}

/**
 * Stands at u 0 and v 0. The main roads are placed in metres from here, but districts and
 * landmarks in degrees, so another middle would shift the streets under them.
 */
const MIDDLE: Spot = { latitude: 24.7, longitude: 46.69 };
/**
 * Metres in one degree of latitude, and below in one of longitude. Both are fixed, as if the
 * ground were flat: good enough across the city, rougher for the towns far north or south of it.
 */
const NORTH = 110_800;
const EAST = 101_300;
/** The street grid leans to the west. */
export const LEAN = (18 * Math.PI) / 180;
const cos = Math.cos(LEAN);
const sin = Math.sin(LEAN);

/**
 * Takes the offset to the east and north in metres, then turns it by the lean. Latitude 24.757,
 * longitude 46.71 lies 2026 m east and 6316 m north of the middle, which gives u 3878 and v 5380.
 */
export function toMetres({ latitude, longitude }: Spot): Metres {
	const x = (longitude - MIDDLE.longitude) * EAST;
	const y = (latitude - MIDDLE.latitude) * NORTH;
	return { u: x * cos + y * sin, v: y * cos - x * sin };
}

/**
 * Undoes `toMetres`: the turn runs backwards, then metres become degrees. A change of sign or
 * factor in one of the two must be made in the other, or addresses and drawing part ways.
 */
export function toSpot({ u, v }: Metres): Spot {
	return {
		latitude: MIDDLE.latitude + (u * sin + v * cos) / NORTH,
		longitude: MIDDLE.longitude + (u * cos - v * sin) / EAST,
	};
}

/**
 * A district has no borders, just a point; an address takes the one whose point is nearest.
 */
export interface District {
	name: Name;
	at: Spot;
	zip: string;
}

const district = (
	en: string,
	ar: string,
	latitude: number,
	longitude: number,
	zip: string,
): District => ({ name: [en, ar], at: { latitude, longitude }, zip });

export const districts = [
	district("Al Olaya", "العليا", 24.692, 46.684, "12214"),
	district("As Sulimaniyah", "السليمانية", 24.703, 46.705, "12223"),
	district("Al Wurud", "الورود", 24.719, 46.673, "12251"),
	district("King Fahd", "الملك فهد", 24.739, 46.672, "12271"),
	district("Al Mursalat", "المرسلات", 24.745, 46.693, "12462"),
	district("Al Muruj", "المروج", 24.757, 46.658, "12283"),
	district("An Nuzhah", "النزهة", 24.757, 46.71, "12471"),
	district("At Taawun", "التعاون", 24.772, 46.694, "12477"),
	district("Al Ghadir", "الغدير", 24.774, 46.655, "13311"),
	district("Al Aqiq", "العقيق", 24.776, 46.627, "13515"),
	district("Hittin", "حطين", 24.763, 46.6, "13512"),
	district("Al Malqa", "الملقا", 24.81, 46.61, "13521"),
	district("As Sahafah", "الصحافة", 24.801, 46.641, "13321"),
	district("Al Yasmin", "الياسمين", 24.826, 46.645, "13326"),
	district("An Narjis", "النرجس", 24.845, 46.68, "13327"),
	district("Al Wadi", "الوادي", 24.792, 46.69, "13313"),
	district("An Nafal", "النفل", 24.784, 46.673, "13312"),
	district("Qurtubah", "قرطبة", 24.812, 46.75, "13248"),
	district("Ghirnatah", "غرناطة", 24.788, 46.745, "13241"),
	district("Al Hamra", "الحمراء", 24.773, 46.762, "13216"),
	district("Ar Rawdah", "الروضة", 24.735, 46.77, "13213"),
	district("Al Khaleej", "الخليج", 24.772, 46.803, "13223"),
	district("An Naseem", "النسيم", 24.722, 46.829, "14241"),
	district("Ar Rabwah", "الربوة", 24.692, 46.755, "12814"),
	district("Ar Rayyan", "الريان", 24.706, 46.777, "14211"),
	district("Al Malaz", "الملز", 24.665, 46.733, "12831"),
	district("Al Murabba", "المربع", 24.661, 46.707, "12631"),
	district("Ad Dirah", "الديرة", 24.632, 46.712, "12652"),
	district("Manfuhah", "منفوحة", 24.606, 46.724, "12676"),
	district("Al Aziziyah", "العزيزية", 24.583, 46.77, "14515"),
	district("Ash Shifa", "الشفا", 24.562, 46.7, "14711"),
	district("As Suwaidi", "السويدي", 24.593, 46.664, "12791"),
	district("Shubra", "شبرا", 24.572, 46.667, "12987"),
	district("Umm Al Hamam", "أم الحمام", 24.686, 46.652, "12321"),
	district("An Nakheel", "النخيل", 24.744, 46.621, "12381"),
	district("As Safarat", "السفارات", 24.681, 46.624, "12512"),
	district("Irqah", "عرقة", 24.69, 46.586, "12534"),
	district("Dhahrat Laban", "ظهرة لبن", 24.635, 46.565, "13782"),
	district("Tuwaiq", "طويق", 24.585, 46.548, "14921"),
	district("As Saadah", "السعادة", 24.678, 46.84, "14257"),
];

/**
 * Lists of roads must stay sorted by `at`, lowest first: `between` takes the first road above a
 * place, and a quarter spans two neighbours in the list.
 */
export interface Road {
	name: Name;
	/** Its place on the axis that it crosses. */
	at: number;
	/**
	 * Left undefined for an ordinary road, so sort or compare it with a fallback.
	 */
	highway?: boolean;
}

const road = (at: number, en: string, ar: string, highway?: boolean): Road => ({
	at,
	name: [en, ar],
	highway,
});

/** From west to east; they run along v. */
export const columns = [
	road(-14_200, "Western Ring Road", "الطريق الدائري الغربي", true),
	road(-12_100, "Prince Mishal Road", "طريق الأمير مشعل"),
	road(-10_000, "King Khalid Road", "طريق الملك خالد", true),
	road(-7900, "Imam Muhammad Road", "طريق الإمام محمد"),
	road(-5800, "Prince Turki Road", "طريق الأمير تركي"),
	road(-3700, "At Takhassusi Street", "شارع التخصصي"),
	road(-1500, "King Fahd Road", "طريق الملك فهد", true),
	road(-350, "Olaya Street", "شارع العليا"),
	road(1900, "King Abdulaziz Road", "طريق الملك عبدالعزيز"),
	road(4100, "Abu Bakr Road", "طريق أبي بكر الصديق"),
	road(6300, "Uthman Road", "طريق عثمان بن عفان"),
	road(8600, "Eastern Ring Road", "الطريق الدائري الشرقي", true),
	road(10_800, "Khalid Ibn Al Walid Road", "طريق خالد بن الوليد"),
	road(13_000, "Hassan Ibn Thabit Road", "طريق حسان بن ثابت"),
	road(15_200, "Al Janadriyah Road", "طريق الجنادرية"),
];

/** From south to north; they run along u. */
export const rows = [
	road(-17_300, "Al Hair Road", "طريق الحائر"),
	road(-15_000, "Najm Ad Din Road", "طريق نجم الدين الأيوبي"),
	road(-12_700, "Southern Ring Road", "الطريق الدائري الجنوبي", true),
	road(-10_400, "Al Iskan Road", "طريق الإسكان"),
	road(-8200, "Tariq Ibn Ziyad Street", "شارع طارق بن زياد"),
	road(-6000, "Al Washm Street", "شارع الوشم"),
	road(-3900, "Makkah Road", "طريق مكة المكرمة", true),
	road(-1800, "Tahlia Street", "شارع التحلية"),
	road(300, "Al Urubah Road", "طريق العروبة"),
	road(2500, "King Abdullah Road", "طريق الملك عبدالله"),
	road(4700, "Northern Ring Road", "الطريق الدائري الشمالي", true),
	road(6900, "Imam Saud Road", "طريق الإمام سعود"),
	road(9100, "Anas Ibn Malik Road", "طريق أنس بن مالك"),
	road(11_300, "Ath Thumamah Road", "طريق الثمامة"),
	road(13_500, "King Salman Road", "طريق الملك سلمان", true),
	road(15_800, "Al Khair Road", "طريق الخير"),
];

/**
 * The words for "Street" matter beyond the label: `quarterAt` replaces them to name a garden.
 */
const street = (en: string, ar: string): Name => [`${en} Street`, `شارع ${ar}`];

/**
 * There are 31 names, a prime number, so steps of five pass through all of them before one
 * returns. Adding or removing a name renames lanes all over the city.
 */
const streetNames: Name[] = [
	street("Al Ahsa", "الأحساء"),
	street("Wadi Hajr", "وادي هجر"),
	street("Al Yamamah", "اليمامة"),
	street("Sahl Ibn Sad", "سهل بن سعد"),
	street("An Nakhlah", "النخلة"),
	street("Jabal Tuwaiq", "جبل طويق"),
	street("Al Khuzama", "الخزامى"),
	street("Ibn Sina", "ابن سينا"),
	street("Al Qasim", "القصيم"),
	street("Ar Rayhan", "الريحان"),
	street("Wadi Ar Rummah", "وادي الرمة"),
	street("Al Farazdaq", "الفرزدق"),
	street("As Sidr", "السدر"),
	street("Ibn Battuta", "ابن بطوطة"),
	street("Al Ula", "العلا"),
	street("Al Yasamin", "الياسمينة"),
	street("Jazan", "جازان"),
	street("Al Mutanabbi", "المتنبي"),
	street("Al Ghaf", "الغاف"),
	street("Ibn Khaldun", "ابن خلدون"),
	street("Hail", "حائل"),
	street("Az Zaytun", "الزيتون"),
	street("Al Kindi", "الكندي"),
	street("Najran", "نجران"),
	street("Al Andalus", "الأندلس"),
	street("Umm Salamah", "أم سلمة"),
	street("Al Bayan", "البيان"),
	street("Tabuk", "تبوك"),
	street("Al Lulu", "اللؤلؤ"),
	street("Ibn Hayyan", "ابن حيان"),
	street("Al Arar", "العرعر"),
];

export interface Landmark {
	name: Name;
	at: Spot;
	/** Half its width and depth in metres, of a park or grounds. */
	size?: [number, number];
	/**
	 * Tells a park from other grounds. It follows from having a size unless given, which is why
	 * the campus passes false.
	 */
	green?: boolean;
}

const landmark = (
	en: string,
	ar: string,
	latitude: number,
	longitude: number,
	size?: [number, number],
	green = Boolean(size),
): Landmark => ({ name: [en, ar], at: { latitude, longitude }, size, green });

export const landmarks = [
	landmark(
		"King Salman Park",
		"حديقة الملك سلمان",
		24.7235,
		46.7265,
		[1250, 1500],
	),
	landmark(
		"King Abdullah Park",
		"حديقة الملك عبدالله",
		24.6655,
		46.7425,
		[330, 280],
	),
	landmark("Salam Park", "منتزه سلام", 24.6225, 46.7065, [280, 300]),
	landmark("Olaya Park", "حديقة العليا", 24.6985, 46.6895, [110, 90]),
	landmark(
		"University Campus",
		"المدينة الجامعية",
		24.7215,
		46.6225,
		[1500, 1300],
		false,
	),
	landmark("National Museum", "المتحف الوطني", 24.6475, 46.7105),
	landmark("Al Masmak Fort", "قصر المصمك", 24.6312, 46.7134),
	landmark("City Library", "مكتبة المدينة", 24.686, 46.6868),
	landmark("Olaya Towers", "أبراج العليا", 24.7113, 46.6745),
	landmark("Central Station", "المحطة المركزية", 24.6572, 46.745),
];

/** Towns around, for a look from far away. */
export const towns: { name: Name; at: Spot }[] = [
	["Riyadh", "الرياض", 24.7, 46.7],
	["Diriyah", "الدرعية", 24.75, 46.53],
	["Al Kharj", "الخرج", 24.15, 47.31],
	["Al Muzahimiyah", "المزاحمية", 24.47, 46.26],
	["Huraymila", "حريملاء", 25.13, 46.12],
	["Rumah", "رماح", 25.56, 47.16],
	["Al Majmaah", "المجمعة", 25.9, 45.35],
	["Shaqra", "شقراء", 25.24, 45.25],
	["Ad Dawadimi", "الدوادمي", 24.51, 44.39],
	["Buraydah", "بريدة", 26.33, 43.97],
	["Al Hufuf", "الهفوف", 25.38, 49.59],
	["Dammam", "الدمام", 26.42, 50.09],
	["Makkah", "مكة المكرمة", 21.42, 39.83],
	["Jeddah", "جدة", 21.54, 39.17],
	["Madinah", "المدينة المنورة", 24.47, 39.61],
].map(([en, ar, latitude, longitude]) => ({
	name: [en, ar] as Name,
	at: { latitude, longitude } as Spot,
}));

/** The valley west of the old town. */
export const wadi: Spot[] = [
	[24.86, 46.47],
	[24.79, 46.53],
	[24.735, 46.572],
	[24.69, 46.6],
	[24.645, 46.622],
	[24.61, 46.65],
	[24.585, 46.69],
	[24.55, 46.735],
	[24.49, 46.78],
].map(([latitude, longitude]) => ({ latitude, longitude }));

export interface Lane {
	name: Name;
	/** Runs along u or v, at this place on the other axis. */
	along: "u" | "v";
	/**
	 * A value of v for a lane along u, and a value of u for a lane along v.
	 */
	at: number;
	from: number;
	to: number;
	wide: boolean;
}

/** What lies between four main roads. */
export interface Quarter {
	u: [number, number];
	v: [number, number];
	lanes: Lane[];
	/** The cuts of the lanes; houses stand between them. */
	cuts: { u: number[]; v: number[] };
	park?: { name: Name; u: [number, number]; v: [number, number] };
}

/**
 * Keyed by the place of the quarter in the grid, at most 14 by 15 entries. Callers get the stored
 * object itself, so whoever changes a quarter changes it for the map and for addresses alike.
 */
const quarters = new Map<number, Quarter>();

/** Always the same numbers for the same seed. */
export function dice(seed: number): () => number {
	// The product may outgrow 32 bits; the shift and xor of the first throw bring it back into
	// them.
	let state = seed * 2_654_435_761;
	return () => {
		state = (Math.imul(state ^ (state >>> 15), 2_246_822_519) + 1) | 0;
		// The shift by zero makes the number unsigned, so the result is at least 0 and less than
		// 1. Picking a name by index relies on that.
		return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32;
	};
}

/** The quarter between main roads `i` and `i + 1`, `j` and `j + 1`. */
export function quarterAt(i: number, j: number): Quarter {
	// Unique as long as there are fewer than 100 rows: column 8 and row 10 give 810.
	const id = i * 100 + j;
	const known = quarters.get(id);
	if (known) return known;
	// All choices below draw from this one sequence, so their order is part of the map. One more
	// throw, or two swapped, changes every lane, name and park that follows.
	const throwDice = dice(id + 1);
	const u: [number, number] = [columns[i].at, columns[i + 1].at];
	const v: [number, number] = [rows[j].at, rows[j + 1].at];
	// Decides which way the long sides of the blocks run: along v when turned, otherwise along u.
	const turned = throwDice() < 0.5;
	// Splits a stretch into near equal parts and returns the places between them, without both
	// ends, where the main roads run. From 1900 to 4100 at a width of 235 there are 9 parts of
	// about 244 m, hence 8 cuts. Each is shifted by at most 8% of a part, so they stay in rising
	// order.
	const cut = ([from, to]: [number, number], width: number) => {
		const count = Math.round((to - from) / width);
		const step = (to - from) / count;
		return Array.from(
			{ length: count - 1 },
			(_, k) => from + step * (k + 1) + (throwDice() - 0.5) * step * 0.16,
		);
	};
	const cuts = {
		u: cut(u, turned ? 74 : 235),
		v: cut(v, turned ? 235 : 74),
	};
	const first = Math.floor(throwDice() * streetNames.length);
	// Lanes along u lie at the cuts of v, and the other way round. The longest stretch, 2300 m,
	// has 30 cuts at a width of 74, fewer than the 31 names, so lanes of one direction don't share
	// a name within a quarter. Of the lanes that lie about 235 m apart, every third is wide,
	// beginning with the second.
	const lanesOf = (along: "u" | "v", [from, to]: [number, number]) =>
		cuts[along === "u" ? "v" : "u"].map((at, k) => ({
			name: streetNames[
				(first + k * 5 + (along === "u" ? 0 : 13)) % streetNames.length
			],
			along,
			at,
			from,
			to,
			wide: (along === "u") === turned && k % 3 === 1,
		}));
	const quarter: Quarter = {
		u,
		v,
		cuts,
		lanes: [...lanesOf("u", u), ...lanesOf("v", v)],
	};
	if (throwDice() < 0.6) {
		// Picks two cuts around the middle, `span` parts from each other. With 29 cuts and a span
		// of 3 it takes numbers 13 and 16, about 220 m; with 8 cuts and a span of 1, numbers 3 and
		// 4, about 244 m. So a park is nearly square and ends at lanes.
		const middle = (places: number[], span: number) => {
			const start = Math.floor(places.length / 2 - span / 2);
			return [places[start], places[start + span]] as [number, number];
		};
		const name = streetNames[(first + 3) % streetNames.length];
		quarter.park = {
			name: [
				name[0].replace("Street", "Garden"),
				name[1].replace("شارع", "حديقة"),
			],
			u: middle(cuts.u, turned ? 3 : 1),
			v: middle(cuts.v, turned ? 1 : 3),
		};
	}
	quarters.set(id, quarter);
	return quarter;
}

/** Which main road lies next below; -1 outside the city. */
export function between(roads: Road[], place: number): number {
	// A place right on a road belongs to the quarter above it. Below the first road the index is
	// 0, beyond the last it is -1, and both become -1. For v 5380 the first row above is number
	// 11, so the answer is 10, and a road at the answer plus one exists.
	const above = roads.findIndex(({ at }) => at > place);
	return above > 0 ? above - 1 : -1;
}

const inside = (value: number, [from, to]: [number, number]) =>
	value > from && value < to;

/**
 * Compares squared distances in metres, since a degree of longitude is shorter here than one of
 * latitude. The list must not be empty, as `reduce` has no first value to start from; on a tie the
 * earlier one stays.
 */
function nearest<T extends { at: Spot }>(list: T[], spot: Spot): T {
	const away = ({ at }: T) =>
		((at.latitude - spot.latitude) * NORTH) ** 2 +
		((at.longitude - spot.longitude) * EAST) ** 2;
	return list.reduce((best, one) => (away(one) < away(best) ? one : best));
}

export interface Address {
	/** House and street, or the name of a place; nothing outside the city. */
	line?: Name;
	district?: District;
	town: Name;
}

/** What stands at a point. */
export function addressAt(spot: Spot): Address {
	const { u, v } = toMetres(spot);
	const [i, j] = [between(columns, u), between(rows, v)];
	if (i < 0 || j < 0) return { town: nearest(towns, spot).name };
	// The first town in the list has to be the city itself.
	const found = { district: nearest(districts, spot), town: towns[0].name };
	// Measured along the streets, as the grounds are drawn. A landmark without a size answers
	// within 18 m to each side; where two overlap, the earlier in the list wins.
	const grounds = landmarks.find(({ at, size }) => {
		const place = toMetres(at);
		return (
			Math.abs(place.u - u) < (size?.[0] ?? 18) &&
			Math.abs(place.v - v) < (size?.[1] ?? 18)
		);
	});
	if (grounds) return { line: grounds.name, ...found };
	const { lanes, park } = quarterAt(i, j);
	if (park && inside(u, park.u) && inside(v, park.v))
		return { line: park.name, ...found };

	const roadside = (roads: Road[], k: number, along: "u" | "v") =>
		[roads[k], roads[k + 1]].map(({ name, at }) => ({ name, at, along }));
	// Lanes end at the main roads, so the four around the quarter have to be added for points near
	// its rim.
	const streets = [
		...lanes,
		...roadside(columns, i, "v"),
		...roadside(rows, j, "u"),
	];
	// Distance to the endless line of a street. That is enough, because the point lies within the
	// quarter and its streets cross it from end to end.
	const aside = ({ along, at }: { along: "u" | "v"; at: number }) =>
		Math.abs((along === "u" ? v : u) - at);
	const next = streets.reduce((best, one) =>
		aside(one) < aside(best) ? one : best,
	);
	// How far along the street the point lies, and where it is across it.
	const [far, side] = next.along === "u" ? [u, v] : [v, u];
	// Numbers rise by two every 12 m, odd on the lower side of the street and even on the upper.
	// At 3878 along it, 21,878 / 12 gives 1823, so the house is 5647 or 5648. Adding 18,000 keeps
	// the count above zero, since the roads begin at -17,300.
	const house =
		2001 + 2 * Math.floor((far + 18_000) / 12) + (side > next.at ? 1 : 0);
	return {
		line: [`${house} ${next.name[0]}`, `${house} ${next.name[1]}`],
		...found,
	};
}
