/*
 * Checks the text lookups through `TextUtils`, the object that screens can call them on. Most
 * tests are tables of input and expected output, and they cover known keys, fallbacks and the
 * edges of ranges.
 */
import { settings } from '@/settings';
import { TextUtils } from '../TextUtils';

/**
 * Expected addresses are built from the settings, so the tests hold for any configured host.
 */
const { mediaHost, websiteBase } = settings;

// "constructor" and "__proto__" are names that a plain object inherits. They must get the fallback
// like any unknown key, which would break if the tables became plain objects. The functions are
// passed detached from `TextUtils`, so they can't rely on `this`.
test.each([
  [TextUtils.getCategoryDisplayName, 'sleep', 'Sleep Time'],
  [TextUtils.getCategoryDisplayName, 'water', 'Water'],
  [TextUtils.getCategoryDisplayName, 'constructor', 'Constructor'],
  [TextUtils.getDataImage, 'calories', 'icons/icon_lightning.png'],
  [TextUtils.getDataImage, '__proto__', 'icons/icon_steps.png'],
  [TextUtils.getIconImage, 'food', 'icons/icon_core.png'],
  [TextUtils.getWorkoutName, 'primal4', 'Primal Pump IV'],
  [TextUtils.getWorkoutVerb, 'primal4', 'Primal Pump'],
  [TextUtils.getWorkoutVerb, 'core', 'Core Builder'],
  [TextUtils.getWorkoutVerb, 'kayaking', 'Kayaking'],
  [TextUtils.getWorkoutThumbnail, 'primal4', `${mediaHost}images/workouts/5.jpg`],
  [TextUtils.getWorkoutThumbnail, 'Running', undefined],
  [TextUtils.getEmojiForWorkout, 'primal3', '\u{1f98e}'],
  [TextUtils.getEmojiForWorkout, 'primal4', '\u{1f525}'],
  [TextUtils.getEmojiForWorkout, 'Yoga', '\u{1f9d8}\u200d\u2640\ufe0f'],
  [TextUtils.emojiForEmotion, 'Bored', ''],
  [TextUtils.getHabitIcon, 'Eat Lion\u2019s Mane', '\u{1f344}'],
  [TextUtils.getHabitIcon, 'Juggle', '\u{1f9ea}'],
  [TextUtils.xGoalText, 'constructor', 'Be healthy'],
  [TextUtils.getBenefitById, '93738dac-1c66-11ea-aefb-02bff6f1f2af', 'Increase Energy'],
  [TextUtils.getGuideInfo, 'longevity_8', 'Longevity & Lifespan Guide · Part 8'],
  [TextUtils.getMeditationAppUrl, 'Elsewhere', `${mediaHost}images/tarrow/180x180.png`],
  [TextUtils.getCoachName, 'nobody', ''],
  [TextUtils.getCoachAvatar, 'nobody', `${mediaHost}images/account/avatar.png`],
  [TextUtils.getCoachName, settings.aiCoachAccountId, 'AI Coach'],
  [TextUtils.getCoachAvailable, settings.aiCoachAccountId, true],
])('%p of %p is %p', (lookUp: (key: string) => unknown, key, expected) => {
  // Only the key is passed, so functions with an optional second argument are tested in their
  // default form.
  expect(lookUp(key)).toBe(expected);
});

// The two arrays are matched by position, so a new call needs its result at the same place. The
// service "x" has no long name and shows the fallback to the short one.
test('the second argument selects the other form of a name, picture or link', () => {
  expect([
    TextUtils.serviceName('healthkit', true),
    TextUtils.serviceName('x', true),
    TextUtils.getBenefitInfo('increase_energy', true),
    TextUtils.getAcademyIconImage('glucose', true),
    TextUtils.getGuideInfo('tdee', true),
    TextUtils.getGuideInfo('unknown', true),
    TextUtils.getCoachName(settings.aiCoachAccountId, true),
  ]).toEqual([
    'Apple Health',
    'Quorvel',
    'labs/benefits/icon_lightning.png',
    'academy/bw/sugar.png',
    `${websiteBase}calories/?embedded=true&in_app=true`,
    undefined,
    'AI',
  ]);
});

// The second row shows that a given source wins over "Apple Health". The last one shows that a
// missing night gives an empty string.
test.each([
  [{ service: 'healthkit' }, 'Apple Health'],
  [{ service: 'healthkit', source: 'Bedside' }, 'Bedside'],
  [{ service: 'user' }, 'Dadez OV'],
  [{ service: 'oura' }, 'Oura'],
  [undefined, ''],
])('a night from %p', (night, expected) => {
  expect(TextUtils.sleepSource(night)).toBe(expected);
});

// The two rows with "rain" differ only in their summary and expect different glyphs, so the
// summary must count as well as the icon. An empty reading still gets a glyph.
test.each([
  [{ icon: 'thunderstorm' }, '\uf016'],
  [{ icon: 'rain', summary: 'Partly Cloudy' }, '\uf002'],
  [{ icon: 'rain', summary: 'Light Rain' }, '\uf04e'],
  [{}, '\uf041'],
])('the weather %p', (reading, glyph) => {
  expect(TextUtils.weatherIcon(reading)).toBe(glyph);
});

// The columns are the score, the step of the sleep picture and the step of the meter. They differ
// only at 0, where the sleep picture starts at 10 and the meter at 5. A score of 16 stays at 15,
// while 16.5 moves up to 20. NaN fails every comparison, so no step is found and the result is
// 100.
test.each([
  [0, 10, 5],
  [10, 10, 10],
  [16, 15, 15],
  [16.5, 20, 20],
  [95, 95, 95],
  [95.1, 100, 100],
  [Number.NaN, 100, 100],
])('the picture for a score of %p', (score, sleep, meter) => {
  expect(TextUtils.getSleepScoreImage(score)).toBe(`algo/sleep_${sleep}.png`);
  expect(TextUtils.getScoreMeterImage(score)).toBe(`academy/chapter/meter_${meter}.png`);
});

test('insights without a category have no icon', () => {
  expect([TextUtils.getInsightIcon({}), TextUtils.getInsightIcon({ category: 'hrv' })]).toEqual([
    false,
    'icons/icon_heart.png',
  ]);
  // Bounds are exclusive: 1 is no longer below the first bound and gets the second colour, and 12
  // is beyond the last one and gets the fallback. `map` also passes the index, which the function
  // ignores.
  expect([0, 1, 5.9, 10, 12].map(TextUtils.getColorForIntensity)).toEqual([
    '#1cdb64',
    '#95c90e',
    '#db9c00',
    '#ff1919',
    'rgba(0,0,0,0.1)',
  ]);
});
