import type { NavigationBarStyle as OnPhones } from './NavigationBarStyle';

/** Browsers have no such buttons. */
export const NavigationBarStyle: typeof OnPhones = () => null;
