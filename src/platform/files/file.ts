/** A file of the device, as pickers and recorders hand it over. */
export interface DeviceFile {
	uri: string;
	type: string;
	name: string;
}

export interface Download {
	url: string;
	/** Under the folder where the system keeps a person's files, as "/Sick Leave". */
	folder: string;
	/** With its extension. */
	name: string;
	/** Shown by the system while it downloads. */
	description: string;
}
