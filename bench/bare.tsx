import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import axios from "axios";
import { registerRootComponent } from "expo";
import { makeAutoObservable } from "mobx";
import { observer } from "mobx-react-lite";
import { Text, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";

/** What the app would cost without any code of its own: its libraries, tabs and 196 empty routes. */
const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();
const state = makeAutoObservable({ title: "Bare" });
const names = Array.from({ length: 195 }, (_, index) => `Route${index}`);

axios.create();

const Empty = observer(() => (
	<View>
		<Text>{state.title}</Text>
	</View>
));

const Tabs = () => (
	<Tab.Navigator screenOptions={{ headerShown: false }}>
		{["One", "Two", "Three", "Four", "Five"].map((name) => (
			<Tab.Screen key={name} name={name} component={Empty} />
		))}
	</Tab.Navigator>
);

function Bare() {
	return (
		<SafeAreaProvider>
			<NavigationContainer>
				<Stack.Navigator screenOptions={{ headerShown: false }}>
					<Stack.Screen name="Tabs" component={Tabs} />
					{names.map((name) => (
						<Stack.Screen key={name} name={name} component={Empty} />
					))}
				</Stack.Navigator>
			</NavigationContainer>
		</SafeAreaProvider>
	);
}

// As the app does: outside the bundle's own body.
setTimeout(() => registerRootComponent(Bare));
