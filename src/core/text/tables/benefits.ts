/*
 * Gives the title or icon of a health benefit, found by slug, and the title found by id. One table
 * holds the rows by slug, and a second one, from id to title, is derived from it on import, so a
 * new benefit is added in one place. The two lookups treat misses differently: an unknown slug
 * gets general texts, an unknown id gets undefined.
 */
import type { PictureName } from '@/pictures';
import { createLookupTable, type LookupKey } from './lookupTable';

/**
 * The part of a row that `getBenefitInfo` can return. The id is left out, so that the fallback
 * `HEALTH` needs none.
 */
interface BenefitLook {
  title: string;
  icon: PictureName;
}

/**
 * The slug and the title need not agree: `lose_bodyfat` is shown as "Metabolic Health".
 */
const BENEFITS = createLookupTable<BenefitLook & { id: string }>({
  get_stronger: {
    id: 'f86c149a-1c66-11ea-9127-02f59e3513b1',
    title: 'Get Stronger',
    icon: 'labs/benefits/icon_stronger.png',
  },
  stay_focused: {
    id: 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1',
    title: 'Stay Focused',
    icon: 'labs/benefits/icon_productivity.png',
  },
  optimize_sleep: {
    id: 'a1951cd8-1c67-11ea-ae5a-02f59e3513b1',
    title: 'Optimize Sleep',
    icon: 'labs/benefits/icon_sleep.png',
  },
  increase_energy: {
    id: '93738dac-1c66-11ea-aefb-02bff6f1f2af',
    title: 'Increase Energy',
    icon: 'labs/benefits/icon_lightning.png',
  },
  manage_stress: {
    id: '483b00e0-1c66-11ea-b36a-062b83cbeec1',
    title: 'Manage Stress',
    icon: 'labs/benefits/icon_stress.png',
  },
  lose_bodyfat: {
    id: '428b1cbc-1c65-11ea-aefb-02bff6f1f2af',
    title: 'Metabolic Health',
    icon: 'labs/benefits/icon_bodyfat.png',
  },
});

/**
 * Stands in for any slug without a row, null included. It isn't in `BENEFITS`, so `getBenefitById`
 * can't find it.
 */
const HEALTH: BenefitLook = { title: 'Get Healthy', icon: 'labs/benefits/icon_bodyfat.png' };

/**
 * The overloads tie the return type to the flag: a literal true gives a `PictureName`, and false
 * or nothing gives a plain string. A variable of type boolean matches neither, so callers must
 * decide which one they want.
 */
export function getBenefitInfo(slug: LookupKey, wantIcon: true): PictureName;
export function getBenefitInfo(slug: LookupKey, wantIcon?: false): string;
export function getBenefitInfo(slug: LookupKey, wantIcon?: boolean): string {
  // The fallback replaces the whole row, so title and icon come from the same source.
  return (BENEFITS.get(slug) ?? HEALTH)[wantIcon ? 'icon' : 'title'];
}

/**
 * Runs on import, so it must stay below `BENEFITS`. Ids must be unique: with a duplicate, the
 * later title would replace the earlier one.
 */
const TITLES_BY_ID = createLookupTable(Object.fromEntries([...BENEFITS.values()].map(({ id, title }) => [id, title])));

export const getBenefitById = (id: LookupKey): string | undefined => TITLES_BY_ID.get(id);
