/**
 * The stages of the feed's tour. Most are named after what the user should open or do next: in `day`, for example, the tour
 * waits until the user opens a daily report.
 */
export const TOUR_STAGES = { welcome: 1, day: 2, places: 3, mood: 4, scroll: 5 } as const;
