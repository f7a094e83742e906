import type { HealthScoreGrades } from '@/core/insights/records';
import type { PictureName } from '@/pictures';

export interface GuideArticle {
  title: string;
  /** The back end records under this title that the guide was read. Only set if it differs from `title`. */
  filedAs?: string;
  /** The path on the website. */
  page: string;
  /** The file name of the cover, in the academy's folder on the media host. */
  cover?: string;
}

export interface CoachingArea {
  title: string;
  /** The word in the hexagon at the top of the screen. */
  word: string;
  color: string;
  icon: PictureName;
  /** `section` is the section of the analytics that a press on the circle opens. */
  circles: readonly (readonly [label: string, icon: PictureName, section: string])[];
  guides: readonly GuideArticle[];
  grade: keyof HealthScoreGrades;
  /** The word between "Your" and "fitness" in the heading above the ways to improve. */
  fitness: string;
  /**
   * The section of the analytics to which the area links. The next two fields are its links to the labs and to the targets.
   */
  trends: string;
  benefitId: string;
  targets: string;
}

export const COACHING_AREAS = {
  sleep: {
    title: 'Sleep Coach',
    word: 'SLEEP',
    color: '#4f72d6',
    icon: 'icons/icon_sleep.png',
    circles: [
      ['Timing', 'icons/icon_clock2.png', 'sleep'],
      ['RHR', 'icons/icon_heart_big.png', 'sleep'],
      ['HRV', 'icons/icon_heart.png', 'sleep'],
      ['Diet', 'icons/icon_food.png', 'food'],
    ],
    guides: [
      { title: 'Why Track Sleep?', page: 'academy/sleep/intro/' },
      { title: 'Good & Bad Sleep\u00a0Habits', filedAs: 'Sleep Habits', page: 'academy/sleep/habits/' },
    ],
    grade: 'sleep',
    fitness: 'sleep',
    trends: 'sleep',
    benefitId: 'a1951cd8-1c67-11ea-ae5a-02f59e3513b1',
    targets: 'sleep',
  },
  mental: {
    title: 'Mental Coach',
    word: 'MEDITATION',
    color: '#8a62b5',
    icon: 'icons/icon_brain.png',
    circles: [
      ['Mood', 'icons/icon_mood.png', 'mood'],
      ['Heart', 'icons/icon_heart_big.png', 'sleep'],
      ['Meditation', 'icons/icon_brain.png', 'meditation'],
      ['Sleep', 'icons/icon_sleep.png', 'sleep'],
    ],
    guides: [
      {
        title: 'The Complete Breathwork Guide',
        filedAs: 'Breathwork Guide',
        page: 'academy/breathwork/guide/',
        cover: 'aurora.jpg',
      },
    ],
    grade: 'mind',
    fitness: 'mental',
    trends: 'meditation',
    benefitId: '483b00e0-1c66-11ea-b36a-062b83cbeec1',
    targets: 'mind',
  },
  metabolic: {
    title: 'Metabolic Coach',
    word: 'METABOLIC',
    color: '#c7a038',
    icon: 'icons/icon_fire.png',
    circles: [
      ['Timing', 'icons/icon_clock2.png', 'food'],
      ['Nutrients', 'icons/icon_food.png', 'food'],
      ['Drinks', 'icons/icon_cup.png', 'food'],
      ['Bodyfat', 'icons/icon_scale.png', 'weight'],
    ],
    guides: [
      { title: 'Hunger & Satiety', page: 'academy/food/hunger/', cover: 'food3.jpg' },
      { title: 'Protein Guide', page: 'academy/food/protein/', cover: 'protein.jpg' },
      { title: 'The Dangers of Processed Food', page: 'academy/food/processing/', cover: 'processing.jpg' },
    ],
    grade: 'food',
    fitness: 'metabolic',
    trends: 'food',
    benefitId: '428b1cbc-1c65-11ea-aefb-02bff6f1f2af',
    targets: 'food',
  },
  strength: {
    title: 'Strength Coach',
    word: 'STRENGTH',
    color: '#56a554',
    icon: 'icons/icon_gym.png',
    circles: [
      ['Activity', 'icons/icon_steps.png', 'steps'],
      ['Cardio', 'icons/icon_run.png', 'exercise'],
      ['Strength', 'icons/icon_gym.png', 'exercise'],
      ['Mass', 'icons/icon_core.png', 'weight'],
    ],
    guides: [
      { title: 'Resistance Training', page: 'academy/exercise/resistance/', cover: 'resistance.jpg' },
      { title: 'The Cardio Guide', filedAs: 'Cardio Guide', page: 'academy/exercise/cardio/', cover: 'running.jpg' },
    ],
    grade: 'workouts',
    fitness: 'physical',
    trends: 'exercise',
    benefitId: 'f86c149a-1c66-11ea-9127-02f59e3513b1',
    targets: 'muscle',
  },
} satisfies Record<string, CoachingArea>;

export type CoachingAreaKey = keyof typeof COACHING_AREAS;

export const isCoachingAreaKey = (key: string | undefined): key is CoachingAreaKey =>
  key !== undefined && Object.hasOwn(COACHING_AREAS, key);
