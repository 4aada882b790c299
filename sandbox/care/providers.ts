/** English, then Arabic. */
export type Words = [en: string, ar: string];

export interface Facility {
	eid: string;
	name: Words;
	city: Words;
	lat: number;
	lon: number;
	img: string;
	rating: number;
}

export type Kind = "doctor" | "physio" | "nurse" | "lab";

/** Someone who can be booked: a person, or a facility that sends one. */
export interface Provider {
	id: string;
	kind: Kind;
	name: Words;
	gender: "M" | "F" | "A";
	img: string;
	facility: Facility;
	dept: string;
	title: Words;
	years: number;
	fee: number;
	rating: number;
	reviews: number;
	languages: Words[];
	/** Minutes since midnight. */
	from: number;
	to: number;
	minutes: number;
	video: boolean;
	home: boolean;
	/** The first days without a free time. */
	busyDays: number;
}

const riyadh: Words = ["Riyadh", "الرياض"];

const facility = (
	eid: string,
	en: string,
	ar: string,
	lat: number,
	lon: number,
	rating: number,
): Facility => ({
	eid,
	name: [en, ar],
	city: riyadh,
	lat,
	lon,
	img: `facility-${eid}`,
	rating,
});

const hospitals = [
	facility(
		"301",
		"Lawzah Medical Centre",
		"مركز لوزة الطبي",
		24.742,
		46.657,
		4.6,
	),
	facility(
		"302",
		"Naseej Family Clinics",
		"عيادات نسيج للأسرة",
		24.733,
		46.77,
		4.4,
	),
	facility(
		"303",
		"Hawdaj Specialist Hospital",
		"مستشفى هودج التخصصي",
		24.694,
		46.69,
		4.7,
	),
];

const careCentres = [
	facility(
		"311",
		"Sakinah Home Care",
		"سكينة للرعاية المنزلية",
		24.761,
		46.672,
		4.8,
	),
	facility(
		"312",
		"Kanaf Home Care",
		"كنف للرعاية المنزلية",
		24.706,
		46.721,
		4.5,
	),
	facility(
		"313",
		"Rifq Home Care",
		"رفق للرعاية المنزلية",
		24.812,
		46.631,
		4.6,
	),
	facility(
		"314",
		"Amal Care at Home",
		"أمل للرعاية في المنزل",
		24.65,
		46.74,
		4.2,
	),
	facility(
		"315",
		"Basmah Home Care",
		"بسمة للرعاية المنزلية",
		24.78,
		46.8,
		4.3,
	),
];

const laboratories = [
	facility("321", "Miqyas Laboratories", "مختبرات مقياس", 24.72, 46.68, 4.7),
	facility(
		"322",
		"Daqeeq Medical Labs",
		"مختبرات دقيق الطبية",
		24.69,
		46.71,
		4.5,
	),
	facility(
		"323",
		"Bayan Diagnostic Centre",
		"مركز بيان التشخيصي",
		24.8,
		46.65,
		4.6,
	),
	facility("324", "Mishkat Labs", "مختبرات مشكاة", 24.66, 46.76, 4.1),
	facility("325", "Yaqeen Laboratories", "مختبرات يقين", 24.75, 46.82, 4.4),
];

export interface Speciality {
	dept_id: string;
	name: Words;
	desc: Words;
	img: string;
	video: boolean;
	homevisit: boolean;
}

