/*
 * Checks the wording and grading of the Health Score with tables of inputs and expected results.
 * The tables cover the status of a section, its sentence, the sentence on the week's change, the
 * points for tracking streaks and the verdict on the total. Many rows come in pairs just on either
 * side of a limit, so a shifted limit fails one row of the pair. Small helpers build the inputs,
 * and the tests share no changing state.
 */
import { describeScore } from './explanations';
import { getChangeOrGrade, getScoreChanges, SECTIONS, type SectionKey } from './sections/sections';
import { type Breakdown, type Findings, SECTION_SENTENCES } from './sections/sentences';
import { getAccuracyPicture, type Streaks, signalFromStreaks } from './tab/signal';
import { weekSentence } from './tab/weekSentence';

/**
 * Lets the tables use ordinary spaces where the real texts have non-breaking ones; otherwise the
 * comparisons would fail on characters that look alike.
 */
const plain = (text: string) => text.replaceAll('\u00a0', ' ');
/**
 * Turns `{ sugar: -4 }` into `[{ category: 'sugar', delta: -4 }]`, and an empty object into an
 * empty list.
 */
const diffsOf = (deltas: Record<string, number>) =>
  Object.entries(deltas).map(([category, delta]) => ({ category, delta }));

// A change replaces the grade only if it is large enough: +2 with −3 leaves "Great", while +3 with
// −3.5 gives "Changing". Some grades win over a change, such as "Perfect" at 95 despite +9.
test.each<[SectionKey, Breakdown, Record<string, number>, string]>([
  ['sleep', { sleep: 84, sleepTracked: 40 }, {}, 'Unknown'],
  ['sleep', { sleep: 84, sleepTracked: 40 }, { sleep_duration: 3 }, 'Increasing'],
  ['sleep', { sleep: 84, sleepTracked: 41 }, { sleep_duration: 2, heart_hrv: -3 }, 'Great'],
  ['sleep', { sleep: 84, sleepTracked: 41 }, { sleep_duration: 3, heart_hrv: -3.5 }, 'Changing'],
  ['activity', { activitySteps: 95 }, { activity_steps: 9 }, 'Perfect'],
  ['nutrition', { food: 71 }, { sugar: -4 }, 'Decreasing'],
  ['nutrition', { food: 70 }, { sugar: -4 }, 'Average'],
  ['blood', { food: 80 }, {}, 'Unknown'],
  ['mind', { mood: 60, meditation: 0 }, { meditation: 5 }, 'Increasing'],
  ['mind', { mood: 60 }, { meditation: 5 }, 'Unknown'],
])('%s with %j after the changes %j is "%s"', (section, breakdown, deltas, status) => {
  expect(getChangeOrGrade(SECTIONS[section].value(breakdown), getScoreChanges(section, diffsOf(deltas)), false)).toBe(
    status,
  );
});

/**
 * 25728 seconds are 7.15 hours, which the sentence shows as 7.1.
 */
const nights = { sleepTracked: 100, sleepSeconds: 25728, rhrBpm: 65 };
// Absent values have their own wording: without `hrvMs` the sentence ends after the bpm, and an
// unknown body fat prints "?". The 180 pounds are 81.6 kg, rounded to 82 for British units.
test.each<[keyof typeof SECTION_SENTENCES, Findings, string]>([
  [
    'sleep',
    { breakdown: { ...nights, hrvMs: 65 } },
    'Averaging 7.1 hours per night with 100% of your sleep tracked recently. Averaged 65 bpm and 65 ms HRV.',
  ],
  ['sleep', { breakdown: nights }, 'Averaged 65 bpm.'],
  ['sleep', { breakdown: nights, increasing: true, decreasing: true }, 'fluctuations'],
  ['activity', { breakdown: { activitySteps: 39 } }, 'Many days'],
  ['activity', { breakdown: { activitySteps: 40 } }, 'Some days'],
  ['bodyfat', { breakdown: { pounds: 180 }, units: 'british' }, '82 kg with ?% bodyfat.'],
  ['bodyfat', { breakdown: { pounds: 180 }, units: 'canada' }, '180 pounds'],
  ['nutrition', { breakdown: {} }, 'You logged 0% of your meals recently. Your average meal quality is unknown.'],
  ['mind', { breakdown: {} }, 'Track your mood'],
])('the sentence on %s for %j', (section, findings, text) => {
  expect(plain(SECTION_SENTENCES[section](findings))).toContain(text);
});

