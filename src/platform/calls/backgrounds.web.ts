import { Asset } from "expo-asset";
import ownPicture from "../../assets/images/appointmentBg.png";
import { addressOf, type Offered } from "./pictureName";

/** The address of a background: the operator's, else the app's own. */
export const backgroundPicture = async (name: string, offered?: Offered[]) =>
	addressOf(name, offered) ?? Asset.fromModule(ownPicture as number).uri;
