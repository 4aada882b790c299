/*
 * Binds the native CallService module, or null where the app has none.
 */
import { requireOptionalNativeModule } from "expo";

/** Android's alone: see modules/call-service. */
export const callService = requireOptionalNativeModule<{
	start(title: string, text: string): void;
	stop(): void;
}>("CallService");
