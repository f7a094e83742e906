/*
 * Renders the prompt as a parent would, with the platform and the store's review request mocked,
 * and checks which offers follow a score and when a review is requested.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { NpsPrompt } from '.';

const mockReview = jest.fn();
// The inner arrow function reads `mockReview` only when called, because Jest moves this mock above
// the constant.
jest.mock('@/platform/storeReview', () => ({ requestStoreReview: () => mockReview() }));
// A plain copy of the module, whose `isIos` each case can overwrite.
jest.mock('@/platform/os', () => ({ ...jest.requireActual('@/platform/os') }));
const device = jest.requireMock<{ isIos: boolean }>('@/platform/os');

const FRIEND = 'Send to a friend';

// The second case has a chosen score but no `nps`, so only the thanks appear. The last one shows
// that 0 counts as an answer.
test.each([
  [undefined, undefined, true, []],
  [9, undefined, true, []],
  [7, 7, true, [FRIEND, 'Write a Review']],
  [9, 9, false, []],
  [3, 3, false, [FRIEND, 'Support Chat']],
  [0, 0, true, [FRIEND, 'Support Chat']],
])('after an answer of %p (nps %p, on an iPhone: %p) come %j', (selected, nps, isIos, expected) => {
  device.isIos = isIos;
  const taken: string[] = [];
  render(
    <NpsPrompt
      handleNpsPress={() => undefined}
      selected={selected}
      nps={nps}
      handleInvitePress={() => taken.push(FRIEND)}
      handleReviewPress={() => taken.push('Write a Review')}
      handleChatPress={() => taken.push('Support Chat')}
    />,
  );
  // Finds only the offers, since the scores have the role of radio buttons.
  const offers = screen.queryAllByRole('button');
  expect(offers.map(({ props }) => props.accessibilityLabel)).toEqual(expected);
  for (const offer of offers) fireEvent.press(offer);
  expect(taken).toEqual(expected);
  expect(screen.queryByText('Thanks!') !== null).toBe(selected !== undefined);
  expect(screen.queryByText('Not at all') !== null).toBe(selected === undefined);
});

// 7 and 8 lie on both sides of the limit for a request.
test.each([
  [7, true, 0],
  [8, true, 1],
  [10, false, 0],
])('a press on %d (on an iPhone: %p) asks for %d reviews in the store', (score, isIos, reviews) => {
  device.isIos = isIos;
  // The mock is shared, so calls from an earlier case would count here, too.
  mockReview.mockClear();
  const handler = jest.fn();
  render(<NpsPrompt handleNpsPress={handler} />);
  fireEvent.press(screen.getByLabelText(String(score)));
  expect(handler).toHaveBeenCalledWith(score);
  expect(mockReview).toHaveBeenCalledTimes(reviews);
});
