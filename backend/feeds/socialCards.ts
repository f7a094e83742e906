/*
 * Makes the social part of the feed: a ranking of yesterday's steps, followed by cards for what
 * friends have posted lately. The ranking takes its steps from each person's plan of the day. The
 * posts come from the shared `PostedCards`, already sorted from newest to oldest, and keep that
 * order.
 */
import { publicUserFields } from '../account/person';
import { addDays, type Day } from '../life';
import { type Card, card, type FeedContext } from './card';
import type { PostedCards } from './postedCards';

const ordinal = (place: number): string => `${place}${['th', 'st', 'nd', 'rd'][place] ?? 'th'}`;

/** Friends by their steps on a day, most steps first. */
function leaderboard({ backend, owner, origin }: FeedContext, day: Day): Card[] {
  const friends = backend.people.friendsOf(owner);
  // The owner stays on the board even without steps, so that their place can be found. They come
  // first in the list and the sort is stable, so they rank ahead of friends with equal steps.
  const board = [owner, ...friends]
    .map((person) => ({ person, steps: person.life.planOf(day).stepCount }))
    .filter(({ person, steps }) => steps > 0 || person === owner)
    .sort((a, b) => b.steps - a.steps);
  if (board.length < 2) return [];
  const place = board.findIndex(({ person }) => person === owner) + 1;
  // `place` starts at 1, so in third place this compares index 1 with index 2. With 8,000 and
  // 7,400 steps the gap is 600. In first place nobody is ahead, and the subtitle doesn't use the
  // number.
  const behind = (board[place - 2]?.steps ?? 0) - (board[place - 1]?.steps ?? 0);
  return [
    card('leaderboard_friends', day, owner.life.at(day, 21), {
      title: `You are in ${ordinal(place)} place`,
      subtitle: place > 1 ? `${behind.toLocaleString('en-US')} more steps to move up` : 'Nobody walked more',
      interestingness: 3,
      data: board.map(({ person, steps }) => {
        const { id, name, first_name, username, photo_url, timezone } = publicUserFields(person, origin);
        return {
          id,
          person: { id, name, first_name, username, photo_url, timezone },
          steps: { steps, date: day },
          day_count: 1,
          self: person === owner,
        };
      }),
    }),
  ];
}

export function socialCards(feed: FeedContext, postedCards: PostedCards): Card[] {
  const { backend, owner, origin } = feed;
  const today = owner.life.today();
  // The limit is midnight in the owner's life five days ago: on the 10th, posts since the start of
  // the 5th are shown.
  const recent = postedCards
    .feed(owner, backend.people.friendsOf(owner), origin)
    .filter(({ created_time }) => Date.parse(created_time) > owner.life.at(addDays(today, -5), 0));
  return [
    ...leaderboard(feed, addDays(today, -1)),
    ...recent.map((item) =>
      card('social_card', owner.life.dayAt(Date.parse(item.created_time)), Date.parse(item.created_time), {
        item_id: item.id,
        title: `${item.name} shared a card`,
        data: item,
      }),
    ),
  ];
}
