import type { Attribute, Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, type Day, daysFrom, formatUtc, seededId, weekdayOf } from '../life';
import { DayFacts, formatDuration, formatMeasure, measureOf } from '../measures';
import { Store } from '../store/store';
import { WrittenRecords } from '../written';
import { coachOfMemberAt } from './clients';

export interface Question {
  id: string;
  question: string;
  answer?: string;
  trainer_id?: string;
}

export interface Insight {
  id: string;
  title: string;
  description: string;
  recommendation: string;
  category: string;
  slug: string;
  insight_type: 'congrats' | 'warning' | 'setup' | 'missing' | 'note';
  /** Higher is more urgent. */
  severity_score: number;
  creator_user_id: string;
  created_time: string;
  read_time?: string;
  /** Below 0 until the member rates it. */
  rating: number;
  recommendation_text?: string;
  feedback?: string;
  completed?: boolean;
  questions: Question[];
  [more: string]: unknown;
}

type Finding = Pick<Insight, 'title' | 'description' | 'recommendation' | 'insight_type' | 'severity_score'>;

/** The data that a coach sees on the morning of `day`. */
class View {
  constructor(
    private readonly backend: Backend,
    readonly owner: Person,
    readonly day: Day,
  ) {}

  /** Returns the data of several days, counted back from `day`: `facts(7, 1)` returns the seven days before it. */
  facts(from: number, to: number): DayFacts[] {
    return daysFrom(addDays(this.day, -from), addDays(this.day, -to)).map(
      (day) => new DayFacts(this.backend, this.owner, day),
    );
  }
  values(type: string, from: number, to: number, counts: (day: Day) => boolean = () => true): number[] {
    return this.facts(from, to).flatMap((facts) => (counts(facts.day) && measureOf(type)?.of(facts)) || []);
  }
  mean(type: string, from: number, to: number, counts?: (day: Day) => boolean): number | undefined {
    const values = this.values(type, from, to, counts);
    return values.length > 2 ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined;
  }
  say(type: string, value: number): string {
    const measure = measureOf(type);
    return measure ? formatMeasure(measure, value, this.owner.user.display_preferences.units) : '';
  }
}

const isWeekend = (day: Day) => weekdayOf(day) > 4;
const isWorkday = (day: Day) => weekdayOf(day) < 5;
const weekdays = ['Mondays', 'Tuesdays', 'Wednesdays', 'Thursdays', 'Fridays', 'Saturdays', 'Sundays'];

/** Looks for one pattern in the data. `find` returns undefined if it is not there. */
interface Check {
  slug: string;
  category: string;
  /**
   * In the sample data, the coach writes the insight this many days before `referenceDay`. A newly chosen coach writes it
   * this many days before the end of the `FIRST_ROUND`, or not at all if the member had not chosen this coach by then.
   */
  written: number;
  /** What was added to the insight later, in the sample data. */
  sequel?: Partial<Pick<Insight, 'recommendation_text' | 'feedback' | 'completed'>> & {
    asked?: [question: string, answer: string];
  };
  find(view: View): Finding | undefined;
}

const wearAtNight: Finding = {
  title: 'Wear your watch at night',
  description:
    'Your heart says the most about you while you’re asleep. With a few weeks of data, I can see how well you recover.',
  recommendation: 'Charge your watch in the morning instead of overnight.',
  insight_type: 'setup',
  severity_score: 5,
};

