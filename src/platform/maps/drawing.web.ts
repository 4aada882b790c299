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

/** Points of the screen for each metre. */
const scaleOf = (zoom: number) => (512 * 2 ** zoom) / 40_075_017 / 0.9085;

const cos = Math.cos(LEAN);
const sin = Math.sin(LEAN);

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
	const overlaps = ([from, to]: Range, [low, high]: Range) =>
		to > low && from < high;

	context.setTransform(ratio, 0, 0, ratio, 0, 0);
	context.fillStyle = ground.land;
	context.fillRect(0, 0, width, height);

	/** From here on in metres, along the streets. */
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
	const thick = (points: number) => points / scale;
	const rect = (u: Range, v: Range) =>
		context.rect(u[0], v[0], u[1] - u[0], v[1] - v[0]);
	const path = (points: Point[]) => {
		context.beginPath();
		for (const point of points) {
			const { u, v } = toMetres(point);
			context.lineTo(u, v);
		}
	};

	const city: { u: Range; v: Range } = {
		u: [columns[0].at, columns[columns.length - 1].at],
		v: [rows[0].at, rows[rows.length - 1].at],
	};
	context.fillStyle = ground.city;
	context.beginPath();
	rect(city.u, city.v);
	context.fill();

	const shown: ReturnType<typeof quarterAt>[] = [];
	if (zoom >= 13.2) {
		const bound = (roads: typeof rows, place: number) =>
			Math.min(
				Math.max(
					between(roads, place),
					place > roads[roads.length - 1].at ? roads.length - 2 : 0,
				),
				roads.length - 2,
			);
		for (
			let i = bound(columns, seen.u[0]);
			i <= bound(columns, seen.u[1]);
			i += 1
		)
			for (let j = bound(rows, seen.v[0]); j <= bound(rows, seen.v[1]); j += 1)
				shown.push(quarterAt(i, j));
	}

	const gardens: [u: Range, v: Range][] = [];
	if (zoom >= 15.3) {
		context.fillStyle = ground.house;
		context.beginPath();
		for (const { u, v, cuts } of shown) {
			const us = [u[0], ...cuts.u, u[1]];
			const vs = [v[0], ...cuts.v, v[1]];
			for (let a = 1; a < us.length; a += 1) {
				if (!overlaps([us[a - 1], us[a]], seen.u)) continue;
				for (let b = 1; b < vs.length; b += 1) {
					if (!overlaps([vs[b - 1], vs[b]], seen.v)) continue;
					houses([us[a - 1], us[a]], [vs[b - 1], vs[b]]);
				}
			}
		}
		context.fill();
		context.fillStyle = ground.park;
		context.beginPath();
		for (const [u, v] of gardens) rect(u, v);
		context.fill();
	}

	/** Two rows of houses, back to back, between four streets. */
	function houses(u: Range, v: Range) {
		const throwDice = dice(Math.round(u[0] * 7 + v[0]));
		const flat = u[1] - u[0] > v[1] - v[0];
		const [long, short] = flat ? [u, v] : [v, u];
		const count = Math.round((long[1] - long[0] - 16) / 25);
		const wide = (long[1] - long[0] - 16) / count;
		const deep = (short[1] - short[0] - 20) / 2;
		for (let n = 0; n < count; n += 1) {
			for (const row of [0, 1]) {
				const chance = throwDice();
				if (chance > 0.03 && chance < 0.07) continue;
				const along: Range = [
					long[0] + 8 + n * wide + 1.5,
					long[0] + 8 + (n + 1) * wide - 1.5,
				];
				const yard = 1 + chance * 5;
				const start = short[0] + 9 + row * (deep + 2);
				const across: Range = row
					? [start + yard, start + deep]
					: [start, start + deep - yard];
				const lot: [Range, Range] = flat ? [along, across] : [across, along];
				if (chance < 0.03) gardens.push(lot);
				else rect(...lot);
			}
		}
	}

	context.strokeStyle = ground.wadi;
	context.lineWidth = Math.max(420, thick(3));
	path(wadi);
	context.stroke();
	context.strokeStyle = ground.water;
	context.lineWidth = Math.max(28, thick(1));
	context.stroke();

	for (const wide of [false, true]) {
		if (zoom < (wide ? 13.2 : 14.2)) continue;
		context.beginPath();
		for (const { lanes } of shown) {
			for (const lane of lanes) {
				if (lane.wide !== wide) continue;
				if (lane.along === "u") {
					context.moveTo(lane.from, lane.at);
					context.lineTo(lane.to, lane.at);
				} else {
					context.moveTo(lane.at, lane.from);
					context.lineTo(lane.at, lane.to);
				}
			}
		}
		const body = Math.max(wide ? 15 : 9, thick(wide ? 1.6 : 1));
		if (zoom >= 14.6) {
			context.strokeStyle = ground.edge;
			context.lineWidth = body + thick(1.6);
			context.stroke();
		}
		context.strokeStyle = zoom < 14.6 ? ground.edge : ground.lane;
		context.lineWidth = body;
		context.stroke();
	}

	context.fillStyle = ground.park;
	context.beginPath();
	for (const { park } of shown) if (park) rect(park.u, park.v);
	context.fill();
	for (const { at, size, green } of landmarks) {
		if (!size) continue;
		const { u, v } = toMetres(at);
		context.beginPath();
		context.roundRect(
			u - size[0],
			v - size[1],
			size[0] * 2,
			size[1] * 2,
			Math.min(...size) * 0.3,
		);
		context.fillStyle = green ? ground.park : ground.campus;
		context.fill();
		if (!green) continue;
		context.beginPath();
		context.ellipse(
			u + size[0] * 0.25,
			v - size[1] * 0.2,
			size[0] * 0.28,
			size[1] * 0.2,
			0.5,
			0,
			7,
		);
		context.fillStyle = ground.water;
		context.fill();
	}

	if (zoom < 11) {
		context.strokeStyle = ground.highwayEdge;
		context.lineWidth = thick(1.6);
		for (const { at } of towns.slice(1)) {
			path([towns[0].at, at]);
			context.stroke();
		}
	}
	const roads = [
		...columns.map((one) => ({ ...one, along: "v" as const })),
		...rows.map((one) => ({ ...one, along: "u" as const })),
	].filter(({ highway }) => highway || zoom >= 11);
	roads.sort((a, b) => Number(a.highway ?? 0) - Number(b.highway ?? 0));
	for (const edge of [true, false]) {
		for (const { at, along, highway } of roads) {
			const body = Math.max(
				highway ? 46 : 27,
				thick(highway ? 2.6 : zoom < 13 ? 1.6 : 3),
			);
			context.strokeStyle = highway
				? edge
					? ground.highwayEdge
					: ground.highway
				: edge
					? ground.edge
					: ground.lane;
			context.lineWidth = edge ? body + thick(highway ? 1.4 : 2) : body;
			context.beginPath();
			const [from, to] = along === "u" ? city.u : city.v;
			if (along === "u") {
				context.moveTo(from, at);
				context.lineTo(to, at);
			} else {
				context.moveTo(at, from);
				context.lineTo(at, to);
			}
			context.stroke();
		}
	}

	for (const line of options.lines ?? []) {
		context.strokeStyle = line.color;
		context.lineWidth = thick(line.width ?? 4);
		path(line.points);
		context.stroke();
	}

	writeNames();

	function writeNames() {
		context.setTransform(ratio, 0, 0, ratio, 0, 0);
		context.textAlign = "center";
		context.textBaseline = "middle";
		context.direction = options.arabic ? "rtl" : "ltr";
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
			const length = context.measureText(text).width;
			if (
				x < -length ||
				x > width + length ||
				y < -length ||
				y > height + length
			)
				return;
			const places: [number, number][] = [];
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
			context.strokeText(text, 0, 0);
			context.fillStyle = color;
			context.fillText(text, 0, 0);
			context.restore();
		}

		if (zoom < 11) {
			for (const { name, at } of towns)
				write(name, toScreen(at, sight), ink.place, 13);
			return;
		}
		for (const { name, at, size } of landmarks) {
			const wide = (size?.[0] ?? 0) * scale * 2;
			if (size ? wide < 60 : zoom < 14.5) continue;
			const [x, y] = toScreen(at, sight);
			if (!size) {
				context.beginPath();
				context.arc(x, y, 5, 0, 7);
				context.fillStyle = ink.place;
				context.fill();
				context.lineWidth = 2;
				context.strokeStyle = "#FFFFFF";
				context.stroke();
			}
			write(name, [x, size ? y : y + 15], size ? ink.park : ink.place, 12);
		}
		if (zoom < 15.6)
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
		if (zoom >= 12)
			for (const one of roads)
				along(one, one.along === "u" ? city.u : city.v, 420, 11);
		if (zoom >= 15.6)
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
