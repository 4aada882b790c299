import { StyleSheet } from "react-native";

export const tiny = 5;
export const small = 10;
export const normal = 15;
export const regular = 20;
export const medium = 30;
export const normalBorderRadiusPx = 6;
export const mediumBorderRadiusPx = 8;

export const metrics = StyleSheet.create({
	topMargin: { marginTop: normal },
	smallHorizontalMargin: { marginHorizontal: small },
	bottomMargin: { marginBottom: normal },
	horizontalMargin: { marginHorizontal: normal },
	mediumBottomMargin: { marginBottom: medium },
	mediumHorizontalMargin: { marginHorizontal: medium },
	regularHorizontalMargin: { marginHorizontal: regular },
	tinyHorizontalPadding: { paddingHorizontal: tiny },
	regularHorizontalPadding: { paddingHorizontal: regular },
	smallHorizontalPadding: { paddingHorizontal: small },
	tinyVerticalMargin: { marginVertical: tiny },
	horizontalPadding: { paddingHorizontal: normal },
	smallVerticalMargin: { marginVertical: small },
	verticalPadding: { paddingVertical: normal },
	verticalMargin: { marginVertical: normal },
	mediumHorizontalPadding: { paddingHorizontal: medium },
	mediumVerticalMargin: { marginVertical: medium },
	tinyVerticalPadding: { paddingVertical: tiny },
	tinyHorizontalMargin: { marginHorizontal: tiny },
	smallVerticalPadding: { paddingVertical: small },
	normalVerticalPadding: { paddingVertical: normal },
	normalVerticalMargin: { marginVertical: normal },
	mediumVerticalPadding: { paddingVertical: medium },
	normalBorderRadius: { borderRadius: normalBorderRadiusPx },
	mediumBorderRadius: { borderRadius: mediumBorderRadiusPx },
});
