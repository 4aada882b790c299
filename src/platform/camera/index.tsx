import { CameraView } from "expo-camera";
import { type Ref, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet } from "react-native";

export interface Capture {
	uri: string;
	width: number;
	height: number;
}

export interface ViewfinderHandle {
	/** Nothing while the camera is still getting ready. */
	takePicture(): Promise<Capture | undefined>;
}

/** What the camera sees. It takes pictures only, so the sound of a running call is left alone. */
export function Viewfinder({
	facing,
	ref,
}: {
	facing: "back" | "front";
	ref: Ref<ViewfinderHandle>;
}) {
	const camera = useRef<CameraView>(null);
	const [ready, setReady] = useState(false);
	useImperativeHandle(
		ref,
		() => ({
			takePicture: async () =>
				// At full quality each picture has several megabytes to send.
				ready ? camera.current?.takePictureAsync({ quality: 0.8 }) : undefined,
		}),
		[ready],
	);
	return (
		<CameraView
			ref={camera}
			mode="picture"
			facing={facing}
			flash="off"
			zoom={0}
			ratio="16:9"
			onCameraReady={() => setReady(true)}
			style={StyleSheet.absoluteFill}
		/>
	);
}