const checks: readonly Check[] = [
  {
    slug: 'weekend_sleep',
    category: 'sleep',
    written: 2,
    sequel: {
      feedback:
        'Half an hour doesn’t sound like much, but it adds up to a whole night every few weeks. Which evening is the hardest for you?',
      recommendation_text: 'Sleeping in on weekends gives you a little jet lag every Monday.',
    },
    find(view) {
      const [work, free] = [view.mean('sleep', 28, 1, isWorkday), view.mean('sleep', 28, 1, isWeekend)];
      if (!work || !free || free - work < 1200) return undefined;
      return {
        title: `You sleep ${formatDuration(free - work)} longer on your days off`,
        description: `You get ${formatDuration(work)} on work nights and ${formatDuration(free)} on weekends. Your body is catching up on the sleep it missed during the week.`,
        recommendation:
          'From Sunday to Thursday, go to bed half an hour earlier and leave your phone outside the bedroom.',
        insight_type: 'warning',
        severity_score: 58,
      };
    },
  },
  {
    slug: 'quiet_weekday',
    category: 'steps',
    written: 9,
    sequel: { feedback: 'I saw the walk on your timeline. Keep it up!', completed: true },
    find(view) {
      const means = [0, 1, 2, 3, 4].map((weekday) => view.mean('steps', 60, 1, (day) => weekdayOf(day) === weekday));
      const known = means.filter((value) => value !== undefined);
      const least = Math.min(...known);
      const usual = known.reduce((sum, value) => sum + value, 0) / known.length;
      if (known.length < 5 || usual - least < 700) return undefined;
      return {
        title: `${weekdays[means.indexOf(least)]} are your quietest days`,
        description: `You take ${view.say('steps', least)} on those days, compared with ${view.say('steps', usual)} on an average workday.`,
        recommendation: 'Schedule a twenty-minute walk right after lunch on that day.',
        insight_type: 'note',
        severity_score: 24,
      };
    },
  },
  {
    slug: 'resting_heart',
    category: 'rhr',
    written: 17,
    sequel: {
      feedback: 'This is the number I’m happiest about.',
      completed: true,
      asked: ['Can it get too low?', 'Not at your level. But tell me if you ever feel dizzy when you stand up.'],
    },
    find(view) {
      const [now, before] = [view.mean('rhr', 14, 1), view.mean('rhr', 200, 140)];
      if (!now || !before || before - now < 1) return undefined;
      return {
        title: `Your resting heart rate is down to ${view.say('rhr', now)}`,
        description: `Six months ago it was ${view.say('rhr', before)}. Your heart now does the same work with fewer beats. Those long runs are paying off.`,
        recommendation: 'Keep doing one slow run a week, at a pace where you can still talk.',
        insight_type: 'congrats',
        severity_score: 10,
      };
    },
  },
  {
    slug: 'infection',
    category: 'heartrest',
    written: 34,
    find(view) {
      const ill = view.facts(4, 0).filter(({ plan }) => plan.story === 'cold').length;
      const [now, before] = [view.mean('rhr', 3, 0), view.mean('rhr', 45, 10)];
      if (!ill || !now || !before || now <= before) return undefined;
      return {
        title: 'Your heart knew about the cold first',
        description: `Your resting heart rate is ${Math.round(now - before)} beats higher than last month. That’s your immune system at work.`,
        recommendation: 'Don’t run until it’s been back to normal for two days.',
        insight_type: 'warning',
        severity_score: 78,
      };
    },
  },
  {
    slug: 'focus',
    category: 'computer',
    written: 48,
    find(view) {
      const [focus, hours] = [view.mean('focus', 30, 1, isWorkday), view.mean('computer', 30, 1, isWorkday)];
      if (!focus || !hours) return undefined;
      return {
        title: `${Math.round(focus)}% of your screen time is real work`,
        description: `You spend ${formatDuration(hours)} at the computer on an average workday. The rest goes to news and videos in the evening.`,
        recommendation: 'Close your laptop at 9 p.m. Your shows can wait until Saturday.',
        insight_type: 'note',
        severity_score: 18,
      };
    },
  },
  {
    slug: 'weight',
    category: 'weight',
    written: 62,
    find(view) {
      const [now, before] = [view.mean('weight', 20, 1), view.mean('weight', 130, 100)];
      if (!now || !before || before - now < 0.6) return undefined;
      return {
        title: `You have lost ${view.say('weight', before - now)} in three months`,
        description:
          'You did it slowly enough to last. And you kept up your strength workouts, so you lost fat and not muscle.',
        recommendation: 'Weigh yourself two or three times a week, always before breakfast.',
        insight_type: 'congrats',
        severity_score: 12,
      };
    },
  },
  {
    slug: 'wear_at_night',
    category: 'sleep',
    written: 84,
    sequel: {
      feedback: 'I can see your nights now. Thank you!',
      asked: ['Does it matter which wrist?', 'Not really. Wear it snugly, a finger’s width above the wrist bone.'],
      completed: true,
      recommendation_text: 'Most watches charge fully in the time it takes to shower and have breakfast.',
    },
    // This advice is for members whose nights are not tracked. Sample members got it before `referenceDay` and have
    // followed it, so it stays in their data although their nights are tracked now.
    find: (view) => (view.day < view.owner.life.referenceDay || !view.mean('sleep', 14, 1) ? wearAtNight : undefined),
  },
  {
    slug: 'protein',
    category: 'food',
    written: 87,
    find(view) {
      const days = view.values('protein', 21, 1);
      const enough = days.filter((grams) => grams >= 90).length;
      if (days.length < 7) return undefined;
      return {
        title: `Enough protein on ${enough} of ${days.length} days`,
        description:
          'You get plenty at lunch and dinner. Breakfast is mostly oats and fruit, though, so you’re hungry again by eleven.',
        recommendation: 'Add yogurt, eggs or a spoonful of nut butter to your breakfast.',
        insight_type: 'missing',
        severity_score: 38,
      };
    },
  },
];

