/*
 * Shows the notification prompt, the first-launch screen and one component delivered by name in
 * three forms. The three come from one helper and get the same section data, so they differ only
 * in the name they ask for. For a failed one, renderError gives the error's message as text.
 */
import { type ReactNode, useState } from "react";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { withDynamicComponent } from "../../dc-components";
import { NotificationPermissionModal } from "../../screens/notifications/NotificationPermissionModal";
import { GettingStarted } from "../../screens/start/GettingStarted";
import { useStores } from "../../stores/context";

const section = {
	title: "First year · السنة الأولى",
	packages: [
		{ id: "1", name: "Two months · شهران", pck_age: "2" },
		{ id: "2", name: "Four months · أربعة أشهر", pck_age: "4" },
		{ id: "3", name: "Six months · ستة أشهر", pck_age: "6" },
	],
};

/**
 * The getters run require only when an entry is read, not when the list is built, so a module
 * behind an entry that nobody reads is not loaded from here.
 */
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
				return require("../../dc-components/kit");
			},
			get "../../../theme"() {
				return require("../../theme");
			},
		},
		renderError: ({ error }) => <CText>{error.message}</CText>,
	});

/**
 * Made once, at module level. A wrapper made during a render could be a new component type each
 * time, and React would then unmount the old one and lose its state.
 */
const Signed = delivered("SectionHList");
const Altered = delivered("SectionHList.altered");
const Unsigned = delivered("SectionHList.unsigned");

function Permission() {
	const [asking, setAsking] = useState(false);
	return (
		<>
			<CButton title="Ask for notifications" onPress={() => setAsking(true)} />
			<NotificationPermissionModal
				permissionGrant={asking}
				onClose={() => setAsking(false)}
			/>
		</>
	);
}

function FirstLaunch() {
	const { talvo } = useStores();
	return (
		<>
			<CButton
				title="Begin anew"
				onPress={() => {
					// This writes straight to the shared store, so the change outlives this
					// section.
					talvo.isFirstLaunch = true;
				}}
			/>
			<GettingStarted onStartUpConfirm={() => undefined} />
		</>
	);
}

export const shellSections: Record<string, () => ReactNode> = {
	"Permission to notify": () => <Permission />,
	"First launch": () => <FirstLaunch />,
	"Delivered and signed": () => <Signed item={section} />,
	"Delivered, but altered": () => <Altered item={section} />,
	"Delivered without a signature": () => <Unsigned item={section} />,
};
