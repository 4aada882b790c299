import { testUndisturbed } from "./bookings.ts";

testUndisturbed([
	["Physiotherapy", [], ["Sports injuries", "Find a physiotherapist"]],
	["Radiology at home", ["Chest X-ray"], ["Select", "Confirm location"]],
	["Vitamin drips", ["Select Energy drip"], ["Continue"]],
	["Haemodialysis", [], [/^Haemodialysis session$/, "Continue"]],
]);
