import type { Person } from '../account/person';
import { addDays, type Day, daysUntil, utc } from '../life';
import { chapters } from './chapters';

/** How far the sample person is: chapters that she has finished, by days ago, and the one she is in. */
const finished: readonly [chapter: string, started: number, ended: number][] = [
  ['baseline', 71, 59],
  ['sleep', 52, 36],
];
const current = { chapter: 'food', started: 12, insight: 2, insightStarted: 4 };
/** The guides for her goal are no part of a chapter. */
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
  const practised = chapter.insights.slice(0, insights).flatMap(({ days }, i): Step[] => {
    const number = `roadmap,${slug},${i + 1}`;
    const begun = ago;
    const isOver = i < insights - 1 || ended > 0;
    ago = Math.max(ago - days, ended);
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

/** What the person did for the academy on a day: the app counts these to show the progress. */
export function progressOn({ life }: Person, day: Day) {
  const wanted = daysUntil(day, life.today());
  return steps
    .filter(([ago]) => ago === wanted)
    .map(([, hour, type, message]) => ({ type, message, time: life.at(day, hour) }));
}

/** Attributes that say where in the academy the person is. */
export function progressAttributes({ life }: Person): [slug: string, title: string, value: string, ago: number][] {
  const unix = (ago: number) => `${life.at(addDays(life.today(), -ago), 19) / 1000}`;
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

export const currentInsight = ({ life }: Person) => {
  const chapter = chapters.find(({ slug }) => slug === current.chapter);
  const insight = chapter?.insights[current.insight - 1];
  if (!chapter || !insight) return undefined;
  const started = addDays(life.today(), -current.insightStarted);
  return {
    id: `${chapter.slug}-${current.insight}`,
    chapter: chapter.slug,
    number: current.insight,
    title: insight.title,
    description: insight.description,
    recommendation: insight.recommendation,
    start_time: utc(life.at(started, 19)),
    completion_times: [],
  };
};
