import type { Handlers } from "../call.ts";
import { account } from "./account.ts";
import { appointments } from "./appointments.ts";
import { bloodDonation } from "./bloodDonation.ts";
import { bookings } from "./bookings.ts";
import { calls } from "./calls.ts";
import { cards } from "./cards.ts";
import { caregivers } from "./caregivers.ts";
import { catalogue } from "./catalogue.ts";
import { chat } from "./chat.ts";
import { chronicCare } from "./chronicCare.ts";
import { family } from "./family.ts";
import { familyDoctor } from "./familyDoctor.ts";
import { home } from "./home.ts";
import { instant } from "./instant.ts";
import { insurance } from "./insurance.ts";
import { kidsVaccination } from "./kidsVaccination.ts";
import { lab } from "./lab.ts";
import { medicalFile } from "./medicalFile.ts";
import { notifications } from "./notifications.ts";
import { pharmacies } from "./pharmacy.ts";
import { places } from "./places.ts";
import { prescribed } from "./prescribed.ts";
import { programs } from "./programs.ts";
import { referrals } from "./referrals.ts";
import { refill } from "./refill.ts";
import { results } from "./results.ts";
import { search } from "./search.ts";
import { series } from "./series.ts";
import { signIn } from "./signIn.ts";
import { start } from "./start.ts";
import { symptoms } from "./symptoms.ts";
import { vaccinations } from "./vaccinations.ts";
import { weightLoss } from "./weightLoss.ts";
import { wellness } from "./wellness.ts";

/** Every endpoint that the sandbox answers, one file for each feature. */
export const handlers: Handlers = {
	...start,
	...signIn,
	...family,
	...account,
	...medicalFile,
	...cards,
	...insurance,
	...catalogue,
	...search,
	...bookings,
	...lab,
	...caregivers,
	...series,
	...bloodDonation,
	...appointments,
	...home,
	...notifications,
	...calls,
	...chat,
	...instant,
	...places,
	...pharmacies,
	...refill,
	...prescribed,
	...referrals,
	...results,
	...vaccinations,
	...symptoms,
	...wellness,
	...weightLoss,
	...programs,
	...chronicCare,
	...kidsVaccination,
	...familyDoctor,
};
