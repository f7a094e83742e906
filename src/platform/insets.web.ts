import type { Insets } from './insets';

const [top = 0, bottom = 0] = new URLSearchParams(location.search).get('insets')?.split(',').map(Number) ?? [];

/** Browsers cover nothing of the page. To test a layout, `?insets=24,48` leaves the same space as a phone's bars. */
export const insetsAtStart: Insets = { top, bottom };

export const useInsets = (): Insets => insetsAtStart;
