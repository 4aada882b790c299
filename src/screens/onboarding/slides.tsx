import { ImageAssets } from "../../assets/images";
import circle from "../../assets/images/onboarding/Onboard1-1.png";
import health from "../../assets/images/onboarding/Onboard1-2.png";
import insured from "../../assets/images/onboarding/Onboard1-3.png";
import cash from "../../assets/images/onboarding/Onboard1-4.png";
import card from "../../assets/images/onboarding/Onboard1-5.png";
import doctorRow from "../../assets/images/onboarding/Onboard2-1.png";
import clinicRow from "../../assets/images/onboarding/Onboard2-2.png";
import city from "../../assets/images/onboarding/Onboard2-3.png";
import results from "../../assets/images/onboarding/Onboard3-1.png";
import chart from "../../assets/images/onboarding/Onboard3-2.png";
import day from "../../assets/images/onboarding/Onboard3-3.png";
import tubes from "../../assets/images/onboarding/Onboard3-4.png";
import { type Layer, SlidePicture } from "./SlidePicture";

const account: Layer[] = [
	{
		source: circle,
		width: 190,
		height: 190,
		motions: [
			["translateX", 50, 140, 1000],
			["translateY", 0, -50, 1000],
		],
	},
	{ source: ImageAssets.Onboarding1, width: 300, height: 400 },
	{
		source: health,
		width: 80,
		height: 50,
		place: { top: 20, start: -20 },
		motions: [["opacity", 0, 1, 2000]],
	},
	{
		source: insured,
		width: 150,
		height: 90,
		place: { top: 60, start: -20 },
		motions: [["scale", 0.8, 1, 1000]],
	},
	{
		source: cash,
		width: 95,
		height: 60,
		place: { top: 190, start: -10 },
		motions: [["opacity", 0, 1, 2000]],
	},
	{
		source: card,
		width: 95,
		height: 60,
		place: { top: 240, end: 15 },
		motions: [["opacity", 0, 1, 2000]],
	},
];

const clinic: Layer[] = [
	{
		source: city,
		width: 317,
		height: 337,
		place: { top: -50, start: -70 },
		turn: "-5deg",
		motions: [["opacity", 0, 1, 2000]],
	},
	{ source: ImageAssets.Onboarding2, width: 170, height: 370 },
	{
		source: clinicRow,
		width: 225,
		height: 148,
		place: { bottom: 20, start: -30 },
		motions: [["translateY", 0, -95, 1000]],
	},
	{
		source: doctorRow,
		width: 256,
		height: 170,
		place: { bottom: 20, start: -45 },
		motions: [["translateY", 0, -10, 1000]],
	},
];

/** Its layers are placed from the lower edge of the phone. */
const PHONE = 390;
const appointment: Layer[] = [
	{ source: ImageAssets.Onboarding3, width: 190, height: PHONE },
	{
		source: day,
		width: 106,
		height: 99,
		place: { top: PHONE - 300, start: 0 },
		motions: [["translateX", -90, -50, 1000]],
	},
	{
		source: results,
		width: 235,
		height: 237,
		place: { top: PHONE, start: -90 },
		motions: [["translateY", -50, -200, 1000]],
	},
	{
		source: chart,
		width: 190,
		height: 122,
		place: { top: PHONE, end: -70 },
		motions: [["translateY", -400, -250, 1000]],
	},
	{
		source: tubes,
		width: 90,
		height: 92,
		place: { top: PHONE - 120, start: 0 },
		motions: [["translateX", 170, 140, 1000]],
	},
];

interface PictureProps {
	shouldAnimate: boolean;
}

export const AccountView = (props: PictureProps) => (
	<SlidePicture {...props} layers={account} main={1} />
);
export const ClinicView = (props: PictureProps) => (
	<SlidePicture {...props} layers={clinic} main={1} />
);
export const AppointmentView = (props: PictureProps) => (
	<SlidePicture {...props} layers={appointment} main={0} />
);

export const slides = [
	{
		id: "insurance",
		Picture: AccountView,
		text: {
			en: "Create your account, link your insurance or pay with cash",
			ar: "إنشاء حسابك، ربط خطة التأمين الخاصة بك أو الدفع بالنقد",
		},
		button: { en: "Next", ar: "التالي" },
	},
	{
		id: "clinic",
		Picture: ClinicView,
		text: {
			en: "Choose clinic of your choices and talk to your doctor",
			ar: "اختر مستشفى من خياراتك وتحدث مع طبيبك",
		},
		button: { en: "Next", ar: "التالي" },
	},
	{
		id: "appointment",
		Picture: AppointmentView,
		text: {
			en: "Track your appointment and results",
			ar: "تتبع حجزك ونتائج التحاليل",
		},
		button: { en: "Get started", ar: "ابدأ" },
	},
];
