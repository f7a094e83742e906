import type { NavigationBarStyle as OnPhones } from './NavigationBarStyle';

/** A browser's buttons are its own. */
export const NavigationBarStyle: typeof OnPhones = () => null;
