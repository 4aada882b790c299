import { Component, type ComponentType, type ReactNode } from "react";

interface Props {
	onError: (error: Error) => void;
	FallbackComponent: ComponentType;
	children: ReactNode;
}

/** Draws the fallback in place of its children once one of them has failed, until the app restarts. */
export class AppErrorBoundary extends Component<Props, { failed: boolean }> {
	override state = { failed: false };

	static getDerivedStateFromError() {
		return { failed: true };
	}
	override componentDidCatch(error: Error) {
		this.props.onError(error);
	}
	override render() {
		const { FallbackComponent, children } = this.props;
		return this.state.failed ? <FallbackComponent /> : children;
	}
}
