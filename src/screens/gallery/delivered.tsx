import type { ReactNode } from "react";
import { CText } from "../../components/CText";
import { withDynamicComponent } from "../../dc-components";

const section = {
	title: "First year · السنة الأولى",
	packages: [
		{ id: "1", name: "Two months · شهران", pck_age: "2" },
		{ id: "2", name: "Four months · أربعة أشهر", pck_age: "4" },
		{ id: "3", name: "Six months · ستة أشهر", pck_age: "6" },
	],
};

const delivered = (componentName: string) =>
	withDynamicComponent({
		componentName,
		dependencyList: {
			get react() {
				return require("react");
			},
			get "react-native"() {
				return require("react-native");
			},
			get "../../../components"() {
				return require("../../components");
			},
			get "../../../theme"() {
				return require("../../theme");
			},
		},
		renderError: ({ error }) => <CText>{`Refused: ${error.message}`}</CText>,
	});

const Signed = delivered("SectionHList");
const Altered = delivered("SectionHList.altered");
const Unsigned = delivered("SectionHList.unsigned");

export const deliveredSections: Record<string, () => ReactNode> = {
	"Delivered and signed": () => <Signed item={section} />,
	"Delivered, but altered": () => <Altered item={section} />,
	"Delivered without a signature": () => <Unsigned item={section} />,
};
