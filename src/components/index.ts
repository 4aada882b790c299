/**
 * The kit by its names. Server-delivered components are handed this module, so the names stay.
 * Each entry runs when it is first drawn, not when this module is imported. Inside the kit,
 * import neighbours by file: some entries use the kit themselves.
 */

// Pieces of features that several screens share.
export { LiveActivity } from "../platform/liveActivity";
export { SessionOutModal } from "../screens/auth/SessionOutModal";
export { WelcomeModalView } from "../screens/home/welcome/WelcomeModalView";
export { DoctorAndHospitalDetailsCard } from "../screens/search/ProviderCard";
export { GettingStarted } from "../screens/start/GettingStarted";
export { AnimatedLoader } from "./AnimatedLoader";
export { APIErrorComponent } from "./APIErrorComponent";
export { CardPlaceholder } from "./CardPlaceholder";
export { CButton } from "./CButton";
export { CModal } from "./CModal";
export { CommonButton } from "./CommonButton";
export { CountDown } from "./CountDown";
export { CPicker } from "./CPicker";
export { CRadioButton } from "./CRadioButton";
export { CText } from "./CText";
export { DragHandle } from "./DragHandle";
export { EmptyList } from "./EmptyList";
export { EnvironmentTitle } from "./EnvironmentTitle";
export { ExceptionHandler } from "./ExceptionHandler";
export { HeaderTitle } from "./HeaderTitle";
export { ImageGallery } from "./ImageGallery";
export { ImagePreview } from "./ImagePreview";
export { IKON } from "./icons";
export {
	PackageImageView,
	PackageModalView,
} from "./LabFlow/PackageModalView";
export { Loader } from "./Loader";
export { LocationPermission } from "./LocationPermission";
export { ModalView } from "./ModalView";
export { NationalityPicker } from "./NationalityPicker";
export { PermissionModal } from "./PermissionModal";
export { PickerComponent } from "./PickerComponent";
export { ProgressiveImage } from "./ProgressiveImage";
export { PhoneNumber } from "./phone/PhoneNumber";
export { SearchFile } from "./SearchFile";
export { SelectPatientComponent } from "./SelectPatientComponent";
export { StarRating } from "./StarRating";
export { SwipeWithScrollModal } from "./SwipeWithScrollModal";
export { TextField } from "./TextField";
export { TextIcon } from "./TextIcon";
export { TimeoutFile } from "./TimeoutFile";
export { Toast as CToast } from "./Toast";
export { ViewHeader } from "./ViewHeader";

/** A name that is asked for and stands for nothing. */
export const Audio = undefined;
