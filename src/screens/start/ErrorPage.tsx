import { useState } from "react";
import { FailurePage } from "../../components/FailurePage";
import { SupportContact } from "../../components/SupportContact";
import { useStores } from "../../stores/context";
import { restartApp } from "../../stores/restartApp";
import { builtInText } from "../../utility/builtInTexts";

/** Shown when the app cannot go on because a server call at the start failed. */
export function ErrorPage() {
	const { common } = useStores();
	// What the page says stays as it was when the page opened.
	const [answered] = useState(common.serverStatus);
	const [title, ...lines] = answered
		? ["oops", "pgdoesntexist", "query"]
		: ["sry", "smethngwrng", "plztryagain", "query"];
	return (
		<FailurePage
			picture={answered ? "404" : "sorryIcon"}
			title={builtInText(title)}
			lines={lines.map(builtInText)}
			onRetry={restartApp}
		>
			<SupportContact lead={builtInText("plzcntct")} />
		</FailurePage>
	);
}
