import { Flux } from '@/core/flux';
import { DateTime } from '@/core/time';
import { nextMoment, noteNews } from './freshness';
import { ofSignIn } from './session';

/** Whoever asks for the latest ten misses one as soon as another comes: only what some days hold can vanish. */
const ABOUT_DAYS = /^(.*\/)(?:days|date)\/(\d{4}-\d\d-\d\d)\/(?:(\d{4}-\d\d-\d\d)\/)?[^?]*(.*)$/;

/** Each day brings new questions, and a browser may stay open for weeks. */
const MOST_ANSWERS = 300;

interface Question {
  /** The first and the last day, by whose clock they are told, and the moment before it was sent. */
  from: string;
  to: string;
  clock?: number;
  asked: number;
}

/** What the latest answer tells of a record. */
interface Sight {
  /** None once it is gone. */
  day?: string;
  question: Question;
  /** It was taken for gone before, and came again. */
  isBack?: boolean;
}

type Sights = Map<string, Sight>;

const memory = ofSignIn(() => ({
  /** By person and list, then by id. */
  records: new Map<string, Sights>(),
  /** By question and list, what came last. */
  answers: new Map<string, Sights>(),
  deletedAt: 0,
}));

/** The person has deleted something here, which no screen has to learn any more. */
export function noteDeletion(): void {
  memory().deletedAt = nextMoment();
}

type Received = Partial<Record<'id' | 'date' | 'startTime' | 'time' | 'createdTime' | 'endTime', unknown>> | null;

/** Most records stand on the day of their time, and food on the one that it names. */
function sightOf({ date, startTime, time, createdTime, endTime }: NonNullable<Received>, question: Question): Sight {
  if (typeof date === 'string') return { day: date, question: { from: date, to: date, asked: question.asked } };
  const moment = startTime ?? time ?? createdTime;
  const day = moment instanceof DateTime ? moment.dayKey() : '';
  const end = endTime instanceof DateTime ? endTime.dayKey() : day;
  if (day === end) return { day, question };
  // A night at home belongs to both of its days, whichever was asked for.
  const [from = day] = [day, question.from].sort();
  const [, to = end] = [question.to, end].sort();
  return { day, question: { ...question, from, to } };
}

function sightsOf(list: readonly Received[], question: Question): Sights {
  const sights: Sights = new Map();
  for (const record of list) if (typeof record?.id === 'string') sights.set(record.id, sightOf(record, question));
  return sights;
}

/**
 * Whether a question has to find a record of this day that another one has found. A journey or summer time moves records
 * from the first or last day to one that is not asked for.
 */
const covers = ({ from, to, clock }: Question, day: string, other: Question): boolean =>
  (day > from && day < to) || (other.from >= from && other.to <= to && (other.clock ?? clock) === clock);

/**
 * What an answer about some days should hold, and no longer does, was deleted on another device: the stores let go of it.
 * What has moved to another day leaves its old one before the answer that tells so is filed. `asked` is the moment before
 * the question was sent, or 0 for a kept answer. Gives whether to send it again: the answer was slow, and newer ones have
 * told otherwise.
 */
export function noteVanished(address: string, answer: object, asked: number): boolean {
  const [, person, from, to = from, options] = ABOUT_DAYS.exec(address) ?? [];
  if (!from || !to) return false;
  const { records, answers, deletedAt } = memory();
  const question: Question = { from, to, clock: new Date().getTimezoneOffset(), asked };
  const lists = Object.entries(answer).flatMap(([name, list]) => {
    if (!Array.isArray(list)) return [];
    const sights = sightsOf(list, question);
    // Sums of days stand under the same name as what they sum up.
    if (list.length && !sights.size) return [];
    const key = `${person}${options} ${name}`;
    const known = records.get(key) ?? new Map<string, Sight>();
    records.set(key, known);
    return [{ key: `${address} ${question.clock} ${name}`, sights, known }];
  });

  for (const { sights, known } of lists)
    for (const [id, { day }] of sights) {
      const last = known.get(id);
      if (last && last.day !== day && last.question.asked > asked) return true;
    }

  const isHere = (id: string) => lists.some(({ sights }) => sights.has(id));
  const vanished = new Map<string, Sight>();
  for (const { key, sights, known } of lists) {
    const before = answers.get(key);
    for (const [id, last] of known) {
      const { day, question: other, isBack } = last;
      if (sights.has(id) || day === undefined || other.asked > asked || isHere(id)) continue;
      // Another question may have found it on another day since, or among other ones: then it has moved.
      const wasHere = before?.get(id)?.day === day && other.from <= to && other.to >= from;
      if (!wasHere && (isBack || !covers(question, day, other))) continue;
      vanished.set(id, last);
      known.set(id, { question, isBack: true });
    }
    for (const [id, sight] of sights) {
      const last = known.get(id);
      if (last && last.question.asked > asked) continue;
      if (last?.day !== undefined && last.day !== sight.day) vanished.set(id, last);
      if (last?.isBack) sight.isBack = true;
      known.set(id, sight);
    }
    answers.delete(key);
    answers.set(key, sights);
  }
  for (const oldest of answers.keys()) if (answers.size > MOST_ANSWERS) answers.delete(oldest);
  if (!vanished.size) return false;
  Flux.letGoEverywhere([...vanished.keys()]);
  if ([...vanished.values()].some(({ question }) => question.asked > deletedAt)) noteNews();
  return false;
}
