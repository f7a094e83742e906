import type { NavigationBarLook as OnPhones } from './NavigationBarLook';

/** A browser's buttons are its own. */
export const NavigationBarLook: typeof OnPhones = () => null;
