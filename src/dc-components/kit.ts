/**
 * The kit by its names. Server-delivered components are handed this module, so the names stay.
 * Each entry runs when it is first drawn, not when this module is imported. Inside the kit,
 * import neighbours by file: some entries use the kit themselves.
 */

export { AnimatedLoader } from "../components/AnimatedLoader";
export { APIErrorComponent } from "../components/APIErrorComponent";
export { CardPlaceholder } from "../components/CardPlaceholder";
export { CButton } from "../components/CButton";
export { CModal } from "../components/CModal";
export { CommonButton } from "../components/CommonButton";
export { CountDown } from "../components/CountDown";
export { CPicker } from "../components/CPicker";
export { CRadioButton } from "../components/CRadioButton";
export { CText } from "../components/CText";
export { DragHandle } from "../components/DragHandle";
export { EmptyList } from "../components/EmptyList";
export { EnvironmentTitle } from "../components/EnvironmentTitle";
export { ExceptionHandler } from "../components/ExceptionHandler";
export { HeaderTitle } from "../components/HeaderTitle";
export { ImageGallery } from "../components/ImageGallery";
export { ImagePreview } from "../components/ImagePreview";
export { IKON } from "../components/icons";
export {
	PackageImageView,
	PackageModalView,
} from "../components/LabFlow/PackageModalView";
export { Loader } from "../components/Loader";
export { LocationPermission } from "../components/LocationPermission";
export { LocationPicker } from "../components/MapView/LocationPicker";
export { ModalView } from "../components/ModalView";
export { NationalityPicker } from "../components/NationalityPicker";
export { PatientInsurance } from "../components/PatientInsurance";
export { PermissionModal } from "../components/PermissionModal";
export { PickerComponent } from "../components/PickerComponent";
export { PriceFilled } from "../components/PriceFilled";
export { ProgressiveImage } from "../components/ProgressiveImage";
export { PhoneNumber } from "../components/phone/PhoneNumber";
export { SearchFile } from "../components/SearchFile";
export { SelectPatientComponent } from "../components/SelectPatientComponent";
export { StarRating } from "../components/StarRating";
export { SwipeWithScrollModal } from "../components/SwipeWithScrollModal";
export { TextField } from "../components/TextField";
export { TextIcon } from "../components/TextIcon";
export { TimeoutFile } from "../components/TimeoutFile";
export { Toast as CToast } from "../components/Toast";
export { ViewHeader } from "../components/ViewHeader";
export { NewAudioFile } from "../components/voice/NewAudioFile";
// Pieces of features that several screens share.
export { LiveActivity } from "../platform/liveActivity";
export { SessionOutModal } from "../screens/auth/SessionOutModal";
export { WelcomeModalView } from "../screens/home/welcome/WelcomeModalView";
export { ProviderBioCard } from "../screens/search/ProviderBioCard";
export { DoctorAndHospitalDetailsCard } from "../screens/search/ProviderCard";
export { GettingStarted } from "../screens/start/GettingStarted";

/** A name that is asked for and stands for nothing. */
export const Audio = undefined;
