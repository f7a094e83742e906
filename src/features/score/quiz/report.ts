/*
 * Puts the quiz result into words. `describeLongevity` turns a total into a verdict with a colour,
 * and `reportBoxesOf` lays five of the group scores out as boxes with fixed text. The two are
 * independent and keep no state. A box names its questions by slug; `sortFactors` in scoring.ts
 * takes such a list and splits it into good answers and those that need attention, which
 * correspond to `high` and `low` in `FACTOR_TEXTS`. Slugs are plain strings, so the compiler does
 * not notice one that is absent from that table.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import type { LongevityQuizResult } from './scoring';

/**
 * The score and the slugs need not cover the same answers. Push-ups are listed under EXERCISE but
 * count in the muscle and longevity scores, while `sleepScore` includes `sleep_selfgrade`, which
 * the SLEEP box does not list.
 */
export interface ReportBox {
  title: string;
  icon: PictureName;
  /**
   * Can be a fraction, because nothing rounds the group averages: sleep answers of 100, 90 and 75
   * give 88.33.
   */
  score: number;
  paragraphs: string[];
  /** The quiz's questions whose answers are judged in this box. */
  slugs: string[];
  /**
   * Set only for the first box, where it leads over to the boxes after it.
   */
  closing?: string;
}

/**
 * The limits belong to the lower text: 60 is still urgent, and 80 still gets the sentence about a
 * possible increase. A quiz in which no answer counted has a total of 0, so it ends in the urgent
 * branch too.
 */
export function describeLongevity(total: number): { text: string; color: string } {
  if (total <= 60) {
    const text =
      'According to your responses and measurements, your health needs urgent attention to restore your longevity.';
    return { text, color: '#ef2f4f' };
  }
  // Only totals above 60 get here. Both texts begin with a space because they are appended
  // directly to a full stop.
  const however =
    total > 80
      ? ' However, this requires consistency in your habits and maintaining your health properly as you age.'
      : ' However, with changes to your habits and new training routines, this could still be increased significantly.';
  // The total itself is read as years, in a span that reaches further down than up: 72 becomes
  // "65–76". It should be a whole number, since it is printed unrounded; `calculateScores`
  // truncates its `totalScore` for that.
  const text = `The lifespan of an average person following your lifestyle and habits is around ${total - 7}–${total + 4}.${however}`;
  return { text, color: '#ff6216' };
}

export function reportBoxesOf(result: LongevityQuizResult): ReportBox[] {
  // This looks at the longevity group alone, not at the total. With a total of 75 and a longevity
  // score of 85 it says "Well done", while the verdict on the total still speaks of a possible
  // increase.
  const opening =
    result.longevityScore > 80
      ? 'Well done: your measures of longevity and strength are in healthy ranges.'
      : 'Your health is not a fixed number, and you can change it.';
  // All five boxes are returned whatever was answered; a group without counted answers shows up
  // with a score of 0. The first box has to stay first, because its closing sentence introduces
  // the others.
  return [
    {
      title: 'DISEASE & INJURY RISK',
      icon: 'icons/icon_hex.png',
      score: result.longevityScore,
      paragraphs: [
        `${opening} The Health Score measures your current longevity. The number stands for your estimated lifespan, from correlations and known disease risks.`,
      ],
      slugs: ['bodyfat_percent', 'one_foot_time', 'sit_stand_test', 'smoking', 'rhr_self'],
      closing: 'Now for the habits and factors with which you can keep improving your healthspan and longevity.',
    },
    {
      title: 'EXERCISE',
      icon: TextUtils.getDataImage('steps'),
      score: result.exerciseScore,
      paragraphs: [
        'Ideal fitness balances three things: staying active (10,000 steps is a target rather than a requirement), resistance training to keep your muscle mass, and cardio fitness.',
      ],
      slugs: [
        'resistance_minutes',
        'cardio_minutes',
        'highintensity_minutes',
        'pushup_count',
        'activity_selfgrade',
        'strength_selfgrade',
      ],
    },
    {
      title: 'SLEEP',
      icon: TextUtils.getDataImage('sleep'),
      score: result.sleepScore,
      paragraphs: [
        'Sleep is when your body recovers, and it is essential for your brain.',
        'Poor sleep reduces the function of many organs, and makes life miserable, less productive and shorter.',
      ],
      slugs: ['rhr_self', 'sleep_duration'],
    },
    {
      title: 'MIND',
      icon: TextUtils.getDataImage('mood'),
      score: result.mindScore,
      paragraphs: [
        'Your mental health is part of your longevity: stress, anxiety and social connections all count.',
        'Track your mood in the app every day to keep an eye on it.',
      ],
      slugs: ['mind_selfgrade', 'anxiety'],
    },
    {
      title: 'NUTRITION',
      icon: 'icons/icon_food_small.png',
      score: result.foodScore,
      paragraphs: [
        'Nutrition is one of the most complex and variable parts of your health. Essential nutrients, excess sugar and highly processed foods all affect how fast you age.',
        'Insulin resistance, diabetes and other metabolic diseases are leading causes of death, and raise the risk of heart attacks, strokes and other diseases.',
      ],
      slugs: ['processing', 'vegetables', 'protein', 'alcohol_intake', 'sugar_drinks', 'nutrition_selfgrade'],
    },
  ];
}

