import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';

interface Heading {
  title: string;
  subtitle?: string;
  /** The subtitle explains why these data are worth tracking, and gets a label that says so. */
  why?: boolean;
  /** The icon is drawn smaller. */
  smaller?: boolean;
}

const HEADINGS = createLookupTable<Heading>({
  sleep: {
    title: 'Sleep',
    subtitle:
      'Sleeping well is critical for your physical & mental health. Quorvel checks not just sleep quantity, but also quality.',
    why: true,
  },
  meditation: {
    title: 'Mindfulness',
    subtitle:
      'Manage your mental health, stress and cortisol levels with meditation, breathwork, visualization and other mindfulness techniques.',
    why: true,
  },
  steps: {
    title: 'Activity',
    subtitle:
      'Moving frequently and avoiding sitting still for extended amounts of time is important for your physical health.',
    why: true,
  },
  mood: {
    title: 'Mood',
    subtitle:
      'Use the mood tracking daily to measure important data about your mental health like cortisol levels, happiness, energy and overall wellness.',
    why: true,
  },
  exercise: {
    title: 'Exercise',
    subtitle:
      'Stay strong with a combination of resistance training, cardio, and frequent movement in between workouts.',
  },
  weight: {
    title: 'Body Composition',
    subtitle:
      'You can track weight, bodyfat, food, glucose, ketones and fasting in Quorvel for the complete picture of your current metabolic health.',
  },
  food: { title: 'Food History', subtitle: 'Track food, fasting and nutrition', smaller: true },
  nutritionist: { title: 'Food Analysis', smaller: true },
  computer: {
    title: 'Computer',
    subtitle:
      'Track your productivity and computer app usage. Finding a balance between work and your health can help to optimize both.',
    smaller: true,
  },
});

/**
 * Names a type of workout. Each part of the app's own programmes is a type of its own, with its own figures, so here its
 * name has a number.
 */
export function getWorkoutTypeName(type: string): string {
  const [, part] = type.match(/_(\d)$/) ?? [];
  const name = type === 'Other' ? type : TextUtils.getWorkoutName(type);
  return part ? `${name} ${part}` : name;
}

export function getHeading(section: string, subsection?: string): Heading {
  const heading = HEADINGS.get(section) ?? { title: TextUtils.titleCase(section) };
  if (section !== 'exercise' || !subsection) return heading;
  const kind = getWorkoutTypeName(subsection).replace('Traditional ', '');
  return { title: kind === 'Other' ? 'General Workouts' : kind };
}
