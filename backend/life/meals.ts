import type { Frame } from './frame';
import type { Meal, Plan, Reading } from './types';

/** Keys of food/dishes.ts. */
const menu = {
  breakfast: ['oatmeal-berries', 'avocado-toast-egg', 'yogurt-granola', 'scrambled-eggs-toast', 'banana-smoothie'],
  lunch: ['chicken-salad', 'salmon-rice-bowl', 'lentil-soup', 'turkey-sandwich', 'sushi', 'quinoa-salad'],
  dinner: ['pasta-tomato', 'salmon-vegetables', 'chicken-curry-rice', 'tofu-stir-fry', 'steak-potatoes', 'pizza'],
  snack: ['apple-almonds', 'dark-chocolate', 'yogurt-berries', 'carrots-hummus', 'latte'],
} as const;

type Course = keyof typeof menu;

export function mealsOf({ wake, time, id, luck, chapter }: Frame, { stays }: Pick<Plan, 'stays'>): Meal[] {
  const chance = luck('meals');
  const { story } = chapter;
  if (story === 'gap') return [];
  const eats: [Course, Meal['meal'], hour: number, probability: number][] = [
    ['breakfast', 'breakfast', story === 'full' ? 7.75 : wake + 0.9, 0.85],
    ['lunch', 'lunch', 12.65, 0.9],
    ['snack', 'lunch', 15.6, 0.45],
    ['dinner', 'dinner', 19.4, 0.85],
  ];
  return eats.flatMap(([course, meal, hour, probability], i) => {
    const at = time(hour + (story === 'full' ? 0 : chance.between(-0.2, 0.35)));
    const dish = chance.pick(menu[course]);
    const photographed = chance.chance(0.6);
    const eaten = chance.chance(probability);
    if (story === 'short' ? course !== 'lunch' : story !== 'full' && !eaten) return [];
    return [
      {
        id: id('meal', i),
        time: at,
        meal,
        dish,
        photographed: story === 'full' ? course === 'lunch' || course === 'dinner' : story === 'short' || photographed,
        analyzed: story !== 'short' && (story === 'full' || chance.chance(0.92)),
        stay: stays.find(({ start, end }) => at >= start && at < end),
      },
    ];
  });
}

export function drinksOf({ wake, bed, time, id, luck, chapter }: Frame): Reading[] {
  if (chapter.story === 'gap' || chapter.story === 'short') return [];
  const chance = luck('drinks');
  const count = chance.whole(3, 7);
  return Array.from({ length: count }, (_, i) => ({
    id: id('drink', i),
    time: time(wake + ((bed - wake - 1) * (i + chance.between(0.2, 0.8))) / count),
    value: chance.pick([250, 300, 350, 500]),
  }));
}
