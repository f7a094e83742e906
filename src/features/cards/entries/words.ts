export { bodyfatChange, weightChange } from '../texts/changes';
export {
  formatCount,
  glassesOfWater,
  hoursText,
  joinFirstWords,
  longDistance,
  NBSP,
  wholeDistance,
  wholeDuration,
} from '../texts/figures';
export { distanceText, enduranceTitle, runVerb } from '../texts/workoutTitles';
