const { execFileSync } = require("node:child_process");
const { getDefaultConfig } = require("expo/metro-config");

// Whatever is bundled knows the types of the answers as they are now. The machine's
// own Node, which has started this, may be too old for the script.
const { bin } = require("node/package.json");
execFileSync(require.resolve(`node/${bin.node}`), [
	`${__dirname}/scripts/shapes.ts`,
]);

const config = getDefaultConfig(__dirname);

// A module runs when something in it is first used, not when the app starts:
// all screens are in the bundle, and only those that are opened cost time.
config.transformer.getTransformOptions = async () => ({
	transform: { experimentalImportSupport: false, inlineRequires: true },
});

config.resolver.assetExts.push("woff2");

module.exports = config;
