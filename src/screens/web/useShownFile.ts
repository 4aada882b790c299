import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useState } from "react";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { links } from "../../platform/links";
import { shareFile } from "../../platform/share/file";
import { shownType } from "../../utility/fileTypes";

/** The page slides in undisturbed, while the file already loads. */
const COVERED = 2000;

/** A file that the app can show by itself; any other is handed to the system, and its viewer closes. */
export function useShownFile(
	navigation: StackNavigationProp<RouteParams>,
	url = "",
	type = shownType(url),
) {
	const [covered, setCovered] = useState(true);
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);

	// biome-ignore lint/correctness/useExhaustiveDependencies: a viewer shows one file for as long as it lives
	useEffect(() => {
		if (!type) {
			leave();
			if (url) links.open(url);
			return;
		}
		const timer = setTimeout(() => setCovered(false), COVERED);
		return () => clearTimeout(timer);
	}, []);

	const extension = type === "application/pdf" ? "pdf" : type.slice(6);
	return {
		type,
		covered,
		leave,
		share: () =>
			shareFile({
				uri: url,
				type,
				name: `Report_${Math.floor(Date.now() / 1000)}.${extension}`,
			}).catch(() => undefined),
	};
}
