import { dials, emptyDial } from './dial';

const ring = { start: 0, sweep: 360, stroke: 7 };

/** The sleep ring, as full as the night was good. */
export const algo = {
  'sleep_bg.png': emptyDial(ring),
  ...dials('sleep', { ...ring, colors: ['#8f7bff', '#29befc'] }),
};
