import type { BrowserContext } from 'playwright-core';
import { shiftClock } from '../src/testing/shiftClock';
import testTime from '../src/testing/testTime';
import setZone from '../src/testing/zone';

// A journey, its back end and its browser all begin at the tests' moment: none meets a midnight or an empty morning.

const shift = testTime - Date.now();
setZone();
shiftClock(shift);

export const shareClock = (context: BrowserContext) => context.addInitScript(shiftClock, shift);
