import { Drawing } from "../platform/svg";
import { theme } from "../theme/theme";

const line = (inside: string) =>
	`<g fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${inside}</g>`;

/** Small line drawings on a field of 24 by 24, in the colour they are given. */
const glyphs = {
	"chevron-down": line('<path d="m6 9 6 6 6-6"/>'),
	close: line('<path d="M5 5l14 14M19 5 5 19"/>'),
	"my-location": line(
		'<circle cx="12" cy="12" r="6.500"/><circle cx="12" cy="12" r="2" fill="currentColor"/><path d="M12 2v3.500M12 18.500V22M2 12h3.500M18.500 12H22"/>',
	),
	check: line('<path d="m5 12.500 5 5L19.500 7"/>'),
	refresh: line(
		'<path d="M20 12a8 8 0 1 1-2.340-5.660L20 8.700M20 4v4.700h-4.700"/>',
	),
	camera: line(
		'<path d="M4 8h3.500L9.300 5.500h5.400L16.500 8H20a1.500 1.500 0 0 1 1.500 1.500v8A1.500 1.500 0 0 1 20 19H4a1.500 1.500 0 0 1-1.500-1.500v-8A1.500 1.500 0 0 1 4 8z"/><circle cx="12" cy="13.200" r="3.300"/>',
	),
	microphone: line(
		'<rect x="9" y="3" width="6" height="11" rx="3"/><path d="M5.500 11.500a6.500 6.500 0 0 0 13 0M12 18v3M9 21h6"/>',
	),
	photo: line(
		'<rect x="3" y="4.500" width="18" height="15" rx="2"/><circle cx="8.500" cy="9.500" r="1.500"/><path d="m3.500 17 5-4.500 3.500 3 4-4.500 5 5"/>',
	),
	"folder-open-o": line(
		'<path d="M3 18.500V6a1 1 0 0 1 1-1h5l2 2.500h7a1 1 0 0 1 1 1V11M3 18.500 6 11h16l-3 7.500z"/>',
	),
	bluetooth: line('<path d="m7 7.500 10 9-5 4.500V3l5 4.500-10 9"/>'),
	"ios-reverse-camera": line(
		'<path d="M4 8h3.500L9.300 5.500h5.400L16.500 8H20a1.500 1.500 0 0 1 1.500 1.500v8A1.500 1.500 0 0 1 20 19H4a1.500 1.500 0 0 1-1.500-1.500v-8A1.500 1.500 0 0 1 4 8z"/><path d="M8.500 13.500a3.500 3.500 0 0 1 6.300-2.100M15.500 13a3.500 3.500 0 0 1-6.300 2.100M15 9.700v1.900h-1.900M9 16.800v-1.900h1.900" stroke-width="1.500"/>',
	),
	"camera-iris": line(
		'<circle cx="12" cy="12" r="9.500"/><path d="m14.500 7.700 5.800 0M16.900 12l-2.900-8M14.400 16.300 21 13.500M9.500 16.300H3.700M7.100 12l2.900 8M9.600 7.700 3 10.500" stroke-width="1.500"/>',
	),
} as const;

export type GlyphName = keyof typeof glyphs;

/** Signs of the kit's own controls. The pictures of the app's pages are in the icon tables. */
export function Glyph({
	name,
	size = 24,
	color = theme.colors.primary,
}: {
	name: string;
	size?: number;
	color?: string;
}) {
	const svg = Object.hasOwn(glyphs, name) ? glyphs[name as GlyphName] : "";
	return (
		<Drawing
			svg={svg.replaceAll("currentColor", color)}
			viewBox="0 0 24 24"
			width={size}
			height={size}
		/>
	);
}
