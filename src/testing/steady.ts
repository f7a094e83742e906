import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

let reads = 0;
/** Counts how often a component looks into what it is given, which it does whenever it is drawn. */
export const watched = <T extends object>(record: T): T =>
  new Proxy(record, {
    get(target, key) {
      reads++;
      return Reflect.get(target, key);
    },
  });

/** `draw` hands a component something `watched`, the same each time. */
export function expectRenderedOnce(draw: () => ReactElement): void {
  reads = 0;
  render(draw());
  expect(reads).toBeGreaterThan(0);
  const again = draw();
  reads = 0;
  screen.rerender(again);
  expect(reads).toBe(0);
}
