import { StyleSheet, Text, View } from 'react-native';
import { CardLayoutHelpers, type FoodKind } from '@/shared/cards';
import { CardText, OnLightGround } from '../parts/CardText';
import { band, MARGIN, pt } from '../parts/measures';
import { counted } from '../texts/figures';
import { foodContentStyles, foodTextStyles, renderFoodImage, renderFoodPointer } from './treatLooks';

const { cookieCount, donutCount, pizzaCount, pizzaTitleFormat, getFoodShape } = CardLayoutHelpers;

const counts = { donut: donutCount, cookie: cookieCount, pizza: pizzaCount };

export const shapeOf = (kind: FoodKind, calories: number) => getFoodShape(kind, counts[kind](calories));

interface Props {
  kind: FoodKind;
  calories: number;
  /** What was done, such as "Ran 5.2 miles". */
  title: string;
}

/** What a workout burnt, as donuts, cookies or pizza. It lies over a light ground as wide as a card. */
export function FoodVisual({ kind, calories, title }: Props) {
  const count = counts[kind](calories);
  const name =
    kind === 'pizza'
      ? pizzaTitleFormat(pizzaCount(calories))
      : `${count} ${kind.toUpperCase()}${count === 1 ? '' : 'S'}`;
  return (
    <OnLightGround value>
      {renderFoodImage(kind, count)}
      <View style={styles.title}>
        <CardText kind="title" size={title.length > 15 ? 20 : 26} lines="fit">{`${title}!`}</CardText>
        <CardText quiet>That was equivalent to...</CardText>
      </View>
      <View style={foodContentStyles(kind, getFoodShape(kind, count))}>
        {renderFoodPointer(kind, count)}
        <Text allowFontScaling={false} style={foodTextStyles(kind, count)}>
          {name}
        </Text>
        <CardText quiet>{`${counted(Math.trunc(calories))} calories`}</CardText>
      </View>
    </OnLightGround>
  );
}

const styles = StyleSheet.create({ title: band(pt(16), undefined, MARGIN, pt(72)) });
