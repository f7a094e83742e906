import { join } from 'node:path';
import { dishes } from '../../food/dishes';

/**
 * The meals that are served as JPEG files, which scripts/drawMeals.ts creates. Screens show dozens of them, and an SVG with
 * hundreds of shapes would be rendered again for each.
 */
export const PHOTOGRAPHED_MEALS: readonly string[] = [...Object.keys(dishes), 'salad-bowl', 'dessert'];

export const photoFile = (name: string) => join(process.cwd(), 'backend/media/food/photos', `${name}.jpg`);
