import { Component, type ComponentType, type ReactNode } from "react";
import { firebase } from "../platform/firebase";

function reportDrawingError(error: Error) {
	console.error(error);
	firebase.recordError(error);
}

interface Props {
	/** Nothing unless given. */
	FallbackComponent?: ComponentType;
	/** The record that is drawn; another one gets a try of its own. */
	record?: unknown;
	children: ReactNode;
}

interface State {
	failed: boolean;
	record?: unknown;
}

/** Draws the fallback in place of its children once one of them has failed, until the app restarts. */
export class AppErrorBoundary extends Component<Props, State> {
	override state: State = { failed: false, record: this.props.record };

	static getDerivedStateFromProps({ record }: Props, state: State) {
		return record === state.record ? null : { failed: false, record };
	}
	static getDerivedStateFromError() {
		return { failed: true };
	}
	override componentDidCatch(error: Error) {
		reportDrawingError(error);
	}
	override render() {
		const { FallbackComponent, children } = this.props;
		if (!this.state.failed) return children;
		return FallbackComponent ? <FallbackComponent /> : null;
	}
}
