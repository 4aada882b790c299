import type { ConfigPlugin } from "expo/config-plugins";
import { withAlternateAppIconsGenerator } from "expo-alternate-app-icons/plugin/build/ios/withAlternateAppIconsGenerator";
import { withXcodeProjectUpdate } from "expo-alternate-app-icons/plugin/build/ios/withXcodeProjectUpdate";

/**
 * The icons that an iPhone can change to, by name. The library's own plugin
 * would give them to Android too, which does not use them.
 */
const withIcons: ConfigPlugin<Record<string, string>> = (config, icons) =>
	withXcodeProjectUpdate(
		withAlternateAppIconsGenerator(
			config,
			Object.entries(icons).map(([name, ios]) => ({
				name,
				ios,
				android: undefined,
			})),
		),
		Object.keys(icons),
	);

export default withIcons;
