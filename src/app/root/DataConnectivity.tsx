/*
 * Follows the network's reports in one flag and draws a failure page from it. The retry button
 * asks the network directly instead of waiting for the next report.
 */
import { useEffect, useState } from "react";
import { Cover } from "../../components/Cover";
import { FailurePage } from "../../components/FailurePage";
import { network } from "../../platform/network";
import { builtInText } from "../../utility/builtInTexts";

/** Covers the app while the device is offline; a call goes before it. */
export function DataConnectivity({ ringing }: { ringing: boolean }) {
	// Starting as connected leaves the app uncovered until the first report.
	const [connected, setConnected] = useState(true);
	useEffect(() => network.subscribe(setConnected), []);

	// The subscription goes on during a call, so the page appears once ringing ends if the device
	// is still offline.
	if (connected || ringing) return null;
	return (
		<Cover level="offline">
			<FailurePage
				picture="no_internet_icon"
				title={builtInText("noconnection")}
				lines={[builtInText("chckinternetconnection")]}
				onRetry={async () => setConnected(await network.isConnected())}
			/>
		</Cover>
	);
}
