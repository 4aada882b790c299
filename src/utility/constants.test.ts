import { expect, test } from "vitest";
import { EndPoint, setTableSource, TabMenu, TalvoConfig } from "./constants";

test("the tables are empty until the configuration is there, then keep its first form", () => {
	expect(EndPoint.login).toBeUndefined();
	setTableSource({
		patientHub: "https://p",
		userHub: "https://u",
		pharmacyTab: true,
		// What a document keeps of an emptied field.
		tabMenu: null as never,
	});
	expect(EndPoint.login).toBe("https://p/v5/user/signin");
	expect(EndPoint.profile).toBe("https://p/v6/user/profile");
	expect(EndPoint.getPharmacy).toBe("https://u");
	expect(EndPoint.checkuser).toBe("/app/check-user");
	expect(EndPoint.webviewEnabled).toBe(false);
	expect(TalvoConfig.PHARMACY_TAB).toBe(true);
	expect(TabMenu.home).toBeUndefined();

	setTableSource({ patientHub: "https://other" });
	expect(EndPoint.login).toBe("https://p/v5/user/signin");
});
