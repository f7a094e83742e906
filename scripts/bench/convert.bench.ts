/*
 * Measures how much longer converting a year's response takes than parsing its text, with a limit
 * of 4 times.
 */
import { convertResponse } from '@/core/api/convert';
import { sampleResponses } from '@/testing/sampleResponses';
import { expectRatio, timeOfMemoryHeavy } from './measure';

test("converting a year's response against parsing it", async () => {
  const { days: text } = await sampleResponses();
  // Parsed outside the timing, so that the first figure contains the conversion alone.
  const parsed = JSON.parse(text);
  expect(text.length).toBeGreaterThan(500_000);
  await expectRatio(
    `a year's answer (${(text.length / 1e6).toFixed(1)} MB): converting, against JSON.parse`,
    () => timeOfMemoryHeavy(() => convertResponse(parsed)),
    () => timeOfMemoryHeavy(() => JSON.parse(text)),
    4,
  );
});
