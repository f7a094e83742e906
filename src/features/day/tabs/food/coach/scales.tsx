/*
 * Draws the tiles for energy balance and food processing, each a scale with a label at either end.
 * A label is coloured only when the value lies towards its end. Missing values are taken as 50,
 * the middle of the scale.
 */
import type { FoodQualityAnalysis } from '@/core/food/records';
import { EnergyScale, FoodProcessingScale, getLowEndLabelColor, LABEL_COLORS } from '@/shared/gauges';
import { Tile } from './Tile';

const ORANGE = '#ff762c';

/**
 * From low to high the marker is orange below 25, green below 40, white up to 60, orange up to 80
 * and red above.
 */
function markerColor(energy: number): string {
  if (energy < 25 || (energy > 60 && energy <= 80)) return ORANGE;
  // Values below 25 have already returned orange, so this covers 25 up to 40.
  if (energy < 40) return '#70ba39';
  return energy > 80 ? '#f51d69' : '#ffffff';
}

/**
 * Uses the same limits as markerColor, so the label and the marker change together. Undefined sets
 * no colour of its own.
 */
function deficitColor(energy: number): string | undefined {
  if (energy < 25) return LABEL_COLORS.orange;
  return energy < 40 ? LABEL_COLORS.green : undefined;
}

/**
 * The higher limit has to be tested first, since 85 is also above 60 and would otherwise turn
 * orange.
 */
function surplusColor(energy: number): string | undefined {
  if (energy > 80) return LABEL_COLORS.red;
  return energy > 60 ? LABEL_COLORS.orange : undefined;
}

/** Calories eaten against calories burnt: 50 is in balance. */
export function EnergyBalance({ analysis, calories }: { analysis: FoodQualityAnalysis; calories: number }) {
  // At 50 neither label is coloured. The marker needs more than 50 kilocalories as well, so a day
  // with hardly any food shows the scale without one.
  const { energyPercent: energy = 50 } = analysis;
  return (
    <Tile
      title="Energy Balance"
      low={{ text: 'Deficit', color: deficitColor(energy) }}
      high={{ text: 'Surplus', color: surplusColor(energy) }}
    >
      <EnergyScale marker={calories > 50 ? { percent: energy, color: markerColor(energy) } : undefined} />
    </Tile>
  );
}

/** How little the food is processed. */
export function FoodProcessing({ analysis }: { analysis: FoodQualityAnalysis }) {
  const { processing = 50 } = analysis;
  return (
    <Tile
      title="Food Processing"
      low={{ text: 'Processed', color: getLowEndLabelColor(processing) }}
      high={{ text: 'Whole', color: processing > 70 ? LABEL_COLORS.green : undefined }}
    >
      <FoodProcessingScale score={processing} />
    </Tile>
  );
}
