/*
 * Maps the kind of a group to its label and icon, both taken from one table so that they can't get
 * out of step.
 */
import type { PictureName } from '@/pictures';

type Group = readonly [label: string, icon: PictureName];

const GROUPS = new Map<string | undefined, Group>([
  ['weight', ['Weight Loss Group', 'groups/weight.png']],
  ['fitness', ['Fitness Group', 'groups/gym.png']],
  ['running', ['Running Group', 'groups/running.png']],
  ['cycling', ['Cycling Group', 'groups/bike.png']],
  ['digital', ['Digital Group', 'groups/computer.png']],
  ['travel', ['Travel Group', 'groups/plane.png']],
]);
/**
 * Used for a kind that is missing or not in the table, so both lookups always return something.
 */
const OTHER: Group = ['Special Group', 'groups/steps.png'];

export const groupKindToLabel = (kind?: string): string => (GROUPS.get(kind) ?? OTHER)[0];
export const groupIconImage = (kind?: string): PictureName => (GROUPS.get(kind) ?? OTHER)[1];
