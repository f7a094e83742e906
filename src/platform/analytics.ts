type Value = string | number | boolean | null | undefined | { [name: string]: Value };

export interface AnalyticsEvent {
  name: string;
  params: Record<string, Value>;
}

/** About as many as one session logs. */
const MAX_EVENTS = 200;
const events: AnalyticsEvent[] = [];

/**
 * Logs how the app is used. There is no service behind it: the latest events stay in memory, for debugging and for tests.
 */
export const analytics = {
  logEvent(name: string, params: Record<string, Value> = {}): void {
    events.push({ name, params });
    if (events.length > MAX_EVENTS) events.shift();
  },
  logScreenView(screen: string | undefined): void {
    analytics.logEvent('screen_view', { screen_name: screen });
  },
  latest: (): readonly AnalyticsEvent[] => events,
};
