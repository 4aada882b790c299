import { registerRootComponent } from "expo";
import { App } from "./src/App";
import { begin } from "./src/platform/entry";

begin(() => registerRootComponent(App));
