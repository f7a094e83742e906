export { FastingCounter, FastingRing, PreciseFastingTimer } from './FastingRing';
export { FastingHeading, FastingMeal, FastingStages } from './FastingStages';
