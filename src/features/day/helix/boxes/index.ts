export { Box, Shade } from './Box';
export { BoxColumn, BoxRow } from './BoxRow';
export { GoalBar } from './GoalBar';
export { type BoxKindName, DARK_FILL, DARK_PRESSED, kindOf } from './kinds';
export { StatBox } from './StatBox';
