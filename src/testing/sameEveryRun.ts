import { shiftClock } from './shiftClock';
import testTime from './testTime';

// A test that passes today must pass on any day: each file starts at the same time, with the same random numbers.

shiftClock(testTime - Date.now());

const DICE_PRIME = 2_147_483_647;
let dice = 20_261_104;
Math.random = () => {
  dice = (dice * 48_271) % DICE_PRIME;
  return dice / DICE_PRIME;
};
