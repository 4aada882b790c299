import type { HealthGoal } from "../../services/profile";
import { shownDay, today } from "../../utility/calendars";
import { sameId } from "../../utility/sameId";

/** Of the list's entry for a goal in someone's own words. */
export const OWN_WORDS = "GOA5";

const isOffered = ({ id }: HealthGoal) => Boolean(id) && id !== OWN_WORDS;

export const hasGoal = (goals: HealthGoal[], id: string) =>
	goals.some((goal) => isOffered(goal) && sameId(goal.id, id));

const fromToday = (id: string, name?: string): HealthGoal => ({
	id,
	name,
	date: shownDay(today()),
	date_format: today(),
});

/** One that stays keeps its day. */
export const toggledGoal = (
	goals: HealthGoal[],
	{ id, name }: { id: string; name: string },
) =>
	hasGoal(goals, id)
		? goals.filter((goal) => !isOffered(goal) || !sameId(goal.id, id))
		: [...goals, fromToday(id, name)];

export const withOwnGoal = (goals: HealthGoal[], text: string) =>
	text.trim() ? [...goals, fromToday("", text)] : goals;

/** What the server is told of them. */
export const sentGoals = (goals: HealthGoal[]) =>
	goals.map(({ id, name, date, date_format }) => ({
		id,
		name,
		date: date_format || date,
	}));
