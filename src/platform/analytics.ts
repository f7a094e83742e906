type Value = string | number | boolean | null | undefined | { [name: string]: Value };

export interface AnalyticsEvent {
  name: string;
  params: Record<string, Value>;
}

/** As many as a session of looking around makes. */
const KEPT = 200;
const events: AnalyticsEvent[] = [];

/** What people use. There is no service behind it: the latest events stay in memory, for looking at and for tests. */
export const analytics = {
  logEvent(name: string, params: Record<string, Value> = {}): void {
    events.push({ name, params });
    if (events.length > KEPT) events.shift();
  },
  logScreenView(screen: string | undefined): void {
    analytics.logEvent('screen_view', { screen_name: screen });
  },
  latest: (): readonly AnalyticsEvent[] => events,
};
