import { join } from 'node:path';
import { dishes } from '../../food/dishes';

/**
 * The meals that are sent as JPEG files, which scripts/drawMeals.ts makes. Screens show them by the dozen, and a
 * drawing's hundreds of shapes are painted anew for every place in which it stands.
 */
export const PHOTOGRAPHED: readonly string[] = [...Object.keys(dishes), 'salad-bowl', 'dessert'];

export const photoFile = (name: string) => join(process.cwd(), 'backend/media/food/photos', `${name}.jpg`);
