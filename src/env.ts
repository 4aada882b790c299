/** What this build is. "production" is the only value that reports crashes and analytics. */
export const env = {
	_DEV_: __DEV__,
	env: process.env.EXPO_PUBLIC_ENV ?? (__DEV__ ? "uat" : "production"),
};

export const appName = { name: "Talvo", displayName: "Talvo" };
