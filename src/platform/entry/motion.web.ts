import createReactDOMStyle from "react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle";
import { preprocess } from "react-native-web/dist/exports/StyleSheet/preprocess";
import AnimatedProps from "react-native-web/dist/vendor/react-native/Animated/nodes/AnimatedProps";

/** An animation that only changes the style of an element writes it there, in place of drawing the view anew each frame. */
export function animateStyles() {
	const { update } = AnimatedProps.prototype;
	AnimatedProps.prototype.update = function () {
		const view = this._animatedView;
		const { style, ...others } = this.__getAnimatedValue();
		if (style && view instanceof HTMLElement && !Object.keys(others).length)
			Object.assign(view.style, createReactDOMStyle(preprocess(style)));
		else update.call(this);
	};
}
