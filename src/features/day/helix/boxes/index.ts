export { Box, BoxGradient } from './Box';
export { BoxColumn, BoxRow } from './BoxRow';
export { GoalBar } from './GoalBar';
export { type BoxKindName, DARK_BOX_COLOR, DARK_PRESSED_BOX_COLOR, kindOf } from './kinds';
export { StatBox } from './StatBox';
