import { latestScore, MIN_SCORE_ACCURACY } from '../coach/score';
import { addDays, daysFrom, daysUntil } from '../life';
import { DayFacts, seriesOf } from '../measures';
import { type Card, card, type FeedContext } from './card';

/**
 * Cards that are not about the user's days. Each one appears again every nine days: [its day within the nine, slug, title,
 * subtitle].
 */
const notices = [
  [1, 'sms', 'Better with friends', 'Invite somebody to walk with you'],
  [3, 'health_score', 'Your health score is in', 'See what changed it this week'],
  [4, 'casestudy', 'Eight hours again', 'How a nurse working shifts got her sleep back in six weeks.'],
  [5, 'instagram', 'Follow us on Instagram', 'Meals, maps and stories from other members'],
  [6, 'changelog', 'What’s new in Quorvel', 'The latest changes to the app'],
  [8, 'twitter', 'Follow us on Twitter', 'The latest on the science of living longer'],
] as const;

const TURNS = 9;

/** New users get none of these cards in their first days. */
export function promptCards({ backend, owner, origin }: FeedContext): Card[] {
  const { life } = owner;
  const today = life.today();
  if (life.now() - Date.parse(owner.user.created_time) < 10 * 86_400_000) return [];
  const page = (path: string) => `${origin}${path}/?embedded=true&in_app=true`;
  const contents: Record<string, object> = {
    casestudy: {
      url: page('case-studies/eight-hours-again'),
      photo: `${origin}media/images/academy/covers/aurora.jpg`,
    },
    changelog: { url: page('changelog') },
  };
  // Users may have turned on the score although there are too few data for it. They don't get the card about the score.
  const score = owner.user.tags.includes('hscore') ? latestScore(backend, owner) : undefined;
  const hasScore = score !== undefined && score.analysis.accuracy >= MIN_SCORE_ACCURACY;
  const cards = notices
    .filter(([, slug]) => slug !== 'health_score' || hasScore)
    .map(([turn, slug, title, subtitle]) => {
      const day = addDays(today, -1 - ((turn - 1 + daysUntil(life.referenceDay, today)) % TURNS));
      return card(slug, day, life.at(day, 12), { title, subtitle, data: contents[slug] });
    });

  const morning = Math.min(life.at(today, 7.5), life.now());
  if (!new DayFacts(backend, owner, today).mood) cards.push(card('mood_score', today, morning, { data: {} }));
  const weights = seriesOf(backend, owner, 'weight', daysFrom(addDays(today, -14), today));
  if (!weights?.values.some(({ value }) => value !== undefined))
    cards.push(
      card('weight_missing', today, morning, { title: 'Step on the scale', subtitle: 'No weight for two weeks' }),
    );
  return cards;
}
