import type { Insets } from './insets';

const [top = 0, bottom = 0] = new URLSearchParams(location.search).get('insets')?.split(',').map(Number) ?? [];

/**
 * Browsers cover nothing of the page. To test a layout, add `?insets=24,48` to the address: the app then leaves 24 points
 * free at the top, and 48 at the bottom.
 */
export const insetsAtLaunch: Insets = { top, bottom };

export const useInsets = (): Insets => insetsAtLaunch;
