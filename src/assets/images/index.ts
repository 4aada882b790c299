import AppBagroundImg from "./appbagroundicon.png";
import appointmentBg from "./appointmentBg.png";
import Attplaceholder from "./att_placeholder.png";
import NewProfileIcon from "./avatar.png";
import backIconLinearGradient from "./backIconLinearGradient.png";
import ConfirmScreenImg from "./ConfirmScreenImg.png";
import careGiverBg from "./careGiverBg.png";
import clock_animatied from "./clock.gif";
import confirmationImage from "./confirmationImage.png";
import DefaultInsuranceImage from "./DefaultInsuranceImage.png";
import DefaultServiceIcon from "./DefaultServiceIcon.png";
import DashboardDesignPattern from "./dashboard_header_image.png";
import doctorImage from "./doctor.png";
import dustbinGif from "./dustbinIcon.gif";
import ErrorIcon from "./ErrorIcon.png";
import errorimage from "./errorimage.png";
import followUpIcon from "./followup.png";
import getstarted_backgroundImg from "./getstarted_backgroundImg.png";
import dashBoardImage from "./Home_bg.jpg";
import ImgThumbnail from "./imagethumbnail.png";
import insbg from "./insgrad.png";
import InsrIcon from "./insr.png";
import LinkinsuranceBG from "./insuranceBackground.png";
import InsuranceBg from "./insurancebg.png";
import labTestBg from "./labTestBg.png";
import medicine from "./medicine.png";
import micBlinkGif from "./micBlinking.gif";
import MY_HEALTH_BANNER_PLACEHOLDER from "./my_health_banner_placeholder.png";
import nationalanimate from "./nationalanimate.png";
import nationalImage from "./nationalImage.png";
import nationalText from "./nationalText.png";
import newLogo from "./newlogo.png";
import no_notificationImg from "./no_notification.png";
import NoreportsImg from "./no_reports.png";
import Onboarding1 from "./Onboarding1.png";
import Onboarding2 from "./Onboarding2.png";
import Onboarding3 from "./Onboarding3.png";
import PackageImage from "./Package.png";
import ProfileIcon from "./ProfileIcon.png";
import PaymentFailedImg from "./paymentfailed.png";
import PDF from "./pdf.png";
import pharmacyImg from "./pharmacy.png";
import background from "./pharmacyWaiting.png";
import preEmpVerifyImg from "./preEmp.png";
import preemploymentbg from "./preemploymentbg.png";
import preview from "./preview.png";
import ProfileImage from "./profileImage.png";
import UpdateImage from "./project.png";
import RatingBackground from "./RatingBackground.png";
import RatingFullBackground from "./RatingFullBg.png";
import Rocket from "./Rocket.gif";
import reportsbg from "./reportsbg.png";
import SessionExpiredDefaultImage from "./SessionExpired.png";
import sandclock from "./sandclock.gif";
import sandclock_animatied from "./sandclock_animatied.gif";
import scooter from "./scooter.png";
import acct_deletedImg from "./scs.png";
import subscribe_bg from "./subscribe_bg.png";
import TeamGroup from "./TeamGroup.png";
import UserIcon from "./UserIcon.png";
import userImg from "./user.png";
import DefaultUserImg from "./userImgBox.png";
import TalvoWatermark1 from "./WaterMark1.png";
import TalvoWatermark2 from "./Watermark2.png";
import whatsappImg from "./Whatsapp.png";

/** The app's own pictures; scripts/pictures.ts draws them. Screens name one here, never its file. */
export const ImageAssets = {
	ProfileImage,
	PackageImage,
	TalvoWatermark1,
	TalvoWatermark2,
	ConfirmScreenImg,
	DefaultUserImg,
	PaymentFailedImg,
	NoreportsImg,
	userImg,
	errorimage,
	UpdateImage,
	MY_HEALTH_BANNER_PLACEHOLDER,
	ImgThumbnail,
	PDF,
	Attplaceholder,
	getstarted_backgroundImg,
	dashBoardImage,
	DashboardDesignPattern,
	DefaultInsuranceImage,
	SessionExpiredDefaultImage,
	AppBagroundImg,
	RatingBackground,
	RatingFullBackground,
	DefaultServiceIcon,
	no_notificationImg,
	acct_deletedImg,
	sandclock,
	background,
	medicine,
	scooter,
	pharmacyImg,
	sandclock_animatied,
	TeamGroup,
	subscribe_bg,
	doctorImage,
	careGiverBg,
	newLogo,
	clock_animatied,
	labTestBg,
	appointmentBg,
	preEmpVerifyImg,
	preemploymentbg,
	whatsappImg,
	UserIcon,
	ProfileIcon,
	ErrorIcon,
	InsrIcon,
	NewProfileIcon,
	Onboarding1,
	Onboarding2,
	Onboarding3,
	Rocket,
	followUpIcon,
	InsuranceBg,
	LinkinsuranceBG,
	backIconLinearGradient,
	insbg,
	preview,
	reportsbg,
	confirmationImage,
	micBlinkGif,
	dustbinGif,
	nationalImage,
	nationalText,
	nationalanimate,
};
