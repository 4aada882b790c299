import { settings } from "../../settings";

/** The map service's access token: the build's own until the server sends one. */
export const mapAccess = { mapbox: settings.MAPBOX_ACCESS_TOKEN };
