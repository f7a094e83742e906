export { bodyfatChange, weightChange } from '../texts/changes';
export { glassesOfWater, hoursText } from '../texts/figures';
export { distanceText, enduranceTitle, runVerb } from '../texts/workoutTitles';
