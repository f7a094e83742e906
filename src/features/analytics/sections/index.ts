/*
 * Collects the section definitions in one lookup table, so that a section can be found by its
 * name. A new section must be added here under the name by which it will be looked up.
 */
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { computerSection } from './computer';
import { exerciseSection } from './exercise';
import { foodSection, nutritionistSection } from './food';
import { meditationSection } from './meditation';
import { moodSection } from './mood';
import type { Section } from './section';
import { sleepSection } from './sleep';
import { stepsSection } from './steps';
import { weightSection } from './weight';

export const SECTIONS = createLookupTable<Section>({
  sleep: sleepSection,
  steps: stepsSection,
  exercise: exerciseSection,
  computer: computerSection,
  meditation: meditationSection,
  mood: moodSection,
  food: foodSection,
  nutritionist: nutritionistSection,
  weight: weightSection,
});
