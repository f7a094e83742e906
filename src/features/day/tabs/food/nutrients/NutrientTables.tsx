import { memo } from 'react';
import type { NutrientWorkspace } from '@/core/food/records';
import type { FoodItem } from '@/core/tarrow/records';
import { LazySection } from '@/shared/ui';
import { MacronutrientCard } from './MacronutrientCard';
import { MicronutrientCard } from './MicronutrientCard';

interface Props {
  totals?: NutrientWorkspace;
  /** The items that the totals were calculated from. */
  items?: readonly FoodItem[];
  /** The food comes from the phone's health platform, which has no data about its minerals. */
  fromHK?: boolean;
}

/** The nutrients of a meal, or of a day's food. */
export const NutrientTables = memo(function NutrientTables({ totals, items = [], fromHK }: Props) {
  if (!totals) return null;
  const imported = items.some(({ caption }) => caption?.startsWith('Sync >'));
  return (
    <>
      <LazySection height={430}>
        <MacronutrientCard totals={totals} simple={imported} />
      </LazySection>
      {totals.smallMinerals && !fromHK ? (
        <LazySection height={590}>
          <MicronutrientCard totals={totals} />
        </LazySection>
      ) : null}
    </>
  );
});
