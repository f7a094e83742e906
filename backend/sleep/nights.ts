import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, dice, idOf, type Night, type Plan, utc } from '../life';

export interface NightRecord {
  /** Much longer than an ordinary id when the night is assembled: by this the app knows that it can't be edited. */
  id?: string;
  key: Day;
  date: Day;
  service?: string;
  source?: string;
  duration?: number;
  start_time?: string;
  end_time?: string;
  resting_actual?: number;
  hrv?: { average: number; max: number };
  rhr?: { average: number };
  items?: (Sleep & { sleep_type: string })[];
  missing?: true;
}

interface Sleep {
  id: string;
  start_time: string;
  end_time: string;
  service: string;
  source?: string;
  heartrates?: { avg_heartrate: number };
}

type Recorder = Pick<Sleep, 'service' | 'source'>;

function recorderOf(owner: Person, { predicted }: Night): Recorder {
  if (predicted) return { service: 'predicted' };
  return owner.services.has('oura') ? { service: 'oura' } : { service: 'healthkit', source: 'Watch' };
}

const seconds = ({ start_time, end_time }: Pick<Sleep, 'start_time' | 'end_time'>): number =>
  Math.round((Date.parse(end_time) - Date.parse(start_time)) / 1000);

/** The time in bed and the sleep in it, which on some nights is broken once. */
function stretches(day: Day, night: Night, recorder: Recorder): (Sleep & { sleep_type: string })[] {
  const { id, start, end, asleep, predicted, restingBpm } = night;
  const awake = end - start - asleep * 1000;
  const chance = dice(id, 'stretches');
  const broken = chance.chance(0.3);
  const from = start + awake * (broken ? 0.4 : 1);
  const wakes = from + (end - from) * chance.between(0.5, 0.75);
  const item = (number: number, from: number, to: number, sleep_type: string) => ({
    id: idOf(day, id, number),
    start_time: utc(from),
    end_time: utc(to),
    ...recorder,
    ...(sleep_type === 'Asleep' && !predicted && { heartrates: { avg_heartrate: restingBpm } }),
    sleep_type,
  });
  if (predicted) return [item(1, start, end, 'Asleep')];
  return [
    item(0, start, end, 'InBed'),
    ...(broken
      ? [item(1, from, wakes, 'Asleep'), item(2, wakes + awake * 0.6, end, 'Asleep')]
      : [item(1, from, end, 'Asleep')]),
    // Now and then the phone has noted the time in bed as well.
    ...(broken && chance.chance(0.3)
      ? [{ ...item(3, from, end, 'InBed'), service: 'healthkit', source: 'Phone' }]
      : []),
  ];
}

function heartIn({ end, restingBpm }: Night, { hrv }: Plan): Pick<NightRecord, 'hrv' | 'rhr'> {
  const asleep = hrv.filter(({ time }) => time <= end);
  const average = Math.round(asleep.reduce((sum, { value }) => sum + value, 0) / asleep.length);
  return {
    hrv: asleep.length ? { average, max: Math.max(...asleep.map(({ value }) => value)) } : undefined,
    rhr: { average: restingBpm },
  };
}

const verdicts = [
  [85, 'A great night. You should feel fully recharged.'],
  [70, 'A good night, with a little room for more.'],
  [55, 'A fair night. An earlier bedtime would help.'],
] as const;

const outOf100 = (points: number): number => Math.round(Math.min(100, Math.max(10, points)));

/** What was not measured has no score. */
export function scoreOf(total: number, { duration = 0, hrv, rhr, items = [] }: NightRecord) {
  const count = (type: string) => items.filter(({ sleep_type }) => sleep_type === type).length;
  return {
    total,
    label: verdicts.find(([least]) => total >= least)?.[1] ?? 'A rough night. Take it easy today.',
    duration_score: outOf100(98 - Math.abs(duration / 3600 - 7.9) * 16),
    ...(rhr && { rhr_score: outOf100(100 - (rhr.average - 48) * 2.2), rhr_value: rhr.average }),
    ...(hrv && {
      hrv_score: outOf100(hrv.average + 22),
      hrv_max_score: outOf100(hrv.max + 15),
      hrv_max_value: Math.round(hrv.max),
    }),
    interruptions: Math.max(0, count('Asleep') - 1),
    sleep: { overlaps: count('InBed') > 1 },
  };
}

/** A sleep that somebody entered counts before what the phone recorded. */
export function nightOn({ written }: Backend, owner: Person, day: Day): { night: NightRecord; score?: number } {
  const plan = owner.life.planOf(day);
  const { night } = plan;
  const [entered] = written.over<Sleep>(owner, 'sleep', day, []).reverse();
  if (entered) {
    const duration = seconds(entered);
    const items = [{ ...entered, sleep_type: 'Asleep' }];
    const resting_actual = night?.restingBpm;
    const score = Math.round(Math.max(20, 92 - Math.abs(duration / 3600 - 7.9) * 11));
    return { night: { ...entered, key: day, date: day, source: 'user', duration, resting_actual, items }, score };
  }
  const items = written
    .over(owner, 'sleep-stretch', day, night ? stretches(day, night, recorderOf(owner, night)) : [])
    .sort((a, b) => Date.parse(a.start_time) - Date.parse(b.start_time));
  const asleep = items.filter(({ sleep_type }) => sleep_type === 'Asleep');
  const [first] = items;
  const [last] = [...items].sort((a, b) => Date.parse(b.end_time) - Date.parse(a.end_time));
  if (!night || night.missing || !asleep.length || !first || !last)
    return { night: { key: day, date: day, missing: true } };
  return {
    night: {
      id: `${night.id}-${first.id}`,
      key: day,
      date: day,
      ...recorderOf(owner, night),
      ...(!night.predicted && heartIn(night, plan)),
      duration: asleep.reduce((sum, item) => sum + seconds(item), 0),
      start_time: first.start_time,
      end_time: last.end_time,
      resting_actual: night.restingBpm,
      items,
    },
    score: night.score,
  };
}

/** What the phone's rest tells about a night, also where no night was recorded. */
export function guessOn({ life }: Person, day: Day) {
  const { night } = life.planOf(day);
  if (!night) return undefined;
  const [start_time, end_time] = [utc(night.start), utc(night.end)];
  return {
    key: day,
    start_time,
    end_time,
    duration: seconds({ start_time, end_time }),
    daytime_sleep: false,
    service: 'predicted',
  };
}
