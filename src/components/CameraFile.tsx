import { useEffect, useRef, useState } from "react";
import { Image, Keyboard, Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import {
	type Capture,
	Viewfinder,
	type ViewfinderHandle,
} from "../platform/camera";
import { isRTL } from "../platform/direction";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { BackSign } from "./BackSign";
import { CText } from "./CText";
import { Glyph } from "./Glyph";

export interface CameraFileProps {
	/** Receives the picture that was accepted. */
	cameraResponse: (capture: Capture) => void;
	/** Left without a picture. */
	backButton: () => void;
}

/** A camera inside the app: take a picture, look at it, keep it or take another. */
export function CameraFile({ cameraResponse, backButton }: CameraFileProps) {
	const { top, bottom } = useSafeAreaInsets();
	const camera = useRef<ViewfinderHandle>(null);
	const [facing, setFacing] = useState<"back" | "front">("back");
	const [capture, setCapture] = useState<Capture>();

	useEffect(() => Keyboard.dismiss(), []);

	async function takePicture() {
		setCapture(await camera.current?.takePicture().catch(() => undefined));
	}

	if (capture)
		return (
			<View style={styles.page}>
				<Image
					source={{ uri: capture.uri }}
					resizeMode="contain"
					style={StyleSheet.absoluteFill}
				/>
				<View style={[styles.answers, { paddingBottom: bottom }]}>
					<Pressable
						accessibilityRole="button"
						onPress={() => setCapture(undefined)}
						style={styles.answer}
					>
						<CText style={styles.answerText}>{getString("cancel")}</CText>
					</Pressable>
					<Pressable
						accessibilityRole="button"
						onPress={() => cameraResponse(capture)}
						style={styles.answer}
					>
						<CText style={styles.answerText}>{getString("done")}</CText>
					</Pressable>
				</View>
			</View>
		);
	return (
		<View style={styles.page}>
			<Viewfinder ref={camera} facing={facing} />
			<View style={[styles.top, { paddingTop: top + 10 }]}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("cancel")}
					onPress={backButton}
					style={styles.button}
				>
					<BackSign fill={theme.colors.white} />
				</Pressable>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={isRTL ? "تبديل الكاميرا" : "Switch camera"}
					onPress={() => setFacing(facing === "back" ? "front" : "back")}
					style={styles.button}
				>
					<Glyph name="ios-reverse-camera" size={40} color="white" />
				</Pressable>
			</View>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("take_photo")}
				onPress={takePicture}
				style={[styles.shutter, { bottom: bottom + 30 }]}
			>
				<Glyph name="camera-iris" size={50} color="white" />
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: "black" },
	top: {
		flexDirection: "row",
		justifyContent: "space-between",
		paddingHorizontal: 14,
	},
	button: {
		minWidth: 44,
		minHeight: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	shutter: { position: "absolute", alignSelf: "center", padding: 8 },
	answers: {
		position: "absolute",
		start: 0,
		end: 0,
		bottom: 0,
		minHeight: 100,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		backgroundColor: "rgba(0, 0, 0, 0.5)",
	},
	answer: { padding: 24 },
	answerText: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
	},
});