/** For each question, the sentence for a good answer (`high`) and for an answer that needs attention (`low`). */
export const FACTOR_TEXTS: Record<string, { high?: string; low?: string }> = {
  bodyfat_percent: {
    high: 'Your bodyfat levels were in healthy ranges.',
    low: 'High bodyfat levels can increase disease risk.',
  },
  one_foot_time: { high: 'Being able to stand on one foot is a good sign.', low: 'Not being able to balance.' },
  sit_stand_test: {
    high: 'Being able to stand up from a seat is great.',
    low: 'Not being able to stand up from a seat.',
  },
  smoking: { low: 'Smoking can reduce expected lifespan and increase disease risk.' },
  rhr_self: {
    high: 'Low resting heart rate can signify good health.',
    low: 'High resting heart rate can signify lack of fitness and increases strain on your heart.',
  },
  resistance_minutes: {
    high: 'Resistance training helps with muscle',
    low: 'Not enough resistance training, which is needed to maintain muscle mass',
  },
  cardio_minutes: { high: 'You have been doing cardio', low: 'Not enough cardio training for heart health' },
  highintensity_minutes: { high: 'High intensity exercise' },
  pushup_count: { high: 'Your pushup count indicates good fitness', low: 'Not enough physical strength for push ups' },
  activity_selfgrade: { high: 'You have been staying active', low: 'Sedentary lifestyle with low daily steps' },
  strength_selfgrade: {
    high: 'You have been strength training',
    low: 'Insufficient strength training can lead to loss of muscle mass as you age (sarcopenia)',
  },
  sleep_duration: {
    high: 'You have been sleeping enough hours, at least according to your quiz responses.',
    low: 'Not getting enough sleep.',
  },
  anxiety: {
    high: 'Your anxiety and stress levels seem well managed.',
    low: 'High anxiety and stress levels can increase cortisol levels',
  },
  mind_selfgrade: { high: 'Your mental health.', low: 'Lower mental health and mood' },
  processing: { high: 'Eating mostly whole foods', low: 'Eating highly processed foods can reduce metabolic health' },
  vegetables: {
    high: 'Eating vegetables',
    low: 'Not eating enough vegetables can result in lack of essential vitamins and minerals',
  },
  protein: { high: 'Eating sufficient protein', low: 'Not eating enough protein can cause many health issues' },
  alcohol_intake: { high: 'Low alcohol intake', low: 'Drinking alcohol frequently' },
  sugar_drinks: { high: 'Not drinking sweet beverages', low: 'High sugar intake can reduce metabolic health' },
  nutrition_selfgrade: {
    high: 'Your nutrition seems well balanced, according to your quiz responses.',
    low: 'Not eating balanced meals can reduce metabolic health',
  },
};
