/** The part of the attribution library that the app uses; it ships untyped source. */
export class KochavaTracker {
	static instance: KochavaTracker;
	enableIosAtt(): void;
	setIosAttAuthorizationWaitTime(seconds: number): void;
	registerIosAppGuid(id: string): void;
	registerAndroidAppGuid(id: string): void;
	start(): void;
	sendEventWithDictionary(name: string, fields: object): void;
}
