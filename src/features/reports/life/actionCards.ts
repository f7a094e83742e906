import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { daysOfExperiment } from '@/core/user/experimentDays';
import type { AcademyChapter } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { type CardKind, type CardOf, type DayTodo, type ProgrammeDay, withoutMissing } from '../cards/records';

/** One thing that the user could do next. */
export interface ActionCard {
  slug:
    | 'sleep'
    | 'workout_program'
    | 'experiment'
    | 'todo_day'
    | 'insight'
    | 'quiz'
    | 'academy_chapter'
    | 'daily_meditation';
  /** The id of the experiment that a tap on the card opens. Missing in all other cards. */
  id?: string;
  label: string;
  emoji?: string;
  iconSource?: PictureName;
  title?: string;
  subtitle?: string;
  actionLabel: string;
  days?: ProgrammeDay[];
  todos?: DayTodo[];
  /** 1 to 100. */
  percent?: number;
  meditationId?: string;
  nextWorkout?: string;
}

export interface DailyHabit {
  slug: string;
  title: string;
  done: boolean;
}

export interface ActionCardInputs {
  latestCard: <K extends CardKind>(slug: K) => CardOf<K> | undefined;
  habits: DailyHabit[];
  academy: AcademyChapter[];
  currentChapter: AcademyChapter;
  quizTaken: boolean;
}

type Candidate = (sources: ActionCardInputs) => ActionCard | undefined;

const NBSP = '\u00a0';
const EXPERIMENT_DAYS = 7;

/** Shown only in the morning, when last night's sleep is still news. */
const sleep: Candidate = ({ latestCard }) => {
  const card = latestCard('sleep');
  const hour = now().hour();
  if (card?.date !== now().dayKey() || hour < 6 || hour > 10 || card.title === 'No sleep tracked') return undefined;
  return {
    slug: 'sleep',
    label: 'SLEEP SCORE',
    emoji: '🌙',
    title: card.title,
    subtitle: `Slept ${TextUtils.durationFormat(card.sleep?.duration)}`,
    actionLabel: 'See the full report',
  };
};

/**
 * Shown until the user has done the program's first workout. After each workout, shown only from 36 to 88 hours later,
 * which leaves a day of rest.
 */
const workout: Candidate = ({ latestCard }) => {
  const card = latestCard('workout_program');
  const { program, lastProgramWorkout: last } = card?.data ?? {};
  if (!card?.title || !program) return undefined;
  const hours = last?.endTime ? now().diff(last.endTime, 'hour', true) : 0;
  if (last && !(hours > 36 && hours < 88)) return undefined;
  const lastNumber = last ? Number(last.workoutType?.split('_')[1]) || 1 : 0;
  const next = (lastNumber % 3) + 1;
  const since = last ? `You did the last workout ${TextUtils.measureTimestamp(last.endTime)}. ` : '';
  return {
    slug: 'workout_program',
    label: 'Strength Coach',
    iconSource: 'academy/color/muscle.png',
    title: TextUtils.titleCase(program),
    subtitle: `${since}It’s${NBSP}time for the next full-body workout in the program!`,
    nextWorkout: `${program}_${next}`,
    actionLabel: `Start workout ${next}`,
  };
};

const experiment: Candidate = ({ latestCard }) => {
  const card = latestCard('experiment');
  const { id, habit, review } = card?.data?.experiment ?? {};
  const { first } = daysOfExperiment(card?.data?.experiment ?? {});
  if (!card || !first) return undefined;
  const day = now().diff(first, 'day') + 1;
  // The card stays for one more day after the experiment, so that the user can review the results. It disappears as soon as
  // there is a review, which may be some hours before the experiment ends.
  if (day > EXPERIMENT_DAYS + 1 || review?.length) return undefined;
  const common = {
    slug: 'experiment',
    id,
    title: card.title,
    emoji: habit?.icon,
    days: withoutMissing(card.data?.days),
  } as const;
  if (day > EXPERIMENT_DAYS)
    return {
      ...common,
      label: 'Experiment Finished',
      subtitle: 'Review your notes and data from the past week to see if the experiment was a success.',
      actionLabel: 'Review your results',
    };
  const benefit = TextUtils.getBenefitById(habit?.benefitId)?.toLowerCase().replace(' ', NBSP);
  return {
    ...common,
    label: 'Current Experiment',
    subtitle: benefit ? `Day ${day} of experiment to ${benefit}` : `Day ${day} of experiment`,
    actionLabel: 'Update your progress',
  };
};

const todo: Candidate = ({ latestCard, habits }) => {
  const card = latestCard('todo_day');
  const todos = withoutMissing(card?.todos);
  const total = todos.length + habits.length;
  if (card?.date !== now().dayKey() || !card.title || total === 0) return undefined;
  const done = todos.filter(({ finished }) => finished).length + habits.filter((habit) => habit.done).length;
  // The user is praised when everything is done. With more than four entries, one may be left undone.
  const great = done >= (total > 4 ? total - 1 : total);
  const plainTitle = todos.length ? 'Today' : 'Habits Today';
  return {
    slug: 'todo_day',
    label: 'Today',
    emoji: great ? '🎉' : '🎯',
    title: great ? 'Great work!' : plainTitle,
    subtitle: card.subtitle,
    percent: Math.max(1, (100 * done) / total),
    todos: todos.length ? todos : undefined,
    actionLabel: 'See Progress',
  };
};

const insight: Candidate = ({ latestCard, academy }) => {
  const card = latestCard('insight');
  const current = card?.data?.insight;
  if (!card?.title || card.data?.empty || !current) return undefined;
  return {
    slug: 'insight',
    label: 'Academy Insight',
    iconSource: academy.find(({ slug }) => slug === current.chapter)?.iconImage,
    title: current.title,
    subtitle: current.recommendation,
    days: withoutMissing(card.data?.days),
    actionLabel: 'See Today’s Insight',
  };
};

const quiz: Candidate = ({ quizTaken }) =>
  quizTaken
    ? undefined
    : {
        slug: 'quiz',
        label: 'MEASURE YOUR LIFESPAN',
        emoji: '🧬',
        title: 'Take the longevity quiz',
        subtitle:
          'Get a free assessment of your current health. This will take about 5 minutes. You should be somewhere where you can sit in order to do the test',
        actionLabel: 'Start the quiz',
      };

const chapter: Candidate = ({ currentChapter: { title, iconImage } }) => ({
  slug: 'academy_chapter',
  label: 'Life Academy',
  iconSource: iconImage,
  title,
  subtitle: `Continue with the guides & insights in the ${title ?? 'current'} chapter of the Academy`,
  actionLabel: 'Continue Chapter',
});

const meditation: Candidate = ({ latestCard }) => {
  const card = latestCard('daily_meditation');
  const { title, subtitle, description, meditationId } = card?.data ?? {};
  return (
    card && {
      slug: 'daily_meditation',
      label: 'MEDITATION OF THE DAY',
      emoji: '🧠',
      title: title && subtitle === 'Breathwork' ? `${title} Breathwork` : title,
      subtitle: description,
      meditationId,
      actionLabel: 'Start Now',
    }
  );
};

const MOST_URGENT_FIRST = [sleep, workout, experiment, todo, insight, quiz, chapter, meditation];

/** Returns everything that the user could do now, the most urgent first. Only the meditation may lack a title. */
export const buildCardsStack = (sources: ActionCardInputs): ActionCard[] =>
  MOST_URGENT_FIRST.flatMap((candidate) => {
    const card = candidate(sources);
    return card?.title || card?.slug === 'daily_meditation' ? [card] : [];
  });
