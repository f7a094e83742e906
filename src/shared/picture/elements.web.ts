import type { ShapeName } from '@/pictures';
import type { Element } from './elements';

/** A browser knows every shape by its name, and draws it in a fraction of the time that the phones' library takes. */
export const elementOf = (name: ShapeName | 'svg') => name as unknown as Element;
