import { StyleSheet, View } from 'react-native';
import type { FoodQualityAnalysis } from '@/core/food/records';
import { Picture } from '@/shared/picture';
import { LABELS, Tile } from './Tile';

const within = (least: number, value: number, most: number): number => Math.min(most, Math.max(least, value));

const ORANGE = '#ff762c';

function markerColor(energy: number): string {
  if (energy < 25 || (energy > 60 && energy <= 80)) return ORANGE;
  if (energy < 40) return '#70ba39';
  return energy > 80 ? '#f51d69' : '#ffffff';
}

function deficitColor(energy: number): string | undefined {
  if (energy < 25) return LABELS.orange;
  return energy < 40 ? LABELS.green : undefined;
}

function surplusColor(energy: number): string | undefined {
  if (energy > 80) return LABELS.red;
  return energy > 60 ? LABELS.orange : undefined;
}

/** Whether more or less was eaten than is used up: 50 is in balance. */
export function EnergyBalance({ analysis, calories }: { analysis: FoodQualityAnalysis; calories: number }) {
  const { energyPercent: energy = 50 } = analysis;
  return (
    <Tile
      title="Energy Balance"
      low={{ text: 'Deficit', color: deficitColor(energy) }}
      high={{ text: 'Surplus', color: surplusColor(energy) }}
    >
      <View style={styles.energy}>
        <Picture name="meals/energy.png" fit="stretch" style={styles.energyScale} />
        {calories > 50 && (
          <Picture
            name="arrows/arrow-up-big.png"
            tint={markerColor(energy)}
            style={[styles.marker, { left: `${within(10, energy, 90)}%` }]}
          />
        )}
      </View>
    </Tile>
  );
}

function processedColor(processing: number): string | undefined {
  if (processing < 25) return LABELS.red;
  return processing < 50 ? LABELS.orange : undefined;
}

/** How close the food is to what grows and grazes. */
export function Processing({ analysis }: { analysis: FoodQualityAnalysis }) {
  const { processing = 50 } = analysis;
  return (
    <Tile
      title="Food Processing"
      low={{ text: 'Processed', color: processedColor(processing) }}
      high={{ text: 'Whole', color: processing > 70 ? LABELS.green : undefined }}
    >
      <View>
        <Picture name="meals/processing_flipped.png" fit="stretch" style={styles.processing} />
        <View style={[styles.value, { width: `${within(16, processing, 94)}%` }]} />
      </View>
    </Tile>
  );
}

const styles = StyleSheet.create({
  energy: { height: 66 },
  energyScale: { width: '100%', height: 66, opacity: 0.8 },
  marker: { position: 'absolute', top: 40, width: 14, height: 14, marginLeft: -8 },
  processing: { width: '100%', height: 50 },
  value: {
    position: 'absolute',
    top: 10,
    left: 0,
    height: 42,
    borderRightWidth: 4,
    borderRightColor: '#ffffff',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
});
