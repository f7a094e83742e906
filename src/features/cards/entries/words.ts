export { bodyfatChange, weightChange } from '../texts/changes';
export {
  distanceWithLongUnit,
  formatCount,
  glassesOfWater,
  hoursText,
  keepFirstWordsTogether,
  NBSP,
  roundedDistance,
  roundedDuration,
} from '../texts/figures';
export { distanceText, enduranceTitle, runVerb } from '../texts/workoutTitles';
