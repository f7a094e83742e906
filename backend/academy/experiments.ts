import { experimentSpan } from '../../src/core/user/experimentSpan';
import type { Person } from '../account/person';
import { sampleId } from '../account/samplePeople';
import type { Backend } from '../backend';
import { type IsTopicVisible, seesAllTopics } from '../gate';
import { addDays, type Day, daysFrom, daysUntil, formatUtc, seededId, seededRandom } from '../life';
import { isScoreComparable, scoreFactorsOf, totalScore, visibleFactors } from '../measures';
import { NO_DAY } from '../written';
import { type Habit, habitFor, habits } from './habits';
import type { Review } from './reviews';

export interface LogEntry {
  id: string;
  time: string;
  activity: string;
  duration: number;
  amount: number;
  difficulty: number;
  intensity: number;
}
export interface Note {
  id: string;
  time: string;
  text: string;
}

/** An experiment as it is stored. Responses also contain its habit and the changed measures. */
export interface Experiment {
  id: string;
  user_id: string;
  habit_id: string;
  start_time: string;
  end_time: string;
  intention: string;
  iteration: number;
  success?: boolean;
  log_entries: LogEntry[];
  notes: Note[];
  review: Review[];
}

/**
 * `ago`: how many days before `referenceDay` the experiment began. `logged`: after how many log entries the user stopped
 * logging.
 */
type Trial = [title: string, ago: number, success?: boolean, verdict?: string, logged?: number];

/**
 * The experiments of sample members with installed habits. A habit is installed after two experiments with it have
 * succeeded. The last experiment is still running.
 */
const tried: readonly Trial[] = [
  ['Morning Sunshine', 300, true, 'I have my coffee on the front steps now, and I fall asleep faster.'],
  [
    'Set phone to greyscale',
    268,
    false,
    'I kept turning it off to look at photos, and then forgot to turn it back on.',
  ],
  ['Breathwork', 236, true, 'Five minutes before the first call. The calls have not changed, I have.'],
  ['Morning Sunshine', 196, true, 'Still good. It is harder in the rain, so I count the walk to the train.'],
  ['Avoiding Snacking', 168, true, 'The first afternoon was long. With a real lunch it was easy.'],
  ['Breathwork', 140, true, 'I can tell when I’ve skipped it.'],
  ['Avoiding Snacking', 104, true, 'It works everywhere except at my mother’s house.'],
  ['Wear an eye mask', 54, false, 'It ended up somewhere in the sheets every night.'],
  ['Morning Mobility Routine', 3],
];
/**
 * Theo has succeeded twice with cold showers, so the app offers to install them as a permanent habit. He has not written
 * the reviews of his last two experiments.
 */
const triedByTheo: readonly Trial[] = [
  ['Cold Showers', 88, true, 'Thirty seconds are enough. I’m awake before my coffee.'],
  ['Cold Showers', 60, true, 'Harder in the fall, but still worth it.'],
  ['Drink Matcha', 31, undefined, undefined, 1],
  ['Plank Daily', 10],
];
const DAYS = 7;
const remarks = ['Easier than yesterday.', 'Almost forgot it.', 'Did it with a friend.', 'Slept well afterward.'];

function sampleExperiment(owner: Person, [title, ago, success, verdict, logged]: Trial, iteration: number): Experiment {
  const { life } = owner;
  const habit = habits.find((one) => one.title === title);
  const first = addDays(life.referenceDay, -ago);
  const time = (day: Day, hour: number) => life.at(day, hour);
  // What users have added to an experiment is stored under these ids, so they must not change. That's why they contain a
  // fixed day: in earlier versions, the experiment's first day changed with the time zone.
  const id = (kind: string, ...more: (string | number)[]) =>
    seededId('2020-01-01', owner.id, kind, title, iteration, ...more);
  const chance = seededRandom(owner.id, title, iteration);
  const done = daysFrom(first, addDays(first, DAYS - 1))
    .filter((day) => chance.chance(success === false ? 0.5 : 0.9) && time(day, 20.5) < life.now())
    .slice(0, logged);
  return {
    id: id('experiment'),
    user_id: owner.id,
    habit_id: habit?.id ?? '',
    start_time: formatUtc(time(first, 0)),
    end_time: formatUtc(time(addDays(first, DAYS - 1), 17)),
    intention: habit?.description ?? '',
    iteration,
    success,
    log_entries: done.map((day, i) => ({
      id: id('log', i),
      time: formatUtc(time(day, 20.5)),
      activity: title,
      duration: habit?.duration || 300,
      amount: 1,
      difficulty: chance.whole(2, 5),
      intensity: 5,
    })),
    notes: done.slice(1, 3).map((day, i) => ({
      id: id('note', i),
      time: formatUtc(time(day, 20.6)),
      // The text is chosen by a random generator of its own. The log entries take their values from `chance`. If the notes
      // did, too, each new log entry would change their texts.
      text: seededRandom(owner.id, title, day).pick(remarks),
    })),
    review: verdict
      ? [
          {
            id: id('review'),
            rating: success ? 5 : 2,
            ease: success ? 4 : 2,
            effect: success ? 4 : 1,
            description: verdict,
          },
        ]
      : [],
  };
}

