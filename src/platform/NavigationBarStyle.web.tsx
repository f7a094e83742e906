import type { NavigationBarStyle as OnPhones } from './NavigationBarStyle';

/** Browsers have no navigation bar of Android. */
export const NavigationBarStyle: typeof OnPhones = () => null;
