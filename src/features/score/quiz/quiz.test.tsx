/*
 * Tests the scoring by itself and then the whole quiz on screen. One set of typical answers serves
 * both: the tables change a few of them and compare scores, and takeQuiz taps through all slides
 * with them. The last two tests run the quiz with and without a signed-in user and look at the
 * requests that were sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { answerWith, refusedResponse, type SentRequest, settled, signIn } from '@/testing/backend';
import { advanceTime, openApp } from '@/testing/openApp';
import { press, signOutAfterEach } from '@/testing/person';
import { describeLongevity } from './report';
import { type Answers, calculateScores, sortFactors } from './scoring';
import { SLIDES } from './slides';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
signOutAfterEach();

// biome-ignore format: as short as it can be
const TYPICAL: Answers = {
  bodyfat_percent: '20', insulin_resistance: 90, one_foot_time: 80, sit_stand_test: 'yes', pushup_count: 10, anxiety: 80,
  sleep_duration: 90, rhr_self: 70, smoking: '90', nutrition_selfgrade: '85', sleep_selfgrade: '85', activity_selfgrade: '75',
  strength_selfgrade: '65', resistance_minutes: '60', cardio_minutes: '60', highintensity_minutes: '30', mind_selfgrade: '85',
  vegetables: 90, processing: 75, alcohol_intake: '70', sugar_drinks: 80, foodtiming: 75, protein: 90,
};

// Each row overrides some typical answers and names only the scores it cares about, as
// toMatchObject ignores the rest. Thirds and ninths are written as fractions because numbers are
// compared exactly: 86.67 would not match 260 / 3.
test.each<[Answers, string, object]>([
  [{}, 'male', { metabolicScore: 260 / 3, muscleScore: 245 / 3, longevityScore: 82, totalScore: 83 }],
  [{ resistance_minutes: '0' }, 'male', { exerciseScore: 341 / 5 }],
  [
    { sit_stand_test: 'skip', pushup_count: '0', strength_selfgrade: '0' },
    'male',
    { muscleScore: 1, longevityScore: 641 / 9 },
  ],
  [{ activity_selfgrade: '0', rhr_self: 0 }, 'male', { activityScore: 0, sleepScore: 87.5 }],
  [{ bodyfat_percent: '15' }, 'male', { metabolicScore: 89, convertedScores: { bodyfat_percent: 97.5 } }],
  [{ bodyfat_percent: '40' }, 'female', { convertedScores: { bodyfat_percent: 80, pushup_count: 96 } }],
])('with %j a %s scores %j', (answers, gender, scores) => {
  expect(calculateScores({ ...TYPICAL, ...answers }, gender)).toMatchObject(scores);
});

test('doing nothing needs attention, while not knowing or skipping is no finding', () => {
  // The first three slugs of the list have answers that stand for not knowing or skipping, and
  // must appear in neither result. Cardio at '0' is a real answer and needs attention, as does
  // resistance training at its typical '60', while 10 push-ups are positive.
  const answers = { ...TYPICAL, activity_selfgrade: '0', sit_stand_test: 'skip', rhr_self: 0, cardio_minutes: '0' };
  const slugs = [
    'activity_selfgrade',
    'sit_stand_test',
    'rhr_self',
    'cardio_minutes',
    'resistance_minutes',
    'pushup_count',
  ];
  expect(sortFactors(slugs, answers, calculateScores(answers))).toEqual({
    positive: ['pushup_count'],
    needsAttention: ['cardio_minutes', 'resistance_minutes'],
  });
});

// Pins the border between two outlooks: 60 still belongs to the lower one, and 61 is the first
// whole number of the next.
test.each([
  [60, 'needs urgent attention'],
  [61, 'is around 54–65'],
])('the outlook of a total of %i says that it %s', (total, outlook) => {
  expect(describeLongevity(total).text).toContain(outlook);
});

/**
 * Goes through the quiz as a user would, giving the typical answer to each question, and ends with
 * the report on screen.
 */
async function takeQuiz(userId: string) {
  await openApp(['Quiz', { userId }]);
  await advanceTime(700);
  await advanceTime(500);
  await press('Start Quiz');
  for (const slide of SLIDES) {
    // Looks up the label that belongs to the typical value. The comparison is strict, so the
    // typical answers must have the same type as in the slides: '70' would not find an answer with
    // the value 70.
    const label =
      slide.type === 'divider' ? 'Continue' : slide.answers.find(([, value]) => value === TYPICAL[slide.slug])?.[0];
    // Time has to pass between two slides, or the guard would take the next answer for the second
    // half of a double tap.
    await advanceTime(500);
    fireEvent.press(screen.getByLabelText(label ?? ''));
    // The second tap of a double tap hits a button of the next slide. It must be ignored, or it would answer that slide's
    // question.
    const below = screen.getAllByRole('button').at(-1);
    if (below) fireEvent.press(below);
  }
  await act(settled);
  // The typical answers give a total of 83, and this is the outlook for it. An extra or a lost
  // answer on the way could change it.
  screen.getByText(/is around 76–87\. However, this requires consistency/);
}

const bodyOf = ({ body }: SentRequest) => body as Record<string, string>;
/**
 * Turns requests into short lines to compare: a post is told by its message, an attribute by its
 * slug and value, as in "mind_selfgrade 85".
 */
const told = (requests: SentRequest[]) =>
  requests.map(bodyOf).map(({ slug, value, message }) => message ?? `${slug} ${value}`);

test('the result is sent at the last answer; a total that is refused can be sent again, and nothing else is', async () => {
  const { id } = signIn();
  // Lets the work that signing in has started finish first, so that it does not mix with the
  // requests of the quiz.
  await settled();
  // Only the attribute with the total is refused. The other attributes and the posts succeed,
  // which shows that one failure does not hold up the rest.
  const requests = answerWith({
    'POST data/user/create/attribute/': (request) =>
      bodyOf(request).slug === 'longevity_quiz' ? refusedResponse() : { status: 'ok' },
    'POST xfeed/create/': { status: 'ok', item: { id: 'sent' } },
  });
  await takeQuiz(id);
  // Sorted, because the order of sending is not part of what is tested. The averages are sent
  // unrounded, while the total is a whole number.
  expect(told(requests).sort()).toEqual([
    'Got 83 on Longevity Quiz!',
    'Longevity Quiz',
    'activity_selfgrade 75',
    'exercise_selfgrade 83',
    'food_selfgrade 81.66666666666667',
    'longevity_quiz 83',
    'mind_selfgrade 85',
    'sleep_selfgrade 81.66666666666667',
  ]);

  // Starts a new list, so that it holds only what the second attempt sends.
  const again = answerWith({});
  // Finds the "Try again" button among the buttons given to the first alert, its third argument,
  // and presses it. With void the callback returns nothing, so act treats it as synchronous.
  act(
    () =>
      void jest
        .mocked(alert)
        .mock.calls[0]?.[2]?.find(({ text }) => text === 'Try again')
        ?.onPress?.(),
  );
  await act(settled);
  expect(told(again)).toEqual(['longevity_quiz 83']);
  // Still one alert, the one from the first attempt: the second attempt went through and raised no
  // other.
  expect(alert).toHaveBeenCalledTimes(1);
});

// The id is well formed but belongs to nobody who is signed in. The report must still appear,
// which takeQuiz checks, with neither a request nor an alert.
test('without a signed-in user it runs to its end and sends nothing', async () => {
  const requests = answerWith({});
  await takeQuiz('00000000-0000-4000-8000-000000000000');
  expect(requests).toEqual([]);
  expect(alert).not.toHaveBeenCalled();
});
