import { record } from "../sandbox";

export const attribution = {
	start: (_ids: { android: string; ios: string }) =>
		record("attribution", { started: true }),
	track: (name: string, fields: Record<string, unknown>) =>
		record("attribution", { name, fields }),
};
