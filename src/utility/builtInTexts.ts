import { isRTL } from "../platform/direction";

/** Texts for when the server's table cannot be had. */
export const enUs: Record<string, string> = {
	sry: "Sorry!",
	smethngwrng: "Something went wrong at our end.",
	query: "For any further queries",
	plzcntct: "Please contact us on",
	tryagain: "Try again",
	retry: "Retry",
	noconnection: "No Connection",
	chckinternetconnection: "Please check your internet connection and try again",
	back_to_home: "Back to Home",
	oops: "OOOPS…!",
	pgdoesntexist:
		"Looks like the page you’re looking for doesn’t exist. Sorry about that.",
	plztryagain: "please try again",
};

export const arSa: Record<string, string> = {
	sry: "عذراً !",
	smethngwrng: "حدث خطأ ما .",
	query: "اذا كانت لديك أي استفسارات أخرى",
	plzcntct: "الرجاء التواصل بنا على",
	tryagain: "حاول مرة أخرى",
	AddCard: "إضافة بطاقة ائتمان / خصم",
	SavedCards: "البطاقات المحفوظة",
	Nocardsfound: "لم يتم العثور على بطاقات",
	CardNumber: "رقم البطاقة",
	NameOnCard: "الاسم على البطاقة",
	validity: "صلاحية",
	RemoveCard: "إزالة البطاقة",
	noconnection: "لا يوجد اتصال بشبكة الإنترنت",
	chckinternetconnection:
		"لا يوجد اتصال بالإنترنت. اتصل بالإنترنت وحاول مرة أخرى.",
	back_to_home: "العودة إلى الشاشة الرئيسية",
	oops: "عذراً",
	pgdoesntexist: "يبدو أن الصفحة التي تحاول البحث عنها ليست موجودة. نأسف لذلك!",
	plztryagain: "الرجاء المحاولة مرةً أخرى",
};

/** For pages that must read the same whether or not the server's texts were loaded. */
export const builtInText = (key: string): string =>
	(isRTL ? arSa : enUs)[key] ?? "";
