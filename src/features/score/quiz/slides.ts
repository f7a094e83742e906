/**
 * The number 0 means "I don't know". The text "0" is a real answer, such as "None", except in self-grades, where it means
 * "Don't know", too.
 */
export type AnswerValue = string | number;
/**
 * How a value is read depends on the question's rule in scoring.ts. Without a `score` function
 * there, `Number` makes the value the score, so '90' and 90 are equal. Otherwise it is a quantity
 * or a key to convert: 20 percent body fat becomes 120 − 30 = 90, and 'skip' in the sit-stand test
 * matches no key, becomes 0 and counts in no group. For zero the type matters: `calculateScores`
 * skips the number 0 as falsy, but hands the text '0' to the rule.
 */
type Answer = [label: string, value: AnswerValue];

/**
 * `type` tells the two variants apart, and only a question has a slug. The slug must equal a key
 * of `RULES`: `calculateScores` walks the rules and looks up the answer for each, so an answer
 * under another name is left out without an error. The ending of the slug counts as well, because
 * `sortFactors` takes the text '0' as unknown only where the slug ends in `_selfgrade`.
 */
export type QuizSlide = { title: string; subtitle: string } & (
  | { type: 'divider' }
  | { type: 'question'; slug: string; answers: Answer[]; answersVertical: boolean }
);

/**
 * Has neither slug nor answers, so it can add nothing to the scores. Dividers share the `SLIDES`
 * array with the questions, so code that needs a slug or counts questions has to check `type`
 * first.
 */
const divider = (title: string, subtitle: string): QuizSlide => ({ type: 'divider', title, subtitle });

/**
 * The answers are vertical unless the last argument is false, as it is for body fat and the
 * sit-stand test. The first three arguments are all strings, so the compiler accepts them in a
 * wrong order. To count in the scores, a new question also needs a rule in scoring.ts, and if a
 * report box lists it, its sentences belong in `FACTOR_TEXTS`.
 */
const question = (
  slug: string,
  title: string,
  subtitle: string,
  answers: Answer[],
  answersVertical = true,
): QuizSlide => ({
  type: 'question',
  slug,
  title,
  subtitle,
  answers,
  answersVertical,
});

/**
 * Shared by the five questions whose slugs end in `_selfgrade`. The values are scores, and
 * `sortFactors` splits them at 80 and 60: 95 and 85 are good, 50 needs attention, and 75 and 65
 * are in neither list. "Don’t know" is the text '0', which is truthy and so passes the first check
 * in `calculateScores`, but its score of 0 is then left out of the averages. With 90 for resting
 * heart rate and 60 for sleep duration, an unknown sleep grade leaves the sleep score at 75
 * instead of lowering it to 50.
 */
const SelfGradeAnswers: Answer[] = [
  ['Doing everything perfectly', '95'],
  ['Generally well managed', '85'],
  ['Within typical ranges', '75'],
  ['Needs some attention', '65'],
  ['Extremely unhealthy', '50'],
  ['Don’t know', '0'],
];

/**
 * Minutes per week, although some labels speak of hours, because `minutesOf` compares them with a
 * number of minutes that is enough. "Less than 30 minutes" gives 37.5 for resistance training (30
 * of 80), 75 for cardio (30 of 40) and 100 for high intensity (30 of 30). From '120' upwards all
 * three questions reach the cap of 100. "None" has to be the text '0': it is a real answer that
 * `effort` raises to 1, so it lowers the average, whereas the number 0 would be skipped as
 * unanswered.
 */
const MINUTES: Answer[] = [
  ['None', '0'],
  ['Less than 30 minutes', '30'],
  ['30-60 minutes', '60'],
  ['1-2 hours', '120'],
  ['2-4 hours', '240'],
  ['4+ hours', '360'],
];

