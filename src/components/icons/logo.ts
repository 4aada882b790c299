import type { IconTable } from "./entry";

/** The product's mark: a heart that carries the first letter of its name. */
export const logo: IconTable = {
	talvoIcon: {
		viewBox: "0 0 64 62",
		svg: `<defs><linearGradient id="mark" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4FE765"/><stop offset="1" stop-color="#26A9E0"/></linearGradient></defs>
<path fill="url(#mark)" d="M32 59C11 44 4 31 4 20 4 10 11.5 3 20 3c5.5 0 9.5 2.5 12 7 2.5-4.5 6.5-7 12-7 8.5 0 16 7 16 17 0 11-7 24-28 39z"/>
<path fill="#fff" d="M20.5 19h23a3.5 3.5 0 0 1 0 7h-8v15a3.5 3.5 0 0 1-7 0V26h-8a3.5 3.5 0 0 1 0-7z"/>`,
	},
};
