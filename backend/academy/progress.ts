import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { attributeValueOf } from '../coach/clients';
import type { ChatItem } from '../coach/conversation';
import { addDays, type Day, daysFrom, daysUntil, formatUtc } from '../life';
import { chapters } from './chapters';

/**
 * Maya's progress in the academy: the finished chapters, and then the current one. `started` and `ended` are days before
 * `referenceDay`.
 */
const finished: readonly [chapter: string, started: number, ended: number][] = [
  ['baseline', 71, 59],
  ['sleep', 52, 36],
];
const current = { chapter: 'food', started: 12, insight: 2, insightStarted: 4 };
/** The guides for Maya's goal, which belong to no chapter. */
const otherGuides: readonly [title: string, ago: number][] = [
  ['Bodyfat Guide · Intro', 66],
  ['Bodyfat Guide · Part 2', 41],
];

type Step = readonly [ago: number, hour: number, type: string, message: string];

function stepsOf(slug: string, started: number, insights: number, ended: number): Step[] {
  const chapter = chapters.find((one) => one.slug === slug);
  if (!chapter) return [];
  const guides = chapter.guides.map(
    ([title], i): Step => [started - Math.floor(i / 2), 19.1 + i / 2, 'article', title],
  );
  let ago = started - 1;
  const practised = chapter.insights
    .filter(({ locked }) => !locked)
    .slice(0, insights)
    .flatMap(({ days }, i): Step[] => {
      const number = `roadmap,${slug},${i + 1}`;
      const isOver = i < insights - 1 || ended > 0;
      const begun = isOver ? ago : current.insightStarted;
      ago = Math.max(begun - days, ended);
      const done = Array.from(
        { length: Math.max(begun - ago, 1) },
        (_, day): Step => [begun - day, 20.7, 'did_insight', number],
      );
      return isOver ? [...done, [ago, 20.8, 'finished_insight', number]] : done;
    });
  return [...guides, ...practised, ...(ended ? [[ended, 20.9, 'finished_chapter', slug] as const] : [])];
}

const steps: readonly Step[] = [
  ...finished.flatMap(([slug, started, ended]) => stepsOf(slug, started, 9, ended)),
  ...stepsOf(current.chapter, current.started, current.insight, 0),
  ...otherGuides.map(([title, ago]): Step => [ago, 21.2, 'article', title]),
].filter(([ago]) => ago > 0);

/**
 * Whether the sample data of a person contain a history in the academy. What they have changed themselves makes no
 * difference.
 */
export const hasAcademyHistory = ({ sample }: Person): boolean =>
  sample.attributes.some(({ slug }) => slug === 'roadmap_chapter');

/** What the person did for the academy on a day. The app computes the progress from it. */
export function academyEventsOn(owner: Person, day: Day) {
  if (!hasAcademyHistory(owner)) return [];
  const { life } = owner;
  const wanted = daysUntil(day, life.referenceDay);
  return steps
    .filter(([ago]) => ago === wanted)
    .map(([, hour, type, message]) => ({ type, message, time: life.at(day, hour) }));
}

/** The attributes that contain the person's position in the academy. */
export function progressAttributes({ life }: Person): [slug: string, title: string, value: string, ago: number][] {
  const unix = (ago: number) => `${life.at(addDays(life.referenceDay, -ago), 19) / 1000}`;
  return [
    ...finished.flatMap(([slug, started, ended]): [string, string, string, number][] => [
      [`${slug}_start`, 'Started', unix(started), started],
      [`${slug}_finished`, 'Completed chapter', unix(ended), ended],
    ]),
    [`${current.chapter}_start`, 'Started', unix(current.started), current.started],
    ['roadmap_chapter', 'Roadmap Chapter', current.chapter, current.started],
    ['insight', 'Current Insight', `${current.insight}`, current.insightStarted],
  ];
}

/** Returns the insight of the academy that a user is practising, with the times at which they have marked it as done. */
export function currentInsight({ written }: Backend, owner: Person) {
  const { life, attributes } = owner;
  const chosen = attributes.find(({ slug }) => slug === 'insight');
  const chapter = chapters.find(({ slug }) => slug === attributeValueOf(owner, 'roadmap_chapter'));
  const number = Number(chosen?.value);
  const insight = chapter?.insights[number - 1];
  if (!chosen || !chapter || !insight) return undefined;
  const started = Date.parse(chosen.created_time);
  const completion_times = daysFrom(life.dayAt(started), life.today())
    .flatMap((day) => [
      ...academyEventsOn(owner, day),
      ...written
        .recordsOn<ChatItem>(owner, 'chat', day, [])
        .map((item) => ({ ...item, time: Date.parse(item.created_time) })),
    ])
    .filter(({ type, time }) => type === 'did_insight' && time > started && time <= life.now())
    .map(({ time }) => formatUtc(time));
  return {
    id: `${chapter.slug}-${number}`,
    chapter: chapter.slug,
    number,
    title: insight.title,
    description: insight.description,
    recommendation: insight.recommendation,
    start_time: chosen.created_time,
    completion_times,
  };
}
