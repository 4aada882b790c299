import {
	Component,
	type ComponentType,
	type ReactNode,
	useEffect,
	useState,
} from "react";
import type { buildRequestForUri, RemoteSource } from "../services/components";

/** What downloaded code can ask for, by the name it uses. It reaches nothing else of the app. */
export type ModuleTable = Readonly<Record<string, unknown>>;

interface LoaderParts {
	request: typeof buildRequestForUri;
	modules: ModuleTable;
	verify: (answer: RemoteSource) => boolean;
}

export interface RemoteProps {
	/** Where the component's code is. */
	source: string;
	renderLoading?: () => ReactNode;
	renderError?: (failure: { error: Error }) => ReactNode;
	onError?: (error: Error) => void;
	[prop: string]: unknown;
}

type Remote = ComponentType<Record<string, unknown>>;

function evaluate(code: string, modules: ModuleTable): Remote {
	const module = { exports: {} as { default?: Remote } };
	const find = (name: string) =>
		Object.hasOwn(modules, name) ? modules[name] : null;
	// Only code that the operator has signed comes here.
	new Function("require", "module", "exports", code)(
		find,
		module,
		module.exports,
	);
	const exported = module.exports.default ?? module.exports;
	if (typeof exported !== "function" && !("$$typeof" in exported))
		throw new Error("The downloaded code exports no component");
	return exported as Remote;
}

const asError = (thrown: unknown) =>
	thrown instanceof Error ? thrown : new Error(String(thrown));

interface GuardProps {
	onFail: (error: Error) => void;
	children: ReactNode;
}

/** A component that fails while it draws must not take the app with it. */
class Guard extends Component<GuardProps, { failed: boolean }> {
	override state = { failed: false };
	static getDerivedStateFromError = () => ({ failed: true });
	override componentDidCatch(error: Error) {
		this.props.onFail(error);
	}
	override render() {
		return this.state.failed ? null : this.props.children;
	}
}

/** Finds components by their address: downloads, proves and runs them. */
export type RemoteLoader = (source: string) => Promise<Remote>;

export function createRemoteLoader({
	request,
	modules,
	verify,
}: LoaderParts): RemoteLoader {
	const loaded = new Map<string, Promise<Remote>>();

	async function load(source: string): Promise<Remote> {
		const answer = await request({ url: source });
		if (!verify(answer)) throw new Error(`${source} is not signed by its hub`);
		return evaluate(answer.data, modules);
	}

	/** Downloaded once in a run; one that failed is asked for again the next time. */
	return (source) => {
		const known = loaded.get(source);
		if (known) return known;
		const made = load(source);
		loaded.set(source, made);
		made.catch(() => loaded.delete(source));
		return made;
	};
}

/** Draws a component that the operator delivers, with every other property it is given. */
export function RemoteComponent({
	loader,
	source,
	renderLoading = () => null,
	renderError = () => null,
	onError,
	...props
}: RemoteProps & { loader: RemoteLoader }) {
	const [Drawn, setDrawn] = useState<Remote>();
	const [error, setError] = useState<Error>();

	function fail(thrown: unknown) {
		const failure = asError(thrown);
		setError(failure);
		onError?.(failure);
	}

	// biome-ignore lint/correctness/useExhaustiveDependencies: only another address asks again
	useEffect(() => {
		let left = false;
		setDrawn(undefined);
		setError(undefined);
		loader(source).then(
			(component) => left || setDrawn(() => component),
			(thrown) => left || fail(thrown),
		);
		return () => {
			left = true;
		};
	}, [source]);

	if (error) return renderError({ error });
	if (!Drawn) return renderLoading();
	return (
		<Guard onFail={fail}>
			<Drawn {...props} />
		</Guard>
	);
}
