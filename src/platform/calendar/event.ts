export interface CalendarEvent {
	title: string;
	start: Date;
	end: Date;
	place?: string;
}
