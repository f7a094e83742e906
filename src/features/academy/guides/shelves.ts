/*
 * Holds the content of the guides screen as plain data: the cards of the long guides and the
 * shelves of short ones. The screen shows the entries in the order given here, and the tests walk
 * through the same tables.
 */
import type { LongGuide } from '@/shared/guides';
import { NBSP } from '../parts';

export interface LongGuideCard {
  /**
   * Combined with a part number by `guidePartKey` to get the key of a page.
   */
  guide: LongGuide;
  /**
   * A file name within the folder of academy covers, not a full address.
   */
  cover: string;
  heading: string;
  line: string;
  note: string;
  /** The number of circles on the card. Each of them opens one part of the guide. */
  circles: number;
  /**
   * Fills the circles of parts that were read. The colour of their numbers is derived from it.
   */
  color: string;
}

export const LONG_GUIDE_CARDS: readonly LongGuideCard[] = [
  {
    guide: 'bodyfat',
    cover: 'bodyfat.jpg',
    heading: `Bodyfat &${NBSP}Weight`,
    line: 'Learn the science of managing your bodyfat & body composition',
    note: 'This is quite a complex topic, so it is split into 4 smaller guides!',
    circles: 4,
    color: '#c98c26',
  },
  {
    guide: 'muscle',
    cover: 'muscle2.jpg',
    heading: 'Muscle & Strength',
    line: 'Explore the science of building muscle and increasing strength',
    note: 'This is quite a complex topic, so it is split into 4 smaller guides',
    circles: 4,
    color: '#478a3a',
  },
  {
    guide: 'longevity',
    cover: 'dna2.jpg',
    heading: 'Longevity & Lifespan',
    line: `How can humans avoid diseases and${NBSP}live longer?`,
    note: 'This is quite a complex topic, so it is split into 7 smaller guides',
    circles: 8,
    color: '#3664de',
  },
];

/**
 * The label is only shown, whereas the key finds the page, its title and its read mark. They can
 * differ: 'Calories' opens 'tdee'. The key also serves as the React key within a row.
 */
export type ShelfGuide = readonly [label: string, key: string, cover: string];

/**
 * Neighbours share a row, so inserting a tile shifts all later ones on that shelf. An odd count
 * leaves the last alone, as with 'Breathwork' after 'Sleep' and 'HRV'.
 */
export const GUIDE_SHELVES: readonly { heading: string; tiles: readonly ShelfGuide[] }[] = [
  {
    heading: 'NUTRITION GUIDES',
    tiles: [
      ['Protein', 'protein', 'protein.jpg'],
      ['Hunger', 'hunger', 'food3.jpg'],
      ['Calories', 'tdee', 'fire2.jpg'],
      ['A+ Meals', 'a_meals', 'food4.jpg'],
      ['Processing', 'processing', 'processing.jpg'],
      ['Fiber', 'fiber', 'fiber.jpg'],
      ['Timing', 'fasting_tips', 'clock2.jpg'],
      ['Restaurants', 'restaurants', 'restaurant.jpg'],
      ['Self Analysis', 'selfanalysis', 'food2.jpg'],
      ['Glucose', 'glucose', 'glucose.jpg'],
      ['Alcohol', 'alcohol', 'alcohol.jpg'],
      ['Creatine', 'creatine', 'creatine.jpg'],
    ],
  },
  {
    heading: 'EXERCISE GUIDES',
    tiles: [
      ['Cardio', 'cardio', 'running.jpg'],
      ['Resistance', 'resistance', 'resistance.jpg'],
    ],
  },
  {
    heading: 'THE MIND',
    tiles: [
      ['Sleep', 'sleep', 'brain.jpg'],
      ['HRV', 'hrv', 'heart.jpg'],
      ['Breathwork', 'breathwork', 'lungs.jpg'],
    ],
  },
];
