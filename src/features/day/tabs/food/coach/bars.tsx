import { Text, View } from 'react-native';
import type { FoodQualityAnalysis } from '@/core/food/records';
import { getLowEndLabelColor, LABEL_COLORS, LevelBar } from '@/shared/gauges';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Tile } from './Tile';

/**
 * Taken off the helper object, so it is called below without a `this`.
 */
const { getHealthScoreColor } = HealthScoreHelpers;

/**
 * Length and colour are separate arguments because a bar of the usual length still gets the colour
 * of its unknown score. The percentage is cut to one decimal, so 33.333 becomes "33.3%" and 50
 * stays "50%".
 */
const fill = (percent: number, score: number | undefined) => ({
  width: `${Number(percent.toFixed(1))}%` as const,
  backgroundColor: getHealthScoreColor(score),
});

/** Whether there was enough protein to keep muscles. */
export function MuscleProtein({ analysis }: { analysis: FoodQualityAnalysis }) {
  const { proteinScore } = analysis;
  // NaN keeps an unknown score apart from a score of 0: it fails `score > 80`, and the "Loss"
  // label gets its neutral colour instead of a warning. The bar itself takes a number, so there an
  // unknown score is drawn as 0.
  const score = proteinScore ?? Number.NaN;
  return (
    <Tile
      title="Muscle Protein"
      low={{ text: 'Loss', color: getLowEndLabelColor(score) }}
      high={{ text: 'Synthesis', color: score > 80 ? LABEL_COLORS.green : undefined }}
    >
      <LevelBar percent={proteinScore || 0} />
    </Tile>
  );
}

/** `usual` is the length of the bar, in percent, if the food's nutrient densities are unknown. */
const DENSITIES = [
  { letter: 'V', name: 'Vitamins', score: 'vitaminDensity', usual: 50 },
  { letter: 'M', name: 'Minerals', score: 'smallMineralDensity', usual: 65 },
  { letter: 'P', name: 'Phytonutrients', score: 'phytoDensity', usual: 25 },
] as const;

/** The amount of nutrients in relation to the calories. */
export function NutrientDensity({ analysis }: { analysis: FoodQualityAnalysis }) {
  return (
    <Tile title="Nutrient Density">
      {DENSITIES.map(({ letter, name, score, usual }) => {
        const density = analysis[score];
        // One density is enough to show that the food was analysed. If vitaminDensity is missing
        // but bigMineralDensity is 40, the vitamin bar has a length of 0. If both are missing or
        // 0, it gets its usual 50% instead.
        const known = density || analysis.bigMineralDensity;
        return (
          <View key={letter} style={styles.density}>
            <Text accessibilityLabel={name} style={styles.letter}>
              {letter}
            </Text>
            <View style={styles.thinTrack}>
              <View style={[styles.thinFill, fill(known ? (density ?? 0) : usual, density)]} />
            </View>
          </View>
        );
      })}
    </Tile>
  );
}

/**
 * Only clear cases get a sentence. From 50 up to 80 there is nothing to say, and 5 or less, which
 * includes a missing value, is too low to tell: 49 gives the second text, 50 none, 80 the first.
 */
function hungerText(satiety: number): string | undefined {
  if (satiety >= 80) return 'High leptin and lower ghrelin from this meal';
  return satiety > 5 && satiety < 50 ? 'Lower leptin & peptide YY increase hunger' : undefined;
}

/** How long the food keeps hunger away. */
export function Satiety({ analysis }: { analysis: FoodQualityAnalysis }) {
  // A missing satiety becomes 0, which leaves the bar empty and the text out. Values up to 2 are
  // drawn as an empty bar too.
  const { satiety = 0 } = analysis;
  const text = hungerText(satiety);
  return (
    <Tile title="Hunger & Satiety">
      <LevelBar percent={satiety > 2 ? satiety : 0} />
      {text && <Text style={styles.text}>{text}</Text>}
    </Tile>
  );
}

const styles = lazySheet({
  density: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 22 },
  letter: { width: 12, fontFamily: fonts.medium, fontSize: 12, textAlign: 'right', color: LABEL_COLORS.plain },
  thinTrack: { flex: 1, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(205,225,255,0.1)' },
  thinFill: { height: 8, borderRadius: 4 },
  text: { marginTop: 8, fontFamily: fonts.regular, fontSize: 11, textAlign: 'center', color: LABEL_COLORS.plain },
});