/**
 * A newly chosen coach writes insights for this many days. The first one, on the day after the choice, is the advice to
 * wear the watch at night.
 */
const FIRST_ROUND = 85;

const nothing = new WrittenRecords(new Store());

const idFor = (day: Day, owner: Person, slug: string): string => seededId(day, owner.id, 'insight', slug);

/**
 * Returns the day with which the ids of a chosen coach's insights begin. This is the day of the choice, in UTC. In an
 * earlier version, it was the day in the member's time zone. If the member has read insights with such ids, their day is
 * still returned, so that the insights stay read.
 */
function idDayOf({ written }: Backend, owner: Person, { created_time }: Attribute): Day {
  const chosen = created_time.slice(0, 10);
  const wasRead = (day: Day) =>
    checks.some(({ slug }) => {
      const insight = written.withEdits<Pick<Insight, 'id' | 'read_time'>>(owner, { id: idFor(day, owner, slug) });
      return insight?.read_time !== undefined && insight.read_time > created_time;
    });
  return [chosen, addDays(chosen, -1), addDays(chosen, 1)].find(wasRead) ?? chosen;
}

/** The insights that coaches have written for a member, newest first, with all later changes. */
export function insightsOf(backend: Backend, owner: Person): Insight[] {
  const { life, attributes, sample } = owner;
  const choiceAmong = (some: readonly Attribute[]) => some.find(({ slug }) => slug === 'coach_select');
  const [choice, first] = [choiceAmong(attributes), choiceAmong(sample.attributes)];
  /**
   * Returns the insights that a coach has written up to the day `last`, but only from days on which the member had this
   * coach.
   */
  const writtenBy = (coachId: string, last: Day, idDay: Day, seen = backend): Insight[] =>
    checks.flatMap(({ written, sequel, find, ...about }) => {
      const day = addDays(last, -written);
      const time = life.at(day, 9.5);
      const isCoach = time <= life.now() && coachOfMemberAt(backend, owner, time)?.id === coachId;
      const finding = isCoach && find(new View(seen, owner, day));
      if (!finding) return [];
      const id = idFor(idDay, owner, about.slug);
      return {
        id,
        creator_user_id: coachId,
        created_time: formatUtc(time),
        rating: -1,
        questions: [],
        ...about,
        ...finding,
      };
    });

  // Users' ratings are stored under the ids of these sample insights, so the ids must not change. That's why they contain a
  // fixed day: in earlier versions, an insight's own day changed with the time zone. `asLived` leaves out the records that
  // users have added, because newer data must not change an old insight.
  const asLived = { ...backend, written: nothing };
  const begun = (first ? writtenBy(first.value, life.referenceDay, '2020-01-01', asLived) : []).map(
    (insight, i): Insight => {
      const { asked, ...sequel } = checks.find(({ slug }) => slug === insight.slug)?.sequel ?? {};
      const [question = '', answer] = asked ?? [];
      const id = seededId('2020-01-01', owner.id, 'question', insight.slug);
      return {
        ...insight,
        ...sequel,
        // The newest insight is still unread.
        read_time: i ? formatUtc(Date.parse(insight.created_time) + 5_400_000) : undefined,
        rating: i > 1 ? 4 + (i % 2) : -1,
        questions: asked ? [{ id, question, answer, trainer_id: insight.creator_user_id }] : [],
      };
    },
  );
  const isNew = choice && choice.value !== first?.value;
  const lastOf = ({ created_time }: Attribute) => addDays(life.dayAt(Date.parse(created_time)), FIRST_ROUND);
  const since = isNew ? writtenBy(choice.value, lastOf(choice), idDayOf(backend, owner, choice)) : [];
  return backend.written.recordsOn(owner, 'insight', life.today(), [...since, ...begun]);
}
