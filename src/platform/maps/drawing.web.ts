/*
 * Paints the city onto a canvas for a given centre, zoom and size, and converts between places on
 * the ground and points of the screen. `drawCity` works out which part of the street grid is in
 * view, fetches its quarters and paints from the ground up, each layer covering the one before.
 * Shapes are drawn in metres along the leaning streets, names afterwards in points of the screen.
 * `toScreen`, `atOffset` and the transform of the canvas must describe the same projection, or
 * names and markers slip off the roads. Houses are thrown anew for each frame from seeds that
 * depend on their block, so they stay put while the map moves.
 */
import { fontTable } from "../../assets/fonts";
import {
	between,
	columns,
	dice,
	districts,
	LEAN,
	landmarks,
	type Metres,
	type Name,
	type Quarter,
	quarterAt,
	rows,
	toMetres,
	toSpot,
	towns,
	wadi,
} from "./city";
import type { MapLine, Point } from "./props";

export interface Sight {
	center: Point;
	zoom: number;
	width: number;
	height: number;
}

const ground = {
	land: "#F1F0EC",
	city: "#F6F7F8",
	house: "#EAECEF",
	lane: "#FFFFFF",
	edge: "#DEE3E9",
	highway: "#FBE4AE",
	highwayEdge: "#EBC987",
	park: "#D3EBCF",
	campus: "#EAE6F3",
	wadi: "#DCEBD0",
	water: "#BFE2F4",
};
const ink = {
	street: "#6C7887",
	district: "#7F8EA3",
	park: "#4E8A55",
	place: "#33506E",
};

const EQUATOR = 40_075_017;
/** As long as the city's parallel is, measured by the equator. */
const PARALLEL = 0.9085;
/** Points of the screen for each metre; at zoom 0 the world is 512 wide. */
const scaleOf = (zoom: number) => (512 * 2 ** zoom) / (EQUATOR * PARALLEL);

const cos = Math.cos(LEAN);
const sin = Math.sin(LEAN);

/**
 * Turns u and v back to east and north, then flips the vertical, because y grows downwards on a
 * screen. Results count from the top left corner, while `atOffset` expects offsets from the
 * middle, so take off half the width and height before passing them on.
 */
export function toScreen(point: Point, sight: Sight): [x: number, y: number] {
	const scale = scaleOf(sight.zoom);
	const middle = toMetres(sight.center);
	const { u, v } = toMetres(point);
	const [du, dv] = [u - middle.u, v - middle.v];
	return [
		sight.width / 2 + scale * (du * cos - dv * sin),
		sight.height / 2 - scale * (du * sin + dv * cos),
	];
}

/** The point that stands `x` and `y` away from the middle of the screen. */
export function atOffset(x: number, y: number, sight: Sight): Point {
	const scale = scaleOf(sight.zoom);
	const middle = toMetres(sight.center);
	const [east, north] = [x / scale, -y / scale];
	return toSpot({
		u: middle.u + east * cos + north * sin,
		v: middle.v - east * sin + north * cos,
	});
}

type Range = [from: number, to: number];
type Block = [u: Range, v: Range];

/** What is seen from which zoom on. */
const FROM = {
	/** Below it towns and the roads between them stand for the whole. */
	city: 11,
	roadNames: 12,
	quarters: 13.2,
	lanes: 14.2,
	laneEdges: 14.6,
	houses: 15.3,
	/** They take the place of the districts' names. */
	laneNames: 15.6,
};
const ROUND = 2 * Math.PI;

/**
 * Ranges that merely touch don't count.
 */
const overlaps = ([from, to]: Range, [low, high]: Range) =>
	to > low && from < high;

function quartersIn({ u, v }: { u: Range; v: Range }): Quarter[] {
	/** The first or the last one for what lies outside the city. */
	const next = (roads: typeof rows, place: number) => {
		const last = roads.length - 2;
		const found = between(roads, place);
		// A place before the first road gives 0, one beyond the last gives the last quarter, so
		// both loops get valid indexes even when the view reaches past the city.
		return found < 0 && place > roads[0].at ? last : Math.max(found, 0);
	};
	const quarters: Quarter[] = [];
	for (let i = next(columns, u[0]); i <= next(columns, u[1]); i += 1)
		for (let j = next(rows, v[0]); j <= next(rows, v[1]); j += 1)
			quarters.push(quarterAt(i, j));
	return quarters;
}

/** What lies between the lanes of a quarter. */
function blocksOf({ u, v, cuts }: Quarter): Block[] {
	// Turns cuts into the stretches between them: two cuts a and b give from–a, a–b and b–to, one
	// more than there are cuts.
	const gaps = ([from, to]: Range, places: number[]) =>
		[...places, to].map((end, n): Range => [n ? places[n - 1] : from, end]);
	return gaps(u, cuts.u).flatMap((along) =>
		gaps(v, cuts.v).map((across): Block => [along, across]),
	);
}

