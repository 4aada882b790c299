/** The signed-in person, as the marketing service keeps them. */
export interface MarketingUser {
	uid?: string;
	firstName?: string;
	lastName?: string;
	dob?: string;
	gender: string;
	attributes: Record<string, string | undefined>;
	pushToken: string;
}