export const specialities: Speciality[] = [
	[
		"11",
		"General medicine",
		"الطب العام",
		"Fever, cough and pain",
		"الحمى والسعال والآلام",
		"general",
		true,
		true,
	],
	[
		"12",
		"Family medicine",
		"طب الأسرة",
		"One doctor for the whole family",
		"طبيب واحد لكل أفراد الأسرة",
		"family",
		true,
		true,
	],
	[
		"13",
		"Paediatrics",
		"طب الأطفال",
		"Children's doctor",
		"طبيب الأطفال",
		"child",
		true,
		true,
	],
	[
		"14",
		"Dermatology",
		"الأمراض الجلدية",
		"Skin, hair and nails",
		"الجلد والشعر والأظافر",
		"skin",
		true,
		false,
	],
	[
		"15",
		"Women's health",
		"النساء والولادة",
		"Pregnancy and hormones",
		"الحمل والهرمونات",
		"woman",
		true,
		false,
	],
	[
		"16",
		"Mental health",
		"الصحة النفسية",
		"Anxiety, low mood and sleep",
		"القلق والمزاج والنوم",
		"mind",
		true,
		false,
	],
	[
		"17",
		"Heart",
		"أمراض القلب",
		"Blood pressure and heartbeat",
		"ضغط الدم ونبض القلب",
		"heart",
		true,
		false,
	],
	[
		"18",
		"Bones and joints",
		"العظام والمفاصل",
		"Back, knees and injuries",
		"الظهر والركبة والإصابات",
		"bone",
		true,
		false,
	],
	[
		"19",
		"Ear, nose and throat",
		"الأنف والأذن والحنجرة",
		"Sinuses, hearing and tonsils",
		"الجيوب الأنفية والسمع واللوزتان",
		"ear",
		true,
		false,
	],
	[
		"20",
		"Diabetes and hormones",
		"السكري والغدد",
		"Sugar, thyroid and weight",
		"السكر والغدة الدرقية والوزن",
		"sugar",
		true,
		false,
	],
].map(([dept_id, en, ar, descEn, descAr, img, video, homevisit]) => ({
	dept_id: String(dept_id),
	name: [en, ar] as Words,
	desc: [descEn, descAr] as Words,
	img: `dept-${img}`,
	video: Boolean(video),
	homevisit: Boolean(homevisit),
}));

type Row = [
	en: string,
	ar: string,
	gender: "M" | "F",
	dept: string,
	fee: number,
];

const doctors: Row[] = [
	["Layla Al-Qahtani", "ليلى القحطاني", "F", "11", 120],
	["Omar Al-Shehri", "عمر الشهري", "M", "11", 99],
	["Huda Al-Zahrani", "هدى الزهراني", "F", "13", 180],
	["Khalid Al-Mutairi", "خالد المطيري", "M", "12", 150],
	["Reem Al-Dossari", "ريم الدوسري", "F", "14", 210],
	["Yousef Al-Ghamdi", "يوسف الغامدي", "M", "13", 175],
	["Nouf Al-Subaie", "نوف السبيعي", "F", "15", 230],
	["Abdullah Al-Anazi", "عبدالله العنزي", "M", "17", 290],
	["Maha Al-Harthi", "مها الحارثي", "F", "12", 140],
	["Sultan Al-Rashidi", "سلطان الرشيدي", "M", "18", 240],
	["Amal Al-Juhani", "أمل الجهني", "F", "16", 260],
	["Ibrahim Al-Malki", "إبراهيم المالكي", "M", "11", 110],
	["Dana Al-Tamimi", "دانة التميمي", "F", "20", 220],
	["Majed Al-Balawi", "ماجد البلوي", "M", "19", 200],
	["Sahar Mansour", "سحر منصور", "F", "13", 165],
	["Tariq Haddad", "طارق حداد", "M", "14", 195],
	["Wafa Al-Amri", "وفاء العمري", "F", "11", 0],
	["Hassan Idris", "حسن إدريس", "M", "16", 250],
	["Bushra Al-Yami", "بشرى اليامي", "F", "17", 310],
	["Nasser Al-Khaldi", "ناصر الخالدي", "M", "12", 135],
	["Ghada Suleiman", "غادة سليمان", "F", "19", 205],
	["Faris Al-Saadi", "فارس السعدي", "M", "20", 215],
	["Samia Al-Farsi", "سامية الفارسي", "F", "18", 235],
	["Ziyad Al-Omari", "زياد العمري", "M", "15", 225],
];