/** Two rows of houses, back to back, between four streets; some lots are gardens, some empty. */
function lotsIn(u: Range, v: Range): { lot: Block; green: boolean }[] {
	// Seeded by the low corner of the block, so the same block gets the same houses in each frame
	// without being stored.
	const throwDice = dice(Math.round(u[0] * 7 + v[0]));
	const flat = u[1] - u[0] > v[1] - v[0];
	const [long, short] = flat ? [u, v] : [v, u];
	// Leaves 8 m free at both ends and fits lots of about 25 m. A block of 244 by 73 m has 228 /
	// 25, so 9 lots of 25.3 m in each row, and they are 26.5 m deep: 73 less 9 m at both streets
	// and 2 m between the rows, halved.
	const count = Math.round((long[1] - long[0] - 16) / 25);
	const wide = (long[1] - long[0] - 16) / count;
	const deep = (short[1] - short[0] - 20) / 2;
	const lots: { lot: Block; green: boolean }[] = [];
	for (let n = 0; n < count; n += 1) {
		for (const row of [0, 1]) {
			// One throw decides everything about a lot: below 0.03 a garden, between 0.03 and 0.07
			// empty, otherwise a house. It also sets the depth of the yard, from 1 to 6 m.
			const chance = throwDice();
			if (chance > 0.03 && chance < 0.07) continue;
			const along: Range = [
				long[0] + 8 + n * wide + 1.5,
				long[0] + 8 + (n + 1) * wide - 1.5,
			];
			const yard = 1 + chance * 5;
			const start = short[0] + 9 + row * (deep + 2);
			// The yard is taken off the side towards the middle of the block, so the fronts stay
			// in line with the street.
			const across: Range = row
				? [start + yard, start + deep]
				: [start, start + deep - yard];
			lots.push({
				lot: flat ? [along, across] : [across, along],
				green: chance < 0.03,
			});
		}
	}
	return lots;
}

