import type { Insets } from './insets';

const [top = 0, bottom = 0] = new URLSearchParams(location.search).get('insets')?.split(',').map(Number) ?? [];

/** A browser covers nothing of its page. `?insets=24,48` leaves room as for a phone's bars, to look at a layout. */
export const insetsAtStart: Insets = { top, bottom };

export const useInsets = (): Insets => insetsAtStart;
