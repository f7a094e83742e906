/*
 * Supplies the wordings of a user's goal for labels, sentences and taglines. The exported
 * functions go through `goal`, which returns a complete set of texts for any input, so they can
 * pick a field without a check.
 */
import { createLookupTable, type LookupKey } from './lookupTable';

/**
 * All fields are required, so a new goal can't leave a screen without a text.
 */
interface GoalTexts {
  /**
   * The short label, which `xGoalText` returns unless `long` is set.
   */
  text: string;
  /** Screens convert this text to lower case, and put it into a sentence: "Use the app to be healthy". */
  long: string;
  /**
   * Holds the "-ing" form, as in "being healthy", so it fits after a preposition.
   */
  infinitive: string;
  tagline: string;
  /**
   * Replaces `tagline` when `goalTagline` is called with `coached`.
   */
  coached: string;
}

/**
 * Used when the goal is null or unknown. It isn't the row `healthy` below, whose label is "Live
 * longer".
 */
const HEALTHY: GoalTexts = {
  text: 'Be healthy',
  long: 'Be healthy',
  infinitive: 'being healthy',
  tagline: 'Live healthier with data',
  coached: 'Live healthier with data',
};

/**
 * The no-break space in the long text of `mind` keeps its last two words on one line.
 */
const GOALS = createLookupTable<GoalTexts>({
  bodyfat: {
    text: 'Lower bodyfat',
    long: 'Lose bodyfat & maintain your physique',
    infinitive: 'losing bodyfat',
    tagline: 'Lose bodyfat with data',
    coached: 'Advanced coaching to lose bodyfat',
  },
  stronger: {
    text: 'Build muscle',
    long: 'Increase strength and muscle mass',
    infinitive: 'getting stronger',
    tagline: 'Get stronger with data',
    coached: 'Personal coaching to get stronger',
  },
  healthy: {
    text: 'Live longer',
    long: 'slow aging and reduce disease risks',
    infinitive: 'living longer',
    tagline: 'Live longer with data',
    coached: 'Expert coaching to live longer',
  },
  mind: {
    text: 'Think clearer',
    long: 'increase mental focus and\u00a0productivity',
    infinitive: 'thinking clearer',
    tagline: 'Think clearer with data',
    coached: 'Coaching to think clearer',
  },
});

/**
 * Even a key such as "constructor" ends at `HEALTHY`, since a map has no inherited entries.
 */
const goal = (kind: LookupKey): GoalTexts => GOALS.get(kind) ?? HEALTHY;

export const xGoalText = (kind: LookupKey, long?: boolean): string => goal(kind)[long ? 'long' : 'text'];
export const xGoalInfinitive = (kind: LookupKey): string => goal(kind).infinitive;
export const goalTagline = (kind: LookupKey, coached?: boolean): string => goal(kind)[coached ? 'coached' : 'tagline'];
