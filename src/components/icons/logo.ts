import type { IconTable } from "./entry";

/**
 * The product's mark: a heart whose two halves leave room for the first letter of its name.
 * The letter is open, so the mark stands on any ground.
 */
export const markShape =
	"M28.300 54.300c0 2.300-2 3.300-3.800 1.900C16 49.600 4 37.500 4 21.800 4 11.500 11.300 4 20.300 4c4.900 0 9.100 2.200 11.700 6 2.600-3.800 6.800-6 11.700-6C52.700 4 60 11.500 60 21.800c0 15.700-12 27.800-20.500 34.400-1.800 1.400-3.800.4-3.800-1.900V32.700c0-2 1.200-3.200 3.200-3.200H46.500a3.700 3.700 0 0 0 0-7.400h-29a3.700 3.700 0 0 0 0 7.400h7.600c2 0 3.200 1.200 3.200 3.200z";

export const logo: IconTable = {
	talvoIcon: {
		viewBox: "0 0 64 62",
		svg: `<g fill="url(#mark)"><defs><linearGradient id="mark" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4FE765"/><stop offset="0.55" stop-color="#22B9C4"/><stop offset="1" stop-color="#1E96DD"/></linearGradient></defs><path d="${markShape}"/></g>`,
	},
};
