/*
 * Shows the verdict on food quality as a card of six tiles, for a single meal or for a whole day.
 * The analysis and totals arrive ready-made and are handed to the tiles, so nothing is calculated
 * here.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { cardStyles } from '../cardStyles';
import { MuscleProtein, NutrientDensity, Satiety } from './bars';
import { GlucoseStability } from './glucose';
import { EnergyBalance, FoodProcessing } from './scales';
import { type AnalysedMeal, Verdict } from './Verdict';

/** Only a meal gets a grade. */
type Props = ({ scope: 'meal' } & AnalysedMeal) | ({ scope: 'day' } & Pick<AnalysedMeal, 'analysis' | 'totals'>);

/** Rates the quality of a meal, or of a day's food. */
export const MetabolicCoachBox = memo(function MetabolicCoachBox(props: Props) {
  // Both scopes have these two. The props are also kept whole, because checking their scope
  // narrows the type, so that a meal's remaining fields can be passed to Verdict.
  const { analysis, totals } = props;
  return (
    <View style={cardStyles.card}>
      <View style={styles.heading}>
        <Picture name="icons/icon_food.png" tint="rgba(205,225,255,0.64)" style={styles.icon} />
        <Text style={cardStyles.title}>Metabolic Coach</Text>
      </View>
      {props.scope === 'meal' && <Verdict {...props} />}
      <View style={styles.tiles}>
        <EnergyBalance analysis={analysis} calories={totals.calories} />
        <FoodProcessing analysis={analysis} />
        <MuscleProtein analysis={analysis} />
        <NutrientDensity analysis={analysis} />
        <Satiety analysis={analysis} />
        <GlucoseStability analysis={analysis} totals={totals} />
      </View>
    </View>
  );
});

/**
 * Tiles are 48% wide, so two fit in a row, and space-between turns the remaining 4% into the gap.
 */
const styles = lazySheet({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 14 },
  icon: { width: 32, height: 32 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
