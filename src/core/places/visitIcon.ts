import { settings } from '@/settings';
import type { PlaceCategory } from './records';

export const HOME_ICON = `${settings.venueIconHost}img/categories_v2/building/home_`;

/**
 * Returns the start of the URL of a visit's icon, to which a size and ".png" are added. A visit named "Home" needs no
 * category.
 */
export function visitIconPrefix(category: PlaceCategory | undefined, name: string | undefined): string | undefined {
  if (category?.shortName) return category.iconPrefix;
  return name === 'Home' ? HOME_ICON : undefined;
}
