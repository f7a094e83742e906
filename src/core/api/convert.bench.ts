/*
 * Compares the time that `convert` needs for a year of one user's daily data with the time that
 * `JSON.parse` needs for the same text, so that the result depends little on the speed of the
 * machine.
 */
import { now } from '@/core/time';
import { expectRatio, timeOf } from '@/testing/bench';
import { createBackend } from '../../../backend/app';
import { convert } from './convert';

test("converting a year's answer against parsing it", async () => {
  const backend = createBackend();
  const signedIn = await backend.request('/v1/user/verify/', {
    method: 'POST',
    body: JSON.stringify({ email: 'sample@example.com', password: 'sample' }),
  });
  const { token, user } = (await signedIn.json()) as { token: { id: string }; user: { id: string } };
  const today = now();
  const address = `/v1/data/user/${user.id}/days/${today.subtract(365, 'day').dayKey()}/${today.dayKey()}/tarrow/`;
  const text = await (await backend.request(address, { headers: { 'X-Vantor-Token-Id': token.id } })).text();
  const parsed = JSON.parse(text);
  // A short answer, such as an error, would make the ratio meaningless.
  expect(text.length).toBeGreaterThan(500_000);
  expectRatio(
    `a year's answer (${(text.length / 1e6).toFixed(1)} MB): converting, against JSON.parse`,
    timeOf(() => convert(parsed)),
    timeOf(() => JSON.parse(text)),
    4,
  );
});
