/*
 * Checks that quick presses end with the right value stored, whatever the responses are. Each
 * request is held back until the test answers it, so all presses happen while the first request is
 * still on its way.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Outcome } from '@/core/api';
import * as alerts from '@/platform/alert';
import { useChoiceWriteRequest } from './useChoiceWriteRequest';

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
beforeEach(() => alert.mockClear());

const STORED: Outcome = { ok: true, value: undefined };
const LOST: Outcome = { ok: false, reason: 'lost' };

// In the second row "evening" is replaced before its turn and never sent, so three presses need
// two responses. In the fourth, the loss of "taxi" stays silent because "bus" has replaced it.
test.each([
  [['taxi', 'bus'], [STORED, STORED], 'bus', 0],
  [['morning', 'evening', 'morning'], [STORED, STORED], 'morning', 0],
  [['taxi', 'taxi'], [STORED], 'taxi', 0],
  [['taxi', 'bus'], [LOST, STORED], 'bus', 0],
  [['taxi', 'bus'], [STORED, LOST], 'taxi', 1],
])('pressing %j on a slow network, with the responses %j, stores "%s"', async (presses, answers, end, told) => {
  const { result } = renderHook(useChoiceWriteRequest);
  const waiting: (() => void)[] = [];
  let stored = '';
  const send = (value: string) => () =>
    new Promise<Outcome>((answer) => {
      // Counted by requests sent, not by presses.
      const outcome = answers[waiting.length] ?? LOST;
      waiting.push(() => {
        if (outcome.ok) stored = value;
        answer(outcome);
      });
    });
  await act(async () => {
    for (const value of presses) result.current.choose('mode', value, send(value));
  });
  for (let sent = 0; sent < answers.length; sent++) {
    // The next request may start only after the previous one has ended.
    expect(waiting).toHaveLength(sent + 1);
    await act(async () => waiting[sent]?.());
  }
  expect([stored, waiting.length, alert.mock.calls.length]).toEqual([end, answers.length, told]);
  expect(result.current.busy).toBe(false);
});
