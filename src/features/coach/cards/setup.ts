/*
 * Supplies the texts and progress figures of the setup cards. The steps build a title, a
 * description and, for two of them, a finished flag from the choice of coach or the baseline
 * counts. The sections pair fixed texts with two functions of the same counts, one for the meter
 * and one for the caption, so a changed threshold in one usually concerns the other. Everything is
 * computed from the tab state passed in, and nothing is stored.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import type { CoachTabState } from '../tab/coachTabState';

export type BaselineProgress = Pick<CoachTabState, 'totalMeals' | 'weightCount' | 'nights'>;
type Choice = Pick<CoachTabState, 'yourCoach' | 'attributes'>;

export interface Step {
  number: number;
  title: string;
  description: string;
  finished?: boolean;
}

export const SETUP_STEPS = {
  coach({ yourCoach, attributes }: Choice): Step {
    // `||` gives the sentence an ending for an empty wish as well as for an absent one.
    const wish = attributes.xw_coach?.value?.toLowerCase() || 'insights & motivation';
    return {
      number: 1,
      title: 'Select your coach',
      description: `Your coach will guide you through the experience, providing you with inspiration & ${wish}. All the coaches are experts in human health, so you can choose the person who resonates most with you. You can pick a coach you like, or just send us a message to get help deciding.`,
      finished: Boolean(yourCoach),
    };
  },
  // Finished from 9 meals and 2 weighings on; nights of sleep do not count here.
  baseline: ({ totalMeals, weightCount }: BaselineProgress): Step => ({
    number: 2,
    title: 'Measure your baseline',
    description:
      'We will begin by measuring your Health Score, without making any major changes for now. We will review everything during your intro call to make sure tracking is set up correctly.',
    finished: totalMeals > 8 && weightCount > 1,
  }),
  // Returns no `finished` value, so the step itself does not tell whether the call took place.
  call({ yourCoach }: Choice): Step {
    const name = yourCoach ? TextUtils.getCoachName(yourCoach, true) : 'your coach';
    return {
      number: 3,
      title: `Video call with ${name}`,
      description: `Schedule\u00a0a call at your earliest convenience to get to know each other and review your data so far. On your first call, you can discuss your goals with ${name}. Your membership includes a video call every 3 months to review your progress. You can also send video and text messages in chat as often as you would like.`,
    };
  },
};

export type SetupSection = 'food' | 'weight' | 'sleep';

interface Pod {
  title: string;
  description: string;
  icon: PictureName;
  /** Tells the analytics screen from where it was opened. */
  from: string;
  /** Returns the progress in percent, which the meter around the icon shows. The meter is full for any value above 95. */
  score(baseline: BaselineProgress): number;
  graphLabel(baseline: BaselineProgress): string;
}

export const SETUP_SECTIONS: Record<SetupSection, Pod> = {
  food: {
    title: 'Track all your meals',
    description: 'Upload a week of food photos to get your nutrient trends and to start getting feedback',
    icon: 'icons/icon_food.png',
    from: 'xsetup',
    // No meals give 0, and the first meal already gives 20. The scale is 15 meals for 100: 3 meals
    // are still 20, 9 are 60, and 20 are capped at 100.
    score: ({ totalMeals }) => totalMeals && Math.min(100, Math.max(20, (100 * totalMeals) / 15)),
    graphLabel: ({ totalMeals }) => `${totalMeals} meals logged`,
  },
  weight: {
    title: 'Weigh yourself daily',
    description:
      'Keep your weight accurate to track your changes over time. It will fluctuate constantly, so taking many measurements provides a more meaningful signal.',
    icon: 'icons/icon_scale.png',
    from: 'coach',
    // Not capped: 8 weighings give about 114, which the meter shows as full.
    score: ({ weightCount }) => (100 * weightCount) / 7,
    graphLabel({ weightCount }) {
      if (weightCount > 1) return `Logged ${weightCount} weight measurements`;
      return weightCount ? 'Weight checked once\u00a0this week' : 'Start tracking weight';
    },
  },
  sleep: {
    title: 'Get your sleep scores',
    description: 'Track your sleep and heart rate each night to make your Health Score more accurate and actionable!',
    icon: 'icons/icon_sleep.png',
    from: 'coach',
    // Six nights already give 100, while the caption calls the week complete from 7 on. With 6 it
    // still reads "Saved 6 nights".
    score: ({ nights }) => (100 * nights) / 6,
    graphLabel({ nights }) {
      if (nights > 6) return 'All your sleep was tracked this week!';
      if (nights > 1) return `Saved ${nights} nights of\u00a0sleep this week`;
      return nights ? 'One night tracked so far' : 'Start logging sleep';
    },
  },
};
