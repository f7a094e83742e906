/*
 * Joins the three groups of kinds into one table, which the compiler checks against `GoalType`,
 * and looks up kinds by keys that may be unknown, for which the result is undefined.
 */
import type { GoalType } from '@/core/goals/records';
import { createLookupTable, type LookupKey, type LookupTable } from '@/core/text/tables/lookupTable';
import { body } from './body';
import { mind } from './mind';
import { moving } from './moving';
import type { GoalKind } from './types';

export type { GoalColor, GoalKind, GoalValues } from './types';

const KINDS = { ...moving, ...body, ...mind } satisfies Record<GoalType, GoalKind>;

const kinds: LookupTable<GoalKind> = createLookupTable<GoalKind>(KINDS);

export const kindOf = (type: LookupKey): GoalKind | undefined => kinds.get(type);
