import type { BrowserContext } from 'playwright-core';
import { shiftClock } from '../src/testing/shiftClock';
import testTime from '../src/testing/testTime';
import setZone from '../src/testing/zone';

// A journey, its back end and its browser all start at the same fixed time, so that none runs at midnight, or in a morning
// without data.

const shift = testTime - Date.now();
setZone();
shiftClock(shift);

export const syncBrowserClock = (context: BrowserContext) => context.addInitScript(shiftClock, shift);
