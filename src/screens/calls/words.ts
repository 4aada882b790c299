import { isRTL } from "../../platform/direction";

/** What the signs of a call are called; the server's table has no words for them. */
export const words = isRTL
	? {
			camera: "الكاميرا",
			flip: "تبديل الكاميرا",
			microphone: "الميكروفون",
			loudspeaker: "مكبر الصوت",
			blur: "تمويه الخلفية",
			background: "صورة خلفية",
			smaller: "تصغير المكالمة وفتح المحادثة",
			larger: "تكبير المكالمة",
			swap: "تبديل الصورتين",
			buttons: "إظهار الأزرار أو إخفاؤها",
		}
	: {
			camera: "Camera",
			flip: "Switch camera",
			microphone: "Microphone",
			loudspeaker: "Speaker",
			blur: "Blur the background",
			background: "Background picture",
			smaller: "Make the call small and open the chat",
			larger: "Make the call large",
			swap: "Swap the pictures",
			buttons: "Show or hide the buttons",
		};
