/*
 * Turns two fixed lists of guides, one about food and one about weight, into buttons that receive
 * the caller's `navigate`.
 */
import { type Guide, GuideButton } from '@/shared/food/GuideButton';
import type { Navigation } from '@/shared/navigation';

interface Props {
  navigate: Navigation['navigate'];
}

/**
 * Ends with a slash, because the file names are appended directly.
 */
const covers = 'images/academy/covers/';

const FOOD: readonly Guide[] = [
  {
    text: 'Manage hunger with high quality meals',
    title: 'Nutrition & Hunger',
    page: 'x/food/hunger-and-satiety/',
    cover: `${covers}food3.jpg`,
  },
  {
    text: 'Fasting made easy',
    title: 'Fasting Guide',
    page: 'x/nutrition/how-to-make-fasting-fun/',
    cover: `${covers}clock2.jpg`,
  },
];

const WEIGHT: readonly Guide[] = [
  { text: 'Bodyfat Guide', title: 'Bodyfat Guide', page: 'guides/bodyfat-weight-loss/', cover: `${covers}fat.jpg` },
  {
    text: 'Muscle Guide',
    title: 'Muscle Guide',
    page: 'guides/muscle-strength-building/',
    cover: `${covers}protein.jpg`,
  },
  { text: 'Basics of Calories', title: 'Calorie Guide', page: 'calories/', cover: `${covers}carbs.jpg` },
];

/**
 * Returns a bare array without a wrapper, so the layout is up to the parent. The page serves as
 * the React key, so a list may contain a page once.
 */
const listOf = (guides: readonly Guide[], navigate: Navigation['navigate']) =>
  guides.map((guide) => <GuideButton key={guide.page} guide={guide} navigate={navigate} />);

export const FoodGuides = ({ navigate }: Props) => listOf(FOOD, navigate);
export const WeightGuides = ({ navigate }: Props) => listOf(WEIGHT, navigate);
