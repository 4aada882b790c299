export interface ToastHandle {
	/** Place: "top", "middle", or anything else for the lower part of the screen. */
	ShowToastFunction(
		message?: unknown,
		duration?: number,
		showPosition?: string,
		showTick?: boolean,
	): void;
	/** Takes away what no longer holds. */
	hide(): void;
}

let registered: ToastHandle | null = null;

export function registerToast(toast: ToastHandle | null) {
	registered = toast;
}

/** The toast above all screens; a message before it is there is ignored. */
export const TOAST_REF: ToastHandle = {
	ShowToastFunction: (...message) => registered?.ShowToastFunction(...message),
	hide: () => registered?.hide(),
};