/** Draws the city as it is seen from above. */
export function drawCity(
	context: CanvasRenderingContext2D,
	sight: Sight,
	options: { arabic: boolean; lines?: MapLine[]; ratio: number },
) {
	const { width, height, zoom } = sight;
	const { ratio } = options;
	const scale = scaleOf(zoom);
	const middle = toMetres(sight.center);
	// The screen is upright but the grid leans, so all four corners are needed to find the reach
	// of the view along u and v. The ranges are somewhat larger than what is visible.
	const corners: Metres[] = [-1, 1].flatMap((x) =>
		[-1, 1].map((y) =>
			toMetres(atOffset((x * width) / 2, (y * height) / 2, sight)),
		),
	);
	const span = (axis: "u" | "v"): Range => [
		Math.min(...corners.map((corner) => corner[axis])),
		Math.max(...corners.map((corner) => corner[axis])),
	];
	const seen = { u: span("u"), v: span("v") };
	const city: { u: Range; v: Range } = {
		u: [columns[0].at, columns[columns.length - 1].at],
		v: [rows[0].at, rows[rows.length - 1].at],
	};
	// Empty when zoomed out, which is why the parks can be drawn below without asking for the
	// zoom.
	const shown = zoom >= FROM.quarters ? quartersIn(seen) : [];
	const roads = [
		...columns.map((one) => ({ ...one, along: "v" as const })),
		...rows.map((one) => ({ ...one, along: "u" as const })),
	].filter(({ highway }) => highway || zoom >= FROM.city);
	// Highways lie above the other roads.
	roads.sort((a, b) => Number(a.highway ?? 0) - Number(b.highway ?? 0));

	// The land fills the whole screen and so wipes the last frame. From `inMetres` on, all
	// coordinates and line widths are metres, until the names need points again.
	onScreen();
	context.fillStyle = ground.land;
	context.fillRect(0, 0, width, height);
	inMetres();
	context.fillStyle = ground.city;
	context.beginPath();
	rect(city.u, city.v);
	context.fill();
	// The order is what hides things: the valley covers houses, parks cover the lanes that run
	// through them, and main roads cross over both.
	if (zoom >= FROM.houses) drawHouses();
	drawWadi();
	if (zoom >= FROM.lanes) drawLanes(false);
	if (zoom >= FROM.quarters) drawLanes(true);
	drawParks();
	for (const landmark of landmarks) drawGrounds(landmark);
	if (zoom < FROM.city) drawRoadsBetweenTowns();
	// First the edges of all roads, so that none runs across another.
	for (const edge of [true, false])
		for (const road of roads) drawRoad(road, edge);
	for (const line of options.lines ?? []) {
		context.strokeStyle = line.color;
		context.lineWidth = thick(line.width ?? 4);
		path(line.points);
		context.stroke();
	}
	onScreen();
	writeNames();

	function onScreen() {
		context.setTransform(ratio, 0, 0, ratio, 0, 0);
	}
	/** Along the streets, which lean. */
	function inMetres() {
		// The same sums as in `toScreen`, times the pixel ratio, as one matrix. It mirrors v, so
		// text written under it would stand on its head.
		const k = scale * ratio;
		context.setTransform(
			k * cos,
			-k * sin,
			-k * sin,
			-k * cos,
			(width * ratio) / 2 - k * (middle.u * cos - middle.v * sin),
			(height * ratio) / 2 + k * (middle.u * sin + middle.v * cos),
		);
		context.lineCap = "round";
		context.lineJoin = "round";
	}
	/** So many points of the screen, in metres. */
	function thick(points: number) {
		return points / scale;
	}
	// Adds to the open path; the caller begins and fills it, so that many shapes share one fill.
	function rect(u: Range, v: Range) {
		context.rect(u[0], v[0], u[1] - u[0], v[1] - v[0]);
	}
	function path(points: Point[]) {
		context.beginPath();
		for (const point of points) {
			const { u, v } = toMetres(point);
			// On an empty path the first `lineTo` just sets the starting point.
			context.lineTo(u, v);
		}
	}
	/** A straight way along one axis, at a place on the other. */
	function way(along: "u" | "v", at: number, [from, to]: Range) {
		if (along === "u") {
			context.moveTo(from, at);
			context.lineTo(to, at);
		} else {
			context.moveTo(at, from);
			context.lineTo(at, to);
		}
	}

	function drawHouses() {
		// Gardens have another colour and need a path of their own, so they wait until the houses
		// are filled.
		const gardens: Block[] = [];
		context.fillStyle = ground.house;
		context.beginPath();
		for (const [u, v] of shown.flatMap(blocksOf))
			if (overlaps(u, seen.u) && overlaps(v, seen.v))
				for (const { lot, green } of lotsIn(u, v))
					if (green) gardens.push(lot);
					else rect(...lot);
		context.fill();
		context.fillStyle = ground.park;
		context.beginPath();
		for (const lot of gardens) rect(...lot);
		context.fill();
	}

	function drawWadi() {
		context.strokeStyle = ground.wadi;
		// True to scale when near, but no thinner than 3 points when far away. The path survives a
		// stroke, so the water below follows it again.
		context.lineWidth = Math.max(420, thick(3));
		path(wadi);
		context.stroke();
		context.strokeStyle = ground.water;
		context.lineWidth = Math.max(28, thick(1));
		context.stroke();
	}

	function drawLanes(wide: boolean) {
		const withEdges = zoom >= FROM.laneEdges;
		const body = Math.max(wide ? 15 : 9, thick(wide ? 1.6 : 1));
		// All lanes of one kind share a path: first every edge is stroked, then every body, which
		// leaves crossings open.
		context.beginPath();
		for (const lane of shown.flatMap(({ lanes }) => lanes))
			if (lane.wide === wide) way(lane.along, lane.at, [lane.from, lane.to]);
		if (withEdges) {
			context.strokeStyle = ground.edge;
			context.lineWidth = body + thick(1.6);
			context.stroke();
		}
		context.strokeStyle = withEdges ? ground.lane : ground.edge;
		context.lineWidth = body;
		context.stroke();
	}

	function drawParks() {
		context.fillStyle = ground.park;
		context.beginPath();
		for (const { park } of shown) if (park) rect(park.u, park.v);
		context.fill();
	}

	/** A large park with its lake, or a campus. */
	function drawGrounds({ at, size, green }: (typeof landmarks)[number]) {
		if (!size) return;
		const { u, v } = toMetres(at);
		const [wide, high] = size;
		context.beginPath();
		context.roundRect(
			u - wide,
			v - high,
			wide * 2,
			high * 2,
			Math.min(wide, high) * 0.3,
		);
		context.fillStyle = green ? ground.park : ground.campus;
		context.fill();
		if (!green) return;
		context.beginPath();
		context.ellipse(
			u + wide * 0.25,
			v - high * 0.2,
			wide * 0.28,
			high * 0.2,
			0.5,
			0,
			ROUND,
		);
		context.fillStyle = ground.water;
		context.fill();
	}

	function drawRoadsBetweenTowns() {
		context.strokeStyle = ground.highwayEdge;
		context.lineWidth = thick(1.6);
		for (const { at } of towns.slice(1)) {
			path([towns[0].at, at]);
			context.stroke();
		}
	}

	function drawRoad(
		{ at, along, highway }: (typeof roads)[number],
		edge: boolean,
	) {
		// At zoom 11 a metre is about 0.029 points, so 46 m would be 1.3 points wide and the
		// minimum of 2.6 applies; at zoom 15 the 46 m give about 21 points.
		const body = highway
			? Math.max(46, thick(2.6))
			: Math.max(27, thick(zoom < 13 ? 1.6 : 3));
		const [sides, middle] = highway
			? [ground.highwayEdge, ground.highway]
			: [ground.edge, ground.lane];
		context.strokeStyle = edge ? sides : middle;
		context.lineWidth = edge ? body + thick(highway ? 1.4 : 2) : body;
		context.beginPath();
		way(along, at, city[along]);
		context.stroke();
	}

	function writeNames() {
		context.textAlign = "center";
		context.textBaseline = "middle";
		context.direction = options.arabic ? "rtl" : "ltr";
		// Points covered by names so far. Whoever writes first keeps the place, so the order of
		// the calls below is the order of importance.
		const taken: [x: number, y: number][] = [];

		function write(
			name: Name,
			[x, y]: [number, number],
			color: string,
			size: number,
			{ face = fontTable.medium, turn = 0 } = {},
		) {
			const text = name[options.arabic ? 1 : 0];
			context.font = `${size}px ${face}`;
			// Depends on the font, which has to be set before.
			const length = context.measureText(text).width;
			if (
				x < -length ||
				x > width + length ||
				y < -length ||
				y > height + length
			)
				return;
			const places: [number, number][] = [];
			// Marks the text with a point every 10 along its slant: a length of 45 gives five. If
			// one comes closer than one and a half times the font size to a taken point, the name
			// is left out of this frame.
			for (let step = -length / 2; step <= length / 2; step += 10)
				places.push([x + step * Math.cos(turn), y + step * Math.sin(turn)]);
			const near = places.some(([a, b]) =>
				taken.some(([c, d]) => Math.hypot(a - c, b - d) < size * 1.5),
			);
			if (near) return;
			taken.push(...places);
			context.save();
			context.translate(x, y);
			context.rotate(turn);
			context.lineWidth = 3.5;
			context.strokeStyle = "rgba(255, 255, 255, 0.9)";
			// The white rim goes first, or it would eat into the letters.
			context.strokeText(text, 0, 0);
			context.fillStyle = color;
			context.fillText(text, 0, 0);
			context.restore();
		}

		if (zoom < FROM.city) {
			for (const { name, at } of towns)
				write(name, toScreen(at, sight), ink.place, 13);
			return;
		}
		for (const { name, at, size } of landmarks) {
			const wide = (size?.[0] ?? 0) * scale * 2;
			// Grounds get a name once they are 60 points wide: a park of 220 m does so between
			// zoom 14.2 and 14.3. Places without a size wait for 14.5.
			if (size ? wide < 60 : zoom < 14.5) continue;
			const [x, y] = toScreen(at, sight);
			if (!size) {
				context.beginPath();
				context.arc(x, y, 5, 0, ROUND);
				context.fillStyle = ink.place;
				context.fill();
				context.lineWidth = 2;
				context.strokeStyle = "#FFFFFF";
				context.stroke();
			}
			write(name, [x, size ? y : y + 15], size ? ink.park : ink.place, 12);
		}
		if (zoom < FROM.laneNames)
			for (const { name, at } of districts)
				write(name, toScreen(at, sight), ink.district, zoom < 12.5 ? 12 : 15, {
					face: fontTable.semiBold,
				});

		const along = (
			road: { name: Name; at: number; along: "u" | "v" },
			[from, to]: Range,
			every: number,
			size: number,
		) => {
			const step = every / scale;
			const range = seen[road.along];
			// Names sit at fixed steps counted from the start of the road, not of the view, so
			// they don't slide along it while the map is moved. This skips the steps before the
			// view: at zoom 15 a step of 420 points is 911 m, and for a road from -14,200 with the
			// view from -2000 the first is number 13, at about -1900.
			const first = Math.ceil((Math.max(from, range[0]) - from) / step - 0.5);
			for (
				let place = from + (Math.max(first, 0) + 0.5) * step;
				place < Math.min(to, range[1]);
				place += step
			) {
				const spot =
					road.along === "u"
						? { u: place, v: road.at }
						: { u: road.at, v: place };
				write(road.name, toScreen(toSpot(spot), sight), ink.street, size, {
					turn: road.along === "u" ? -LEAN : Math.PI / 2 - LEAN,
				});
			}
		};
		if (zoom >= FROM.roadNames)
			for (const one of roads) along(one, city[one.along], 420, 11);
		if (zoom >= FROM.laneNames)
			for (const { lanes, park } of shown) {
				if (park)
					write(
						park.name,
						toScreen(
							toSpot({
								u: (park.u[0] + park.u[1]) / 2,
								v: (park.v[0] + park.v[1]) / 2,
							}),
							sight,
						),
						ink.park,
						11,
					);
				for (const lane of lanes) along(lane, [lane.from, lane.to], 330, 10.5);
			}
	}
}
