import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

let reads = 0;
/** Makes an object count how often its fields are read. A component reads its props in each render. */
export const countPropReads = <T extends object>(record: T): T =>
  new Proxy(record, {
    get(target, key) {
      reads++;
      return Reflect.get(target, key);
    },
  });

/**
 * Checks that a component doesn't re-render if its props stay equal. `draw` must pass it the same `countPropReads` object
 * each time.
 */
export function expectRenderedOnce(draw: () => ReactElement): void {
  reads = 0;
  render(draw());
  expect(reads).toBeGreaterThan(0);
  const again = draw();
  reads = 0;
  screen.rerender(again);
  expect(reads).toBe(0);
}
