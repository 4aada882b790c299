/**
 * Writes `src/services/shapes.ts`: what the types say of everything that comes from outside,
 * so that `services/declared.ts` can make it true. Whatever bundles, checks or tests the app
 * runs this first.
 */
import { existsSync, globSync, readFileSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { type CallExpression, type Node, SyntaxKind } from "typescript/ast";
import {
	API,
	type StringLiteralType,
	SymbolFlags,
	type Type,
	TypeFlags,
} from "typescript/sync";
import type { Fields, Shape } from "../src/services/declared";

const root = fileURLToPath(new URL("..", import.meta.url));
const target = `${root}src/services/shapes.ts`;

const sources = globSync(`${root}src/**/*.{ts,tsx}`).filter(
	(file) =>
		!/\/shapes\.ts$|\/calls\.ts$|\.(test|native)\./.test(file) &&
		(file.includes("/services/") ||
			readFileSync(file, "utf8").includes("asDeclared<")),
);
const api = new API({ cwd: root });
const { options } = api.parseConfigFile(`${root}tsconfig.json`);
const program = api.createProgram(
	[...sources, `${root}src/globals.d.ts`] as never,
	options as never,
);
const { checker } = program.getProject();

/** A record is known by its place here, from 1. */
const records: Fields[] = [];
const places = new Map<number, number>();

/** 0 where the type leaves it open. */
function shapeOf(type?: Type): Shape {
	if (!type || type.flags & (TypeFlags.Any | TypeFlags.Unknown)) return 0;
	if (type.isUnionType()) return oneOf(type.getTypes());
	if (type.flags & TypeFlags.StringLike) return "s";
	if (type.flags & TypeFlags.NumberLike) return "n";
	if (type.flags & TypeFlags.BooleanLike) return "b";
	// A place is a list as well: its two numbers are alike.
	if (checker.isArrayType(type) || type.isTupleType())
		return [shapeOf(checker.getTypeArguments(type as never)[0])];
	if (!(type.flags & (TypeFlags.Object | TypeFlags.Intersection))) return 0;
	const known = places.get(type.id);
	if (known) return known;
	const fields: Fields = {};
	const place = records.push(fields);
	places.set(type.id, place);
	for (const field of type.getProperties()) {
		const shape = shapeOf(checker.getTypeOfSymbol(field));
		if (shape) fields[field.name] = shape;
		if (Array.isArray(shape) && !(field.flags & SymbolFlags.Optional))
			fields["!"] = [...((fields["!"] as Shape[]) ?? []), field.name as Shape];
	}
	const others = shapeOf(type.getStringIndexType());
	if (others) fields["*"] = others;
	return place;
}

function oneOf(types: readonly Type[]): Shape {
	const nothing = TypeFlags.Undefined | TypeFlags.Null | TypeFlags.Void;
	const real = types.filter(({ flags }) => !(flags & nothing));
	const isWord = ({ flags }: Type) => flags & TypeFlags.StringLiteral;
	// A number or one of some words: what looks like a number is one.
	const open = real.every(isWord) ? real : real.filter((one) => !isWord(one));
	const shapes = open
		.map(shapeOf)
		.filter((one, at, all) => all.findIndex(same(one)) === at);
	if (shapes.length === 1) return shapes[0] ?? 0;
	return shapes.length === 2 ? either(shapes) : 0;
}

const same = (one?: Shape) => (other?: Shape) =>
	JSON.stringify(one) === JSON.stringify(other);

const isRecord = (shape?: Shape): shape is number =>
	typeof shape === "number" && shape > 0;

/** A list, or else one record or a text; any other choice the type leaves open. */
function either(shapes: Shape[]): Shape {
	const list = shapes.find(Array.isArray);
	const single = shapes.find((shape) => isRecord(shape) || shape === "s");
	return list && single ? { list, single } : 0;
}

/** Two calls of one endpoint may know different parts of its answer. */
function join(name: string, one: Shape | undefined, other: Shape): Shape {
	if (!one || same(one)(other)) return other;
	if (!other) return one;
	if (isRecord(one) && isRecord(other)) {
		const joined = { ...records[one - 1] };
		for (const [field, shape] of Object.entries(records[other - 1] ?? {}))
			joined[field] =
				field === "!"
					? [...((joined["!"] as Shape[]) ?? []), ...(shape as Shape[])]
					: join(`${name}.${field}`, joined[field], shape);
		return records.push(joined);
	}
	const both = either([one, other]);
	if (!both)
		throw new Error(
			`${name} is called with types that do not agree: ${JSON.stringify([one, other])}`,
		);
	return both;
}

/** What a call brings: the body inside `Promise<Answer<Body>>`. */
function bodyOf(call?: Type) {
	const [signature] = call?.getCallSignatures() ?? [];
	const answer = signature && checker.getAwaitedType(signature.getReturnType());
	const body = typeIn(answer, "data");
	const data = typeIn(body, "data");
	// Of a helper that makes calls, only its users know the type.
	return data && data.flags & TypeFlags.TypeParameter
		? undefined
		: data && body;
}
function typeIn(type: Type | undefined, name: string) {
	const field = type?.getProperty(name);
	return field && checker.getTypeOfSymbol(field);
}

/** The names that an argument can be. */
function namesIn(node?: Node) {
	const type = node && checker.getTypeAtLocation(node);
	const parts = type?.isUnionType() ? type.getTypes() : type ? [type] : [];
	// What a helper is given; its users name them.
	if (node?.getText() === "key") return [];
	if (parts.length > 9)
		throw new Error(`Which endpoints can this be? ${node?.getText()}`);
	return parts.every(({ flags }) => flags & TypeFlags.StringLiteral)
		? parts.map((part) => (part as StringLiteralType).value)
		: [];
}

const found: Record<string, Shape> = {};
function visit(node: Node) {
	if (node.kind === SyntaxKind.CallExpression) {
		const { arguments: given, expression } = node as CallExpression;
		const type = checker.getTypeAtLocation(node);
		const own = expression.getText() === "asDeclared" ? type : bodyOf(type);
		if (own)
			for (const name of namesIn(given[0]))
				found[name] = join(name, found[name], shapeOf(own));
	}
	node.forEachChild(visit);
}
for (const file of sources) {
	const source = program.getSourceFile(file as never);
	if (source) visit(source);
}
api.close();

const text = `// Written by scripts/shapes.ts.
export const found: Record<string, unknown> = ${JSON.stringify(found)};
export const records: unknown[] = ${JSON.stringify(records)};
`;
// A newer file would mean a new build.
if (!existsSync(target) || readFileSync(target, "utf8") !== text)
	writeFileSync(target, text);