/**
 * Returns the sample experiments of a person. Besides Theo, only people whose sample data contain an installed habit (the
 * attribute "habit1") have any. Habits that users install later don't add sample experiments.
 */
function trialsOf({ id, sample }: Person): readonly Trial[] {
  if (id === sampleId('theo')) return triedByTheo;
  return sample.attributes.some(({ slug }) => slug === 'habit1') ? tried : [];
}

/**
 * Returns all experiments of a user, the earliest first. Includes later edits, such as a note that the user added to a
 * sample experiment.
 */
export function experimentsOf({ written }: Backend, owner: Person): Experiment[] {
  const times = new Map<string, number>();
  const past = trialsOf(owner).map((trial) => {
    const iteration = (times.get(trial[0]) ?? 0) + 1;
    times.set(trial[0], iteration);
    return sampleExperiment(owner, trial, iteration);
  });
  return written.recordsOn(owner, 'experiment', NO_DAY, past);
}

const compared = ['sleep_seconds', 'rhr_bpm', 'hrv_ms', 'mood', 'stress', 'activity_steps', 'pounds', 'total'] as const;

/** An experiment's first and last day. */
export function experimentDays({ life }: Person, { start_time, end_time }: Experiment): { from: Day; to: Day } {
  const start = Date.parse(start_time);
  const day = life.dayAt(start);
  return experimentSpan(start, Date.parse(end_time), life.at(day, 0) === start ? day : undefined);
}

/** The measures of the health score when the experiment began and when it ended (or now), and their changes. */
function changesOf(backend: Backend, owner: Person, experiment: Experiment, sees: IsTopicVisible) {
  const { from, to } = experimentDays(owner, experiment);
  const first = addDays(from, -1);
  const last = [to, addDays(owner.life.today(), -1)].sort()[0] ?? first;
  const factors = (day: Day): Record<string, number> => visibleFactors(sees, scoreFactorsOf(backend, owner, day));
  const [earlier, begun] = [factors(first), factors(from)];
  // A measure that was not tracked before the experiment is compared with its value on the first day of the experiment.
  const before = { ...begun, ...earlier };
  const after = factors(daysUntil(first, last) > 0 ? last : first);
  // The total score is only compared if everything that was tracked at the start is also tracked at the end. Otherwise it
  // could seem to rise for a user who has given up, and tracked nothing but one good night.
  const scored = [earlier, begun].find((factors) => isScoreComparable(after, factors));
  const values = (breakdown: Record<string, number>, score = breakdown) => {
    const of: Record<string, number> = { ...breakdown, total: (scored && totalScore(score)) || 0 };
    return Object.fromEntries(compared.flatMap((name) => (of[name] ? [[name, Math.round(of[name])]] : [])));
  };
  const start_values = values(before, scored);
  const end_values = values(after);
  const delta_values = Object.fromEntries(
    Object.entries(start_values).map(([name, value]) => {
      const change = (end_values[name] ?? value) - value;
      // The app expects the change in sleep in seconds, and all others in percent.
      return [name, name === 'sleep_seconds' ? change : Math.round((change / value) * 100)];
    }),
  );
  return { start_values, end_values, delta_values };
}

const habitOf = ({ habit_id }: Experiment): Habit | undefined => habits.find(({ id }) => id === habit_id);

/** The experiment as it is sent in responses. */
export function experimentFor(
  backend: Backend,
  owner: Person,
  experiment: Experiment,
  origin: string,
  sees = seesAllTopics,
) {
  const habit = habitOf(experiment);
  return { ...experiment, habit: habit && habitFor(habit, origin), ...changesOf(backend, owner, experiment, sees) };
}
