import type { ShapeName } from '@/pictures';
import type { Element } from './elements';

/** Plain SVG elements, which a browser renders in a fraction of the time that the components of `react-native-svg` take. */
export const elementOf = (name: ShapeName | 'svg') => name as unknown as Element;
