import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import { renderFoodItem } from './renderFoodItem';

interface Props {
  items: readonly FoodItem[];
  dayStart: DateTime;
  light?: boolean;
  handleMealPress?: (meal: string | undefined) => void;
}

/** What was eaten, each at its time. */
export const FoodAcross = memo(function FoodAcross({ items, dayStart, light, handleMealPress }: Props) {
  const eaten = items.filter(({ caption }) => caption !== 'Skipped');
  return (
    <View style={styles.strip}>{eaten.map((item) => renderFoodItem(item, { dayStart, light, handleMealPress }))}</View>
  );
});

const styles = StyleSheet.create({ strip: { marginLeft: 8, marginRight: 12, height: 74 } });
