import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { Sheet } from "../../../components/Sheet";
import { getString } from "../../../utility/language";
import { look } from "../styles";

interface RequestModelProps {
	showModel: boolean;
	/** A list of prescriptions lies below the order. */
	fromNewPresc: boolean;
	goToHome: () => void;
	goToList: () => void;
	dismissModel: () => void;
}

/** A request for help has arrived. */
export const RequestModel = ({
	showModel,
	fromNewPresc,
	goToHome,
	goToList,
	dismissModel,
}: RequestModelProps) => (
	<Sheet visible={showModel} onClose={dismissModel}>
		<View style={styles.content}>
			<Image
				source={ImageAssets.ConfirmScreenImg}
				resizeMode="contain"
				style={styles.picture}
			/>
			<CText accessibilityRole="header" style={[look.title, styles.title]}>
				{getString("req_submit")}
			</CText>
			<CText style={[look.text, look.centred]}>{getString("req_dis")}</CText>
			<View style={[look.buttons, styles.buttons]}>
				<CommonButton
					primary={false}
					title={getString("home")}
					onPress={goToHome}
					style={look.button}
				/>
				{fromNewPresc && (
					<CommonButton
						title={getString("prescription")}
						onPress={goToList}
						style={look.button}
					/>
				)}
			</View>
		</View>
	</Sheet>
);

const styles = StyleSheet.create({
	content: { alignItems: "center", paddingHorizontal: 20, paddingBottom: 24 },
	picture: { width: 120, height: 80 },
	title: { marginTop: 16, fontSize: 18, lineHeight: 28, textAlign: "center" },
	buttons: { alignSelf: "stretch", marginTop: 24 },
});
