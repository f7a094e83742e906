/*
 * Defines how the cards about a single day look and what a tap on them opens. Each `draw` turns an
 * item into a body with frame settings, or returns null to leave the card out, for example if the
 * data that it needs is missing. Most taps go to the card's day, some with a tab; the others open
 * a screen of their own. The definitions keep no state, but several compare the card with the
 * current time, so the same item can look different on a later day.
 */
import { View } from 'react-native';
import type { AlgoFeedItem } from '@/core/feed/records';
import type { Meal } from '@/core/tarrow/records';
import { now } from '@/core/time';
import { FoodTimingTimeline } from '@/shared/eating';
import { FeedSleepScore, FeedWorkoutAttachment } from '../bodies/body';
import { FeedFastingCard, FeedMeal } from '../bodies/food';
import { MoodScoreSummary, MoodTrackerPlaceholder, ProductivitySummary } from '../bodies/mind';
import { FeedPlacesTimeline, NoTravels } from '../bodies/places';
import { FeedObjectivesList, FeedTimestampRow } from '../bodies/planner';
import type { KindDefinition, KindDefinitions } from '../cardKind';
import { CardBody, TitleRow } from '../parts';
import { type CardOf, withoutMissing } from '../records';
import { titleOnlyKind } from './prompts';
import { dayOf, openCreateGoal, openDay, openGoal } from './targets';

/**
 * Builds the kind of one meal. `slug` tells the meal screen which meal to open, and `fastedWhen`
 * completes the label of a skipped one, as in "Fasted at night".
 */
const meal = (slug: Meal, fastedWhen: string): KindDefinition<CardOf<Meal>> => ({
  draw(card, { light, press }) {
    const items = withoutMissing(card.items);
    // Without items the card is an invitation to add the meal, shown by the plus sign.
    if (items.length === 0)
      return {
        size: 'auto',
        body: (
          <CardBody>
            <TitleRow title={card.title} subtitle={card.subtitle} smallSubtitle sign="plus" />
          </CardBody>
        ),
      };
    // Only the first item is examined. If it is "Skipped", the whole meal counts as fasted and
    // later items, such as a tea, are not shown.
    if (items[0]?.caption === 'Skipped') {
      // The no-break space keeps "Fasted" on the same line as the word after it.
      const label = `Fasted\u00a0${fastedWhen}`;
      const body = (
        <CardBody>
          <TitleRow icon="icons/icon_clock2.png" title={label} dimmed />
        </CardBody>
      );
      return { label, color: light ? 'light' : 'black', flush: true, body };
    }
    const body = <FeedMeal title={card.title} subtitle={card.subtitle} items={items} press={press} />;
    return { color: light ? 'light' : 'dark', flush: true, body };
  },
  tap(card, { navigate, viewer, light }) {
    // The route gets the date both as an object and as a day key, so a card without a date opens
    // nothing.
    const date = dayOf(card);
    if (date) navigate('Meal', { date, dateString: date.dayKey(), meal: slug, userId: viewer.id, light });
  },
});

/**
 * Corrects subtitles such as "Yesterday", which are only right on the day of the response. Offline, a card may be shown for
 * days.
 */
function howLongAgo(card: AlgoFeedItem): string | undefined {
  const day = dayOf(card);
  // The pattern has to match the whole subtitle. Any other subtitle, and that of a card without a
  // date, is returned unchanged.
  if (!day || !/^(Today|Yesterday|\d+ days ago)$/.test(card.subtitle ?? '')) return card.subtitle;
  // On March 11, a card of March 8 gives 3 and reads "3 days ago", even if the back end sent
  // "Yesterday". Everything below 1 reads "Today".
  const days = now().diff(day, 'day');
  if (days < 1) return 'Today';
  return days === 1 ? 'Yesterday' : `${days} days ago`;
}

