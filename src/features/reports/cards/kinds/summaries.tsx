/*
 * Draws summary cards such as the weekly report, the latest weight and the friends' leaderboard,
 * and says what a tap on them does. An entry of `summaryKinds` has a `draw`, which turns a card
 * and the shared inputs into colour, size and body, or into null where data that the kind needs is
 * missing. `tap` receives the card and inputs separately from `draw`, so the handlers in `targets`
 * check for themselves what they need. Two lookup tables pick a goal's colour and the screen
 * behind a part of the health score.
 */
import { createLookupTable, invertToLookupTable } from '@/core/text/tables/lookupTable';
import { WeekCard } from '@/shared/week';
import { Leaderboard } from '../bodies/Leaderboard';
import { ScoreChangeCard } from '../bodies/ScoreChangeCard';
import { getReadinessColors, LatestWeightTiles, MonthlyReport, Readiness, WeeklyGoal } from '../bodies/summaries';
import type { KindDefinitions } from '../cardKind';
import { withoutMissing } from '../records';
import { dayOf, openAnalytics, openGoal, openMonth, openWeek, openWeight, type TapHandler } from './targets';

/**
 * Written by theme for easy editing but looked up by goal type: `GOAL_THEMES.get('sleep')` gives
 * 'purple'. List a type under one theme only, because a lookup yields a single theme.
 */
const GOAL_THEMES = invertToLookupTable({
  green: ['steps', 'run_count', 'run_distance', 'bike_count', 'bike_distance', 'workout_count'],
  purple: ['meditation', 'sleep'],
  teal: ['focus', 'productive_hours'],
  orange: ['weight', 'bodyfat'],
});

const sleep = openAnalytics('sleep', 'algo');
const exercise = openAnalytics('exercise', 'feed');
const mood: TapHandler = (_, { handleMoodPress }) => handleMoodPress();

/** The screen with more details on each part of the health score. */
const SCORE_PARTS = createLookupTable<TapHandler>({
  heart_resting: sleep,
  sleep_duration: sleep,
  readiness: sleep,
  heart_hrv: sleep,
  mood_energy: mood,
  stress: mood,
  activity_steps: openAnalytics('steps', 'feed'),
  activity_workouts: exercise,
  vo2max: exercise,
  meditation: openAnalytics('meditation', 'feed'),
  focus: openAnalytics('computer', 'feed'),
});

/** Cards that sum up several days. */
export const summaryKinds = {
  weekly_report: {
    draw({ start, title }, { viewer, handleDayPress }) {
      if (!start) return null;
      // The week includes its first day, so a start on the 1st ends at the close of the 7th.
      const end = start.add(6, 'days').endOf('day');
      const body = <WeekCard start={start} end={end} title={title} viewer={viewer} handleDayPress={handleDayPress} />;
      return { color: 'week', flush: true, holdsButtons: true, body };
    },
    tap: openWeek,
  },

  monthly_report: {
    draw(card, { viewer }) {
      const month = dayOf(card)?.startOf('month');
      return month
        ? { color: 'week', flush: true, body: <MonthlyReport title={card.title} month={month} viewer={viewer} /> }
        : null;
    },
    tap: openMonth,
    periodFirst: true,
  },

  weekly_goal: {
    // The goal's type decides the colour first, then the card's own colour, and 'dark' is the last
    // resort.
    draw: ({ goal, color }, { viewer }) =>
      goal?.slug && goal.endTime
        ? {
            label: 'Weekly goal',
            color: GOAL_THEMES.get(goal.goalType) ?? color ?? 'dark',
            flush: true,
            gradient: true,
            body: <WeeklyGoal goal={goal} viewer={viewer} />,
          }
        : null,
    tap: ({ goal }, inputs) => openGoal(goal, inputs),
    periodFirst: true,
  },

  readiness: {
    // A readiness of 0 is treated like a missing one and draws nothing.
    draw({ title, subtitle, data }) {
      if (!data?.readiness) return null;
      const band = getReadinessColors(data.readiness);
      return {
        color: band.theme,
        size: 'auto',
        gradient: true,
        body: <Readiness band={band} title={title} subtitle={subtitle} />,
      };
    },
  },

  latest_weight: {
    draw: ({ data }, { viewer }) =>
      data?.weightString
        ? { color: 'dark', size: 'auto', gradient: true, body: <LatestWeightTiles weight={data} viewer={viewer} /> }
        : null,
    tap: openWeight,
  },

  hscore_diff: {
    draw: (card, { light }) => ({
      color: 'light',
      flush: true,
      body: <ScoreChangeCard item={card} light={light} />,
    }),
    // A category without an entry in `SCORE_PARTS` yields no handler, and the tap then does
    // nothing.
    tap: (card, inputs) => SCORE_PARTS.get(card.category)?.(card, inputs),
    periodFirst: true,
  },

  leaderboard_friends: {
    // `AlgoFeed` finds out whether this card is expanded by the same date, with the same fallback
    // for a missing one, so the two must change together.
    draw({ title, subtitle, data, date = '' }, { viewer, expanded, navigate, handleExpanded }) {
      const entries = withoutMissing(data);
      // Missing entries are dropped before counting, so a list of one friend and one null draws
      // nothing.
      if (entries.length < 2) return null;
      const body = (
        <Leaderboard
          title={title}
          subtitle={subtitle}
          entries={entries}
          viewer={viewer}
          expanded={expanded}
          handleProfilePress={(userId) => navigate('Profile', { from: 'algo', userId })}
          handleExpandPress={() => handleExpanded(date)}
        />
      );
      return { color: 'black', size: 'auto', body };
    },
    untappable: true,
  },
} satisfies KindDefinitions;