// biome-ignore format: each slide's answers stay together
export const SLIDES: QuizSlide[] = [
  question('bodyfat_percent', 'What is your current body fat percent?',
    'A connected scale can estimate it for you. Without one, compare yourself with the pictures on a reference website of body fat ranges.',
    [['10%', '10'], ['15%', '15'], ['20%', '20'], ['25%', '25'], ['30%', '30'], ['35%', '35'], ['40%+', '40']], false),
  question('insulin_resistance', 'Are you currently insulin resistant?',
    'Processing glucose efficiently is an important part of your health. An unhealthy lifestyle causes insulin resistance and raised glucose levels.\n\nThe Glucose Guide has the details.',
    [['No, I think I have stable glucose levels', 90], ['Yes, I am prediabetic or overweight', 60], ['Yes, I am currently obese', 40],
      ['Yes, I have type 2 diabetes', 10], ['I am not sure', 0]]),

  divider('Longevity Tests',
    'Your muscles and bones predict how long you live: they decide your risk of a fall, and even grip strength is correlated with lifespan.\n\nA few simple tests follow. They need no wearables or equipment, only some space to stand or sit, and take under five minutes.'),
  question('one_foot_time', 'Can you stand on one foot?',
    'Balance is strongly connected to lifespan, and needs no wearables to measure.\n\nTry to stand on one foot, and time how long you keep your balance. If that is too easy, try it with your eyes closed.\n\nTake care not to fall!',
    [['No, cannot balance', 1], ['Yes, 5-10 secs', 60], ['Yes, 10+ secs', 80], ['Yes, even with eyes closed', 90]]),
  question('sit_stand_test', 'Sit Stand Test',
    'Sit on the floor with your legs crossed. Can you stand up without using your hands?\n\nThis tests your core strength and your coordination.',
    [['No', 'no'], ['Yes', 'yes'], ['Can’t try this right now', 'skip']], false),
  question('pushup_count', 'How many push ups can you do in a row?',
    'Strength and muscle mass matter for longevity, and without training both are lost with age.\n\nDo some push ups now, and count the successful ones.',
    [['None', '0'], ['1-5', 5], ['6-10', 10], ['11-15', 15], ['16+', 20]]),

  divider('The Brain',
    'Your brain and your mental health are part of your healthspan and your lifespan. Even your social connections are turning out to be related to your health.'),
  question('anxiety', 'Do you often feel stressed or anxious?',
    'Mental health and chronic stress affect your physical health and your hormone levels. Tracking your mood every day shows how they change over time.',
    [['I always feel stressed or anxious', 40], ['I sometimes feel stressed or anxious', 80], ['I rarely feel stressed or anxious', 90],
      ['My stress levels feel well managed', 100]]),
  question('sleep_duration', 'How much do you sleep on most nights?',
    'Your sleep habits and the quality of your sleep affect your mental health, your bodyfat and your longevity.',
    [['Always 8-9 hours', 100], ['Usually 7-8 hours', 90], ['Usually 6-7 hours', 60], ['Less than 6 hours', 50]]),
  question('rhr_self', 'What is your resting heart rate at night?',
    'With a sleep tracker, you find last night’s value in the morning’s sleep score.\n\nResting heart rate and HRV are strong indicators of overall health. How they change against your own baseline signals your sleep quality and your longevity.',
    [['40-50 bpm or less', 100], ['50-55 bpm', 90], ['55-60 bpm', 70], ['60-70 bpm', 60], ['70-80 bpm or more', 40], ['Don’t know', 0]]),

  divider('Your Habits',
    'Even without any data in the app, your grades can be estimated from what you remember of your recent habits.\n\nWhatever you do track is analyzed into the grades of your Health Score automatically.'),
  question('smoking', 'Do you smoke?',
    'Smoking reduces your health significantly. Quorvel does not track it, but it affects your longevity and your other metrics.',
    [['Never', '90'], ['Not anymore', '80'], ['Sometimes', '40'], ['Yes, but I am trying to quit', '20'], ['Yes, and I will keep doing it', '1']]),
  question('nutrition_selfgrade', 'How would you rate your nutrition quality?',
    'Quorvel grades meals by six measures: energy balance, nutrient density, processed food intake, muscle synthesis, glucose levels and hunger hormones.\n\nWhat grade would you give your last few weeks of eating?',
    SelfGradeAnswers),
  question('sleep_selfgrade', 'How would you rate your sleep quality?',
    'Good sleep means no sleep debt, consistent timing, a low resting heart rate and waking up refreshed. Think of the last few weeks.',
    SelfGradeAnswers),
  question('activity_selfgrade', 'How would you rate your activity levels?',
    'How often do you move during the day? Your step counts give a simple estimate.',
    SelfGradeAnswers),
  question('strength_selfgrade', 'How would you rate your strength and cardio training?',
    'Do you lift weights or train your strength in another way, and do you exercise often? The best routine combines resistance training and cardio.',
    SelfGradeAnswers),
  question('resistance_minutes', 'How many hours of resistance training do you partake in each week?',
    'Classes count, and so do weights at the gym.',
    MINUTES),
  question('cardio_minutes', 'How many hours of low intensity cardio do you partake in a week?',
    'Cycling, running, hiking, swimming or machines at the gym, with your heart rate around zone 2.',
    MINUTES),
  question('highintensity_minutes', 'How much high intensity exercise do you partake in each week?',
    'This is your time in heart rate zones 4 and 5, as in interval training or sprints.',
    MINUTES),
  question('mind_selfgrade', 'How would you rate your mental health?',
    'Think of your happiness, gratitude, social connections, stress and anxiety. Tracking your mood in the app gives you an objective snapshot.',
    SelfGradeAnswers),

  divider('Nutrition & Diet',
    'Nutrition is one of the most important variables that affect your longevity, and one of the most complex.'),
  question('vegetables', 'How often do you eat vegetables?',
    'Vegetables give you fiber, vitamins and minerals that help you live longer.',
    [['With every meal I eat', 100], ['With most of my meals', 90], ['In some meals, but not often', 70], ['Only a few times a month', 40], ['Never', 1]]),
  question('processing', 'How many processed foods do you eat?',
    'Processing is a spectrum. Highly processed foods, with many ingredients, preservatives and packaging, cause health issues over time.',
    [['Processed foods are my entire diet', 20], ['I eat a lot of processed foods', 60], ['I try to avoid processed foods', 75],
      ['I mostly cook with whole foods', 95], ['I don’t know what that means', 0]]),
  question('alcohol_intake', 'Do you drink alcohol?',
    'How many alcoholic drinks do you have in an average week?',
    [['None, I don’t usually drink alcohol', '90'], ['1-2 drinks per week', '70'], ['3-4 drinks per week', '40'], ['1 drink a day', '20'],
      ['More than 1 drink a day', 10]]),
  question('sugar_drinks', 'How often do you have sweet drinks?',
    'Count coffee with sugar, sodas, sweet cocktails and other sugary drinks.',
    [['None, I don’t usually drink sugar', 95], ['1-2 drinks per week', 80], ['3-4 drinks per week', 60], ['1 drink a day', 50],
      ['More than 1 drink a day', 40]]),
  question('foodtiming', 'What is your typical eating schedule?',
    'When you eat affects your metabolic health, though the quality of your meals matters most.',
    [['Eating throughout the day with snacks', 60], ['I eat only during meal times', 75], ['I do intermittent fasting', 90],
      ['I eat 1 or 2 balanced meals per day', 90]]),
  question('protein', 'How much protein do you eat in a typical\u00a0day?',
    'Protein is an essential nutrient, and many people miss the minimum daily amount for their bodyweight.',
    [['Very little', 30], ['20-50 grams', 50], ['50-80 grams', 70], ['80-120 grams', 90], ['120+ grams', 100], ['I don’t know', 0]]),
];
