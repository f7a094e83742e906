/** The stages of the feed's tour, named by what each waits for. */
export const TOUR_STAGES = { welcome: 1, day: 2, places: 3, mood: 4, scroll: 5 } as const;