// A positive delta means better, not more: `stress: 5` reads "less stress". Unknown categories are
// passed over, and the order of the phrases does not follow the size of the changes.
test.each<[number, Record<string, number>, string, string | undefined]>([
  [
    2,
    { sleep_duration: 9, activity_steps: 5, meditation: 4 },
    'You’ve meditated more, slept longer & walked more',
    '#57dc2e',
  ],
  [
    -1.5,
    { meditation: 9, protein: 5, sleep_duration: -4, activity_steps: -8 },
    'You’ve meditated more, but been walking less & slept less',
    '#e84f20',
  ],
  [-2, { protein: 5, sleep_duration: -4, activity_steps: -8 }, 'You’ve been walking less & slept less', '#e84f20'],
  [-1, { unheard_of: 9, stress: 5, sleep_duration: -4 }, 'You’ve had less stress & slept less', undefined],
  [1, { activity_workouts: 9, readiness: 5, sugar: 4 }, 'You’ve been exercising more & been more recovered', undefined],
  [5, { unheard_of: 9, stress: 5 }, 'Increase your Health Score', undefined],
])('a change of %d with %j', (delta, deltas, opening, color) => {
  const sentence = weekSentence({ delta, message: '', diffs: diffsOf(deltas) });
  // Compares the start only, so the rest of the sentence may change freely.
  expect(plain(sentence.text).slice(0, opening.length)).toBe(opening);
  expect(sentence.color).toBe(color);
});

/**
 * The food streak is twice as long as the others, so `everyTracker(7)` has 14 for it.
 */
const everyTracker = (days: number): Streaks => ({
  ...{ stepsStreak: days, hrvStreak: days, weightStreak: days, sleepStreak: days },
  ...{ moodStreak: days, computerStreak: days, meditationStreak: days, foodStreak: 2 * days },
});
// Points are not simply days: 7 days of steps give 5, and 7 of HRV give 3.5.
test.each([
  [{ stepsStreak: 2 }, 2, false, false, 'hex1'],
  [{ hrvStreak: 7 }, 3.5, true, false, 'hex2'],
  [{ stepsStreak: 7 }, 5, true, false, 'hex2'],
  [{ stepsStreak: 7, sleepStreak: 1 }, 6, false, true, 'hex2'],
  [everyTracker(7), 32.5, false, true, 'hex5'],
])('a week with %j has %d points', (streaks, points, almost, unlocked, hexagon) => {
  // The zeros come first so that the row's own streaks override them.
  const signal = signalFromStreaks({ ...everyTracker(0), ...streaks });
  expect(signal).toMatchObject({
    onboardingNumCompleted: points,
    onboardingAlmostUnlocked: almost,
    onboardingUnlocked: unlocked,
  });
  expect(getAccuracyPicture(signal.onboardingAccuracy)).toContain(hexagon);
});

// In the third row, 69 − 39 gives the 30 years in the text; one point less already changes the
// verdict.
test.each([
  [81, false, 20, 'great physical health'],
  [80, true, 40, 'measured from your habits'],
  [69, true, 39, 'You have about 30 years left'],
  [68, true, 39, 'measured from your habits'],
  [45, false, 20, 'below recommended levels'],
  [44, false, 20, 'Urgent changes'],
])('the verdict on %d (strict: %s) at the age of %d', (total, strict, ageYear, text) => {
  expect(plain(describeScore({ total, strict, ageYear }).text)).toContain(text);
});
