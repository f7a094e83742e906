/** What habits are good for. `metrics` lists the measures that show the benefit, separated by commas without spaces. */
export const benefits = [
  {
    id: 'f86c149a-1c66-11ea-9127-02f59e3513b1',
    slug: 'get_stronger',
    description: 'Build muscle and keep it at any age',
    metrics: 'workouts,bodyfat,vo2max',
  },
  {
    id: 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1',
    slug: 'stay_focused',
    description: 'Do one thing at a time, and finish it',
    metrics: 'focus,productive,energy',
  },
  {
    id: 'a1951cd8-1c67-11ea-ae5a-02f59e3513b1',
    slug: 'optimize_sleep',
    description: 'Fall asleep faster and wake up rested',
    metrics: 'duration,hrv,rhr',
  },
  {
    id: '93738dac-1c66-11ea-aefb-02bff6f1f2af',
    slug: 'increase_energy',
    description: 'Get through the afternoon without a crash',
    metrics: 'energy,sleepscore,steps',
  },
  {
    id: '483b00e0-1c66-11ea-b36a-062b83cbeec1',
    slug: 'manage_stress',
    description: 'Stay calm when your day isn’t',
    metrics: 'stress,mood,hrv',
  },
  {
    id: '428b1cbc-1c65-11ea-aefb-02bff6f1f2af',
    slug: 'lose_bodyfat',
    description: 'Steady blood sugar, less fat around the middle',
    metrics: 'bodyfat,weight,steps',
  },
] as const;

/**
 * The union of the slugs above, such as `'get_stronger' | 'stay_focused'`, so a new benefit
 * extends this type without further changes. It depends on the `as const` after the list: without
 * that, each slug would count as any string, and the compiler would no longer notice a misspelled
 * one. A renamed slug shows up as a type error wherever the old one is still used.
 */
export type BenefitSlug = (typeof benefits)[number]['slug'];
