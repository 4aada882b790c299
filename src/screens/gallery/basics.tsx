import type { ReactNode } from "react";
import { CButton } from "../../components/CButton";
import { isRTL } from "../../platform/direction";

const say = (ar: string, en: string) => (isRTL ? ar : en);

const Buttons = () => (
	<>
		<CButton title={say("متابعة", "Continue")} />
		<CButton secondary title={say("لاحقاً", "Later")} />
		<CButton disabled title={say("متابعة", "Continue")} />
		<CButton loading title={say("متابعة", "Continue")} />
	</>
);

/** Texts, headers, fields and lists. */
export const basicSections: Record<string, () => ReactNode> = {
	Buttons: () => <Buttons />,
};
