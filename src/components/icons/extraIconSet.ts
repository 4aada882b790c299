import type { IconTable } from "./entry";
import { logo } from "./logo";

export const ExtraIconSet: IconTable = {
	...logo,
	greenFilledTickIcon: {
		viewBox: "0 0 25 24",
		svg: '<path fill="#19BA8A" fill-rule="evenodd" d="M12.5 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22zm5.8 7.9-6.9 7.500a1 1 0 0 1-1.45.030l-3.35-3.300a1 1 0 1 1 1.4-1.430l2.62 2.58 6.2-6.740a1 1 0 0 1 1.48 1.360z"/>',
	},
};