const therapists: Row[] = [
	["Mona Al-Shammari", "منى الشمري", "F", "18", 260],
	["Rakan Al-Otaibi", "راكان العتيبي", "M", "18", 240],
	["Lama Al-Enezi", "لمى العنزي", "F", "18", 280],
	["Saad Al-Dawsari", "سعد الدوسري", "M", "18", 250],
	["Hind Al-Rugaib", "هند الرقيب", "F", "18", 300],
	["Badr Al-Nasser", "بدر الناصر", "M", "18", 230],
];

const ROUND_THE_CLOCK = { from: 0, to: 1440 };
const hours = (index: number) =>
	index % 3 === 0
		? ROUND_THE_CLOCK
		: { from: 480 + (index % 4) * 60, to: 1380 };

const languages: Words[] = [
	["Arabic", "العربية"],
	["English", "الإنجليزية"],
	["Urdu", "الأردية"],
	["French", "الفرنسية"],
];

function person(
	kind: "doctor" | "physio",
	[en, ar, gender, dept, fee]: Row,
	index: number,
): Provider {
	const speciality = specialities.find(({ dept_id }) => dept_id === dept);
	const doctor = kind === "doctor";
	const senior = index % 3 === 0;
	const name = speciality?.name ?? ["", ""];
	return {
		id: String((doctor ? 2101 : 2201) + index),
		kind,
		name: doctor ? [`Dr. ${en}`, `د. ${ar}`] : [en, ar],
		gender,
		img: `${gender === "F" ? "woman" : "man"}-${index}`,
		facility: hospitals[index % hospitals.length],
		dept,
		title: doctor
			? [
					`${senior ? "Consultant" : "Specialist"}, ${name[0]}`,
					`${senior ? "استشاري" : "أخصائي"}${gender === "F" ? "ة" : ""}، ${name[1]}`,
				]
			: [
					"Physiotherapist",
					gender === "F" ? "أخصائية علاج طبيعي" : "أخصائي علاج طبيعي",
				],
		years: 4 + ((index * 5) % 22),
		fee,
		// One has just begun, and nobody has rated them yet.
		rating: index === 16 ? 0 : 4 + ((index * 3) % 10) / 10,
		reviews: index === 16 ? 0 : 12 + ((index * 37) % 240),
		languages: languages.slice(0, 2 + (index % 3)),
		...hours(index),
		minutes: doctor ? 30 : 60,
		video: doctor,
		home: !doctor || (speciality?.homevisit ?? false),
		// One is always asked for and booked out for the next days, another for a month.
		busyDays: index === 4 ? 3 : index === 22 ? 30 : 0,
	};
}

const team =
	(kind: "nurse" | "lab", title: Words) =>
	(place: Facility, index: number): Provider => ({
		id: `${kind === "nurse" ? 23 : 24}${place.eid.slice(1)}`,
		kind,
		name: place.name,
		gender: "A",
		img: place.img,
		facility: place,
		dept: "",
		title,
		years: 0,
		fee: 75 + index * 15,
		rating: place.rating,
		reviews: 40 + index * 31,
		languages: languages.slice(0, 2),
		...hours(index),
		minutes: 60,
		video: false,
		home: true,
		busyDays: 0,
	});

export const providers: Provider[] = [
	...doctors.map((row, index) => person("doctor", row, index)),
	...therapists.map((row, index) => person("physio", row, index)),
	...careCentres.map(team("nurse", ["Home nursing", "تمريض منزلي"])),
	...laboratories.map(team("lab", ["Home lab tests", "تحاليل منزلية"])),
];

/** What a provider is for a service: the teams that nurse at home also come for radiology. */
export const titleOf = ({ kind, title }: Provider, prd_id: unknown): Words =>
	kind === "nurse" && prd_id === "ST031"
		? ["Radiology at home", "أشعة منزلية"]
		: title;

/** As many more as a test of long lists wants. */
export const copies = (count: number): Provider[] =>
	Array.from({ length: count }, (_, index) => {
		const original = providers[index % doctors.length];
		return {
			...original,
			id: String(50_000 + index),
			name: original.name.map((name) => `${name} ${index + 1}`) as Words,
			busyDays: 0,
		};
	});
