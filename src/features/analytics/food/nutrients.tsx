/*
 * Builds six analytics boxes from one shared component and one constant for each box. An exported
 * component only adds its constant to the props it receives. `Section` then splits the constant:
 * the texts go to `AnalyticsBox` and the scale to `BucketHistogram`, while the `low` and `high`
 * entries from the props go to `HighLowItems`.
 */
import { memo } from 'react';
import { settings } from '@/settings';
import type { FoodBucket, FoodPhotoEntry } from '@/shared/food';
import { AnalyticsBox } from '@/shared/food/AnalyticsBox';
import { BucketHistogram, type HistogramScale } from './BucketHistogram';
import { HighLowItems } from './HighLowItems';

/**
 * A missing `low` or `high` becomes an empty list in `HighLowItems`, so a box without either
 * simply has no photos.
 */
interface Props {
  bucketed?: readonly FoodBucket[];
  low?: readonly FoodPhotoEntry[];
  high?: readonly FoodPhotoEntry[];
}

/**
 * `Section` takes out the three fields declared here and spreads the others into the histogram. A
 * new field that isn't part of the scale must be taken out there too, or it ends up in the props
 * of `BucketHistogram`.
 */
interface Nutrient extends HistogramScale {
  title: string;
  subtitle: string;
  /**
   * Suppresses the photos even if `low` and `high` are passed.
   */
  withoutMeals?: boolean;
}

/**
 * `memo` compares `nutrient` by reference. This works because the constants below are created
 * once; an object built inside the exported components would make each render a new one.
 */
const Section = memo(function Section({ nutrient, bucketed, low, high }: Props & { nutrient: Nutrient }) {
  const { title, subtitle, withoutMeals, ...scale } = nutrient;
  return (
    <AnalyticsBox title={title} subtitle={subtitle}>
      <BucketHistogram data={bucketed} {...scale} />
      {withoutMeals ? null : <HighLowItems low={low} high={high} />}
    </AnalyticsBox>
  );
});

/**
 * `grades` makes the histogram name its columns by letter, such as A- or A+, so no unit is set.
 */
const SCORE: Nutrient = {
  title: 'Meal Grades',
  subtitle:
    'Every meal does not need to be an A+ to reach your goals, but you should be mindful of the overall distribution. This can allow you to indulge in occasional treats and social meals, while still getting essential nutrients & fueling your body correctly.',
  gap: 5,
  grades: true,
};

/**
 * The subtitle is put together once, while the module loads. `settings.proteinGuide` must have its
 * value by then, and a later change doesn't reach the text.
 */
const PROTEIN: Nutrient = {
  title: 'Protein',
  subtitle: `Protein is an essential nutrient and the foundation of a well-balanced plate. You can customize your protein targets in your goals. Each meal should have an adequate percent of protein, and you should also try to get close to your daily target when all meals are combined. Read more about protein at ${settings.proteinGuide}.`,
  gap: 20,
  unit: 'g',
};

const SUGAR: Nutrient = {
  title: 'Sugar',
  subtitle:
    'Reducing the amount of sugar in your diet and balancing your meals properly can keep your blood levels stable. This is reflected in your glucose scores, and can also be verified by tracking your blood sugar in Quorvel. Note that sugar can also come from other carbohydrates.',
  gap: 10,
  unit: 'g',
};

const FIBER: Nutrient = {
  title: 'Fiber',
  subtitle:
    'Fiber is often overlooked but an important nutrient. It is important for your gut health, smooth digestion, glucose regulation, and many other benefits. Though at least 20-30g a day is suggested, a diet high in processed foods can result in much less.',
  gap: 5,
  unit: 'g',
};

/**
 * Without a unit or grades, the columns are labelled with plain numbers such as 10 and 30.
 */
const PROCESSING: Nutrient = {
  title: 'Whole vs Processed',
  subtitle:
    'In general, it is better to eat more whole, unprocessed meals and avoid ultra-processed foods. Packaged foods low in nutrients or made in a factory should be eaten more rarely.',
  gap: 10,
};

/**
 * The unit carries its own leading space, unlike the 'g' of the other constants.
 */
const ENERGY: Nutrient = {
  title: 'Energy Balance',
  subtitle:
    'Your daily calories can show if you are in an energy surplus or deficit over time, which has implications for losing bodyfat or gaining muscle. These numbers will only be meaningful if you are accurately logging your entire meal history.',
  gap: 200,
  unit: ' cal',
  withoutMeals: true,
};

/**
 * `Props` declares no `nutrient`, which matters because the spread comes last and would replace
 * the constant.
 */
export const AnalyticsFoodScore = (props: Props) => <Section nutrient={SCORE} {...props} />;
export const AnalyticsFoodProtein = (props: Props) => <Section nutrient={PROTEIN} {...props} />;
export const AnalyticsFoodSugar = (props: Props) => <Section nutrient={SUGAR} {...props} />;
export const AnalyticsFoodFiber = (props: Props) => <Section nutrient={FIBER} {...props} />;
export const AnalyticsFoodProcessing = (props: Props) => <Section nutrient={PROCESSING} {...props} />;
export const AnalyticsFoodEnergy = (props: Props) => <Section nutrient={ENERGY} {...props} />;
