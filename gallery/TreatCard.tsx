/*
 * Builds a card that expresses a workout's calories as a number of donuts, cookies or pizzas. The
 * calories give a count, the count gives a shape, and these choose the picture, pointer, text
 * styles and layout. The run's distance, heart rate and time are fixed sample text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardStyles as card, type FoodKind, CardLayoutHelpers as Helpers } from '@/shared/cards';
import { AuthWebView } from '@/shared/webview';
import { Specimen } from './Specimen';

interface Props {
  kind: FoodKind;
  calories: number;
  /** The small map of the workout. */
  page: string;
}

/**
 * Looked up by kind, so a new FoodKind needs its own counting helper here.
 */
const counts = { donut: Helpers.donutCount, cookie: Helpers.cookieCount, pizza: Helpers.pizzaCount };

export function TreatCard({ kind, calories, page }: Props) {
  const count = counts[kind](calories);
  // The shape depends on the count, so the count has to be worked out first.
  const shape = Helpers.getFoodShape(kind, count);
  const tall = shape === 'tall';
  // Pizza has its own wording and takes the count as a number. The others are built here: 1 gives
  // 1 DONUT and 2 gives 2 DONUTS.
  const title =
    kind === 'pizza'
      ? Helpers.pizzaTitleFormat(Number(count))
      : `${count} ${kind.toUpperCase()}${count === 1 ? '' : 'S'}`;
  // The donut count measures size for all three kinds. Below 6 both details are shown, from 6
  // upwards only the heart rate.
  const details = [
    ['157 BPM', 'MAX HR'],
    ['42 MIN', 'SAT, JUN 6'],
  ].slice(0, Number(Helpers.donutCount(calories)) < 6 ? 2 : 1);
  // In layouts that are not tall, the first detail gets an extra style because it follows the map
  // directly.
  return (
    <Specimen name={`${kind}: renderFoodImage, renderFoodPointer, foodTextStyles, ${shape}`}>
      <View style={[card.container, styles.ground]}>
        {Helpers.renderFoodImage(kind, count)}
        <View style={card.foodCardTitle}>
          <Text style={card.foodCardTitleDistance}>Ran 5.2 miles!</Text>
          <Text style={card.foodCardTitleLabel}>That was equivalent to...</Text>
        </View>
        <View style={Helpers.foodContentStyles(kind, shape)}>
          {Helpers.renderFoodPointer(kind, count)}
          <Text style={Helpers.foodTextStyles(kind, count)}>{title}</Text>
          <Text style={card.donutFoodCalories}>{calories} calories</Text>
        </View>
        <View style={Helpers.foodDetailStyles(kind, shape)}>
          <View style={tall ? card.donutBigMap : card.donutMap}>
            <AuthWebView url={page} />
          </View>
          {details.map(([value, label], index) => (
            <View
              key={label}
              style={[
                card.donutDetailBlock,
                tall && card.donutDetailBlockTall,
                !tall && index === 0 && card.donutDetailBlockAfterMap,
              ]}
            >
              <Text style={card.donutDetailTitle}>{value}</Text>
              <Text style={card.donutDetailLabel}>{label}</Text>
            </View>
          ))}
        </View>
      </View>
    </Specimen>
  );
}

const styles = StyleSheet.create({ ground: { marginHorizontal: -14, backgroundColor: '#e3eef2' } });
