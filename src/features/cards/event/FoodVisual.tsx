/*
 * Converts the calories of a workout into a number of donuts, cookies or pizza and draws the
 * picture, a pointer and the wording for it. The count is worked out once from `counts` and then
 * steers the image, the text styles and the position of the text, so these agree with each other.
 * `foodPictureShapeOf` gives callers the same shape without drawing anything.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { bold, ifSmall, lazySheet, regular, textStyle } from '@/shared/styling';
import { CardText, DARK_TEXT_COLOR, LightBackgroundContext } from '../parts/CardText';
import { absoluteFromTop, MARGIN, pt } from '../parts/measures';
import { formatCount } from '../texts/figures';
import { cookieCount, donutCount, type FoodKind, getFoodShape, pizzaCount, pizzaTitleFormat } from './foodCounts';
import { foodContentStyles, foodTextStyles, renderFoodImage, renderFoodPointer } from './foodVisualParts';

/**
 * A new kind of food needs an entry here, since both the shape and the drawing look up their count
 * by kind.
 */
const counts = { donut: donutCount, cookie: cookieCount, pizza: pizzaCount };

export const foodPictureShapeOf = (kind: FoodKind, calories: number) => getFoodShape(kind, counts[kind](calories));

interface Props {
  kind: FoodKind;
  calories: number;
  /** The workout, such as "Ran 5.2 miles". */
  title: string;
  /** The position of the title, if it isn't in the card's corner. */
  titleFrame?: StyleProp<ViewStyle>;
}

/** The calories of a workout as donuts, cookies or pizza. It needs a light background as wide as a card. */
export function FoodVisual({ kind, calories, title, titleFrame = styles.title }: Props) {
  const count = counts[kind](calories);
  // Pizza has its own wording. The others add an S unless the count is exactly 1: "1 COOKIE", "3
  // COOKIES".
  const name =
    kind === 'pizza'
      ? pizzaTitleFormat(pizzaCount(calories))
      : `${count} ${kind.toUpperCase()}${count === 1 ? '' : 'S'}`;
  // The context tells the `CardText` inside about the light background, while the plain texts set
  // their own colours. A title such as "Ran 5.2 miles" has 13 characters and keeps the full size;
  // from 16 on it shrinks.
  return (
    <LightBackgroundContext value>
      {renderFoodImage(kind, count)}
      <View style={titleFrame}>
        <FittedText
          allowFontScaling={false}
          style={[styles.did, title.length > 15 && styles.didAtLength]}
        >{`${title}!`}</FittedText>
        <Text allowFontScaling={false} style={styles.equivalent}>
          That was equivalent to...
        </Text>
      </View>
      <View style={foodContentStyles(kind, getFoodShape(kind, count))}>
        {renderFoodPointer(kind, count)}
        <Text allowFontScaling={false} style={foodTextStyles(kind, count)}>
          {name}
        </Text>
        <CardText quiet>{`${formatCount(Math.trunc(calories))} calories`}</CardText>
      </View>
    </LightBackgroundContext>
  );
}

const styles = lazySheet({
  title: absoluteFromTop(pt(16), undefined, MARGIN, pt(72)),
  did: textStyle(bold, ifSmall(20, 24), DARK_TEXT_COLOR),
  didAtLength: { fontSize: ifSmall(17, 19) },
  equivalent: textStyle(regular, 16, 'rgba(0,0,0,0.5)'),
});
