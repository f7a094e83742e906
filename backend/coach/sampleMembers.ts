import { progressAttributes } from '../academy/progress';
import type { Person } from '../account/person';
import { sampleId, samplePerson } from '../account/samplePeople';
import type { Backend } from '../backend';
import { addDays, daysFrom, formatUtc, seededId } from '../life';
import { sampleReviewTexts } from './review';

type Entry = readonly [slug: string, title: string, value: string, ago: number];

/** What the coach plans for the member: the steps of a roadmap, of which the fourth is the current one. */
const roadmap: readonly Entry[] = [
  ['xm_1', 'academy_baseline', 'Measure one ordinary week.', 71],
  ['xm_2', 'academy_sleep', 'Get up at the same time every day, and get some morning light.', 71],
  ['xm_3', 'Exercise > Getting back after your cold', 'Two weeks of easy runs.', 34],
  ['xm_4', 'academy_food', 'Protein at breakfast, vegetables first.', 12],
  ['xm_5', 'Resistance > Strong legs for long runs', 'Squats and lunges twice a week.', 12],
  ['xm_6', 'Mind > Laptop-free evenings', 'Close it at 9 p.m.', 12],
  ['current_chapter', 'Current chapter', '4', 12],
];

/**
 * Meals that the coach suggests to repeat: the meal, the number of the suggestion, and about how many days before
 * `referenceDay` the meal was eaten. Some are so old that the app has to load their days one by one.
 */
const suggested = [
  ['breakfast', 1, 5],
  ['breakfast', 3, 40],
  ['lunch', 1, 8],
  ['lunch', 2, 16],
  ['dinner', 2, 30],
] as const;

/**
 * Returns an attribute for each suggested meal. Its value is the day on which the member last had a photographed meal of
 * this kind, in the week up to `wanted`. Without such a meal it is `wanted` itself.
 */
const suggestions = ({ life }: Person): Entry[] =>
  suggested.map(([meal, number, ago]) => {
    const wanted = addDays(life.referenceDay, -ago);
    const day = daysFrom(addDays(wanted, -7), wanted).findLast((day) =>
      life.planOf(day).meals.some((eaten) => eaten.meal === meal && eaten.photographed),
    );
    return [`${meal}_repeat_${number}`, 'Suggested meal', day ?? wanted, 4];
  });

/** Adds attributes to a member's sample data, unless they are already there. */
function note(member: Person, entries: readonly Entry[]): void {
  const known = new Set(member.sample.attributes.map(({ slug }) => slug));
  const added = entries
    .filter(([slug]) => !known.has(slug))
    .map(([slug, title, value, ago]) => {
      const day = addDays(member.life.referenceDay, -ago);
      const time = Math.min(member.life.at(day, 19), member.life.now());
      return { id: seededId(day, member.id, 'attribute', slug), slug, title, value, created_time: formatUtc(time) };
    });
  member.sample.attributes = [...added, ...member.sample.attributes];
}

/** Gives Maya a full history with her coach. */
export function addSampleHistory({ people }: Backend): void {
  const member = samplePerson(people);
  if (!member) return;
  const reviewed = 24;
  note(member, [
    ...progressAttributes(member),
    ...roadmap,
    ['data_review_by', 'Data Review', sampleId('ines'), reviewed],
    ['xw_bodyfat_interest', 'How much would you like to lose bodyfat?', '9', 88],
    ['xw_muscle_interest', 'How much would you like to gain muscle?', '8', 88],
    ...sampleReviewTexts.map(([slug, value]): Entry => [slug, 'Data Review', value, reviewed]),
    ['weight_delta', '30 days', '-1.2', reviewed],
    ['x_start', 'X Start', addDays(member.life.referenceDay, -89), 89],
    [
      'food_notes',
      'Food notes',
      'Cooks with olive oil and weighs her rice. When she eats out for lunch, portions are usually bigger than they look.',
      60,
    ],
    ['longevity_quiz', 'Longevity Quiz', '88', 46],
    ...suggestions(member),
    ['goal_weight', 'Goal weight', '136', 200],
    ['goal_bodyfat', 'Goal bodyfat', '22', 200],
  ]);
}