/** Cards about a single day. */
export const dayKinds = {
  timestamp: {
    draw(card, { press }) {
      const subtitle = howLongAgo(card);
      // Tests the corrected subtitle, not the one sent. A separator that arrived as "Today" is
      // hidden on that day and appears as "Yesterday" on the next.
      if (subtitle === 'Today') return null;
      // If the response came on the card's own day, the title has only the steps until then. That number is too low now, so
      // the date replaces the title.
      const title = card.subtitle === 'Today' ? dayOf(card)?.format('dddd, MMMM D') : card.title;
      return { frameless: true, body: <FeedTimestampRow item={{ ...card, title, subtitle }} press={press} /> };
    },
  },

  sleep: {
    // A night needs both a score and a duration; a duration of 0 counts as missing.
    draw: ({ sleep, score }) =>
      sleep?.duration && score
        ? {
            color: 'dark',
            size: 'auto',
            gradient: true,
            body: <FeedSleepScore duration={sleep.duration} score={score} />,
          }
        : null,
    tap: openDay(),
  },

  workout: {
    draw: ({ data }, { viewer }) =>
      data ? { size: 'auto', body: <FeedWorkoutAttachment viewer={viewer} workout={data} /> } : null,
    tap({ data, type }, { navigate }) {
      // The details are opened by date, so a workout without a start time does nothing when
      // tapped.
      if (!data?.startTime) return;
      // Reads the `type` of the card, not that of the workout in `data`. Everything except "run"
      // and "bike" opens as "gym".
      const sportType = type === 'run' || type === 'bike' ? type : 'gym';
      const date = data.startTime;
      navigate('Details', {
        section: 'sport',
        period: 'event',
        item: data,
        date,
        sportType,
        from: 'algo',
        title: '',
      });
    },
  },

  breakfast: meal('breakfast', 'in morning'),
  lunch: meal('lunch', 'during the day'),
  dinner: meal('dinner', 'at night'),

  eating_window: {
    draw(card) {
      const date = dayOf(card);
      if (!date) return null;
      // Items without a time have no place on a timeline, so they are dropped here.
      const items = withoutMissing(card.data?.items).filter(({ time }) => time);
      // The timeline takes no touches itself, so that they reach the card and open the day.
      const body = (
        <View pointerEvents="none">
          <FoodTimingTimeline date={date} today={card.date === now().dayKey()} items={items} embedded />
        </View>
      );
      return { color: 'dark', size: 'auto', gradient: true, body };
    },
    tap: openDay('food'),
  },

  fasting_card: {
    // An unknown `daysSinceSignup` counts as 10, so the explanation appears only for viewers known
    // to have fewer than 10 days. Missing data still draws the card, with an empty fast.
    draw: ({ data }, { viewer }) => ({
      label: 'Fasting',
      color: 'dark',
      size: 'auto',
      gradient: true,
      body: <FeedFastingCard fast={data ?? {}} explained={(viewer.daysSinceSignup ?? 10) < 10} />,
    }),
    tap: openDay('food'),
  },

  mood_score: {
    // The order of the cases matters. A mood with a total gets the summary, and a mood whose total
    // is missing or 0 gets only the title. Without a mood, the card asks for one, unless
    // `latestMood` shows that it is already known.
    draw(card, inputs) {
      const mood = card.data?.mood;
      if (mood?.total)
        return { label: 'Mood', color: inputs.light ? 'light' : 'dark', body: <MoodScoreSummary mood={mood} /> };
      if (mood) return titleOnlyKind.draw(card, inputs);
      if (inputs.latestMood) return null;
      return { label: 'Mental Health Tracker', color: 'dark', size: 'auto', body: <MoodTrackerPlaceholder /> };
    },
    // Any mood in the data counts here, even one without a total, so the title-only form also
    // calls `handleMoodPress`.
    tap: ({ data }, { handleMoodPress, navigate }) => (data?.mood ? handleMoodPress() : navigate('MoodAdd')),
  },

  computer: {
    // `periodFirst` has to be set below because this kind has a `tap`, which would otherwise win
    // over a "weekly" or "monthly" press.
    draw: ({ title, time, data }, { viewer, light }) => ({
      color: light ? 'light' : 'dark',
      flush: true,
      gradient: true,
      body: <ProductivitySummary viewer={viewer} title={title} time={time} computer={data?.computer ?? {}} />,
    }),
    tap: openDay(),
    periodFirst: true,
  },

  places_timeline: {
    draw({ data, travels, time }, { viewer }) {
      const visits = withoutMissing(data);
      if (visits.length === 0 || !time) return null;
      const frame = { label: `Places on ${time.format('dddd')}`, size: 'auto', gradient: true };
      // A single visit means that the user went nowhere, so there is no route to draw.
      if (visits.length < 2) return { ...frame, color: 'dark', body: <NoTravels day={time} /> };
      const body = <FeedPlacesTimeline viewer={viewer} day={time} visits={visits} travels={withoutMissing(travels)} />;
      return { ...frame, color: 'black', body };
    },
    tap(card, inputs) {
      // Counts places that have an id but a missing or blank name. Up to two of them still open
      // the day's places; from three on, the tap opens the screen for unidentified places.
      const unidentified = withoutMissing(card.data).filter(({ id, name }) => id && !name?.trim());
      if (unidentified.length > 2) inputs.navigate('PlacesUnidentified', { from: 'algo' });
      else openDay('places')(card, inputs);
    },
  },

  todo_day: {
    draw(card, inputs) {
      const todos = withoutMissing(card.todos);
      // `todos` is empty if none of the user's goals has an objective for this day, for example at the weekend. The feed
      // then leaves out the card, but the life tab still uses it to show the day's habits.
      if (!card.time || !todos.length) return null;
      // One finished objective is not enough for the celebration: with a single one the title
      // stays "Today’s objectives".
      const allDone = todos.length >= 2 && todos.every(({ finished }) => finished);
      const day = card.date === now().dayKey() ? 'Today' : card.time.format('dddd');
      const title = allDone ? 'Completed all your goals! 🎉' : `${day}’s objectives`;
      // Goals can be added only to days with `daysSince` below 2 and with one or two objectives. A
      // missing `daysSince` counts as 2, which rules the button out.
      const canAdd = Boolean(card.todos) && todos.length < 3 && (card.daysSince ?? 2) < 2;
      const body = (
        <FeedObjectivesList
          title={title}
          todos={todos}
          handleGoalPress={(goal) => openGoal(goal, inputs)}
          handleGoalCreatePress={canAdd ? () => openCreateGoal(card, inputs) : undefined}
        />
      );
      // The mint of a completed list is the same in both themes; only the plain color follows
      // `light`.
      const plain = inputs.light ? 'light' : 'black';
      return { label: title, color: allDone ? 'mint' : plain, gradient: true, holdsButtons: true, body };
    },
    tap: openDay('habits'),
  },
} satisfies KindDefinitions;
