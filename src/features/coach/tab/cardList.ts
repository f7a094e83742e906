/*
 * Decides which cards the tab shows, and in what order. A table pairs each id with a test on the
 * state, and `visibleCards` keeps the ids whose test passes, in table order.
 */
import type { CoachTabState } from './coachTabState';

export type CardConditions = Pick<
  CoachTabState,
  'onboarding' | 'yourCoach' | 'selectedAI' | 'insight' | 'oldInsights'
> & {
  loading: boolean;
  showNps: boolean;
};

const always = () => true;
const settingUp = ({ onboarding, selectedAI }: CardConditions) => onboarding && !selectedAI;
/**
 * Can hold together with `settingUp`: a member in chapter 0 whose coach is not the AI sees the
 * cards of both groups.
 */
const coached = ({ yourCoach, selectedAI }: CardConditions) => Boolean(yourCoach) && !selectedAI;

/** Every card from top to bottom, and who sees it. */
const CARDS = [
  ['quizzes', always],
  ['insight', ({ insight, onboarding }) => Boolean(insight) && !onboarding],
  ['coaches_title', settingUp],
  ['coaches', settingUp],
  ['setup_title', settingUp],
  ['food_setup', settingUp],
  ['weight_setup', settingUp],
  ['sleep_setup', settingUp],
  ['roadmap_preview_title', settingUp],
  ['roadmap_preview', settingUp],
  ['data_review', always],
  ['targets', always],
  ['food_repeat', coached],
  ['your_coach', coached],
  ['history', (facts) => coached(facts) && Boolean(facts.oldInsights?.length)],
  ['your_roadmap', coached],
  ['nps', ({ showNps }) => showNps],
  ['refer', always],
  ['duzer', always],
] as const satisfies readonly (readonly [string, (facts: CardConditions) => boolean])[];

/**
 * The last two ids have no row in the table, because `visibleCards` adds them itself: both while
 * loading, and the spacer after the cards otherwise.
 */
export type CardId = (typeof CARDS)[number][0] | 'loading' | 'spacer';

export function visibleCards(facts: CardConditions): CardId[] {
  if (facts.loading) return ['loading', 'spacer'];
  return [...CARDS.filter(([, shows]) => shows(facts)).map(([id]) => id), 'spacer'];
}
