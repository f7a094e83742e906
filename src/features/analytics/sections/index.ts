import { table } from '@/core/text/tables/table';
import { computer } from './computer';
import { exercise } from './exercise';
import { food, nutritionist } from './food';
import { meditation } from './meditation';
import { mood } from './mood';
import type { Section } from './section';
import { sleep } from './sleep';
import { steps } from './steps';
import { weight } from './weight';

export const SECTIONS = table<Section>({
  sleep,
  steps,
  exercise,
  computer,
  meditation,
  mood,
  food,
  nutritionist,
  weight,
});
