import type { ShapeName } from '@/pictures';
import type { SvgComponent } from './elements';

/** Plain SVG elements, which a browser renders in a fraction of the time that the components of `react-native-svg` take. */
export const getSvgComponent = (name: ShapeName | 'svg') => name as unknown as SvgComponent;
