/*
 * Checks the insight helpers through the folder's index: the palette for a type and severity, the
 * texts that are shown, and the series of reminders. The first two take an insight directly. The
 * reminders are looked up by a chapter's slug and an insight's number, so those tests must store
 * the chapter first.
 */
import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import type { Insight } from '@/core/insights/records';
import { DateTime } from '@/core/time';
import type { AcademyChapter, ChapterInsight } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { InsightRenderHelpers } from '.';

// The pairs 86 and 85, and 46 and 45, lie on either side of a change of colour. Plain objects
// inherit a property called "constructor", so the last row fails if a lookup by type takes that
// for a palette.
test.each([
  ['warning', 86, '#ff2d47'],
  ['warning', 85, '#e66234'],
  ['warning', 46, '#e5be1f'],
  ['warning', 45, '#418b9e'],
  ['missing', 36, '#eb997c'],
  ['setup', 20, '#418b9e'],
  ['congrats', 0, '#c4b197'],
  ['constructor', 15, '#384c5f'],
])('an opened insight of the type %s and severity %d is %s', (insightType, severityScore, base) => {
  const insight: Insight = { id: '1', opened: true, insightType, severityScore };
  expect(InsightRenderHelpers.getInsightCardColors(insight).base).toBe(base);
  // Until it is opened, an insight has the same colours whatever its type and severity, so nothing
  // is given away. `toEqual` ignores keys that are undefined.
  expect(InsightRenderHelpers.getInsightCardColors({ ...insight, opened: false })).toEqual({
    base: '#5f7884',
    gradient: '#9abec5',
  });
});

// The check for "Keep" is case-sensitive, so "keep going" is shown. A text of 120 letters is shown
// without the heading, which needs fewer than 120.
test.each([
  ['that begins with Keep', 'Keep going', false, false],
  ['that begins with keep', 'keep going', true, true],
  ['of 120 letters', 'x'.repeat(120), true, false],
  ['without a text', '', false, false],
  ['that is null', null, false, false],
])('an objective %s', (_, recommendation, shown, headed) => {
  render(<View>{InsightRenderHelpers.renderInsight({ title: 'Sleep more', recommendation } as Insight)}</View>);
  expect(screen.queryByText(recommendation || 'nothing') !== null).toBe(shown);
  expect(screen.queryByText('OBJECTIVE') !== null).toBe(headed);
});

// These severities are the two sides of a change in the table above: 46 has the background #e5be1f
// and gets dark ink, 45 has #418b9e.
test.each([
  [46, '#2b2400'],
  [45, '#fff'],
])('a warning of severity %d is written in %s, to stand out from its background', (severityScore, color) => {
  const insight = {
    id: '1',
    opened: true,
    insightType: 'warning',
    severityScore,
    title: 'Sleep',
    recommendation: 'Nap',
  };
  render(<View>{InsightRenderHelpers.renderInsight(insight)}</View>);
  for (const text of ['Sleep', 'Nap']) expect(screen.getByText(text)).toHaveStyle({ color });
});

describe('reminders', () => {
  const NOW = DateTime.local(2026, 2, 6, 9, 40); // 6 March, because months begin with 0. The clocks change on 8 March.
  const series = (slug: string, insight: ChapterInsight, chapter: AcademyChapter = {}) => {
    // `chapter` is spread last, so a test can erase a default by passing undefined for it, as the
    // one without a `longTitle` does.
    const held = { slug, icon: '🌙', longTitle: 'Deep Sleep', insights: [{ number: 2, ...insight }], ...chapter };
    UserActions.receiveAcademyChapters([held]);
    return InsightRenderHelpers.getNotificationSeries(slug, 2, NOW);
  };

  // A series runs three reminders past the insight's days, 7 + 3 = 10, but zero or missing days
  // give none at all.
  test.each([
    [7, 10],
    [2, 5],
    [0, 0],
    [undefined, 0],
  ])('an insight of %p days has %d reminders', (daysToFinish, count) => {
    expect(series('steps', { title: 'walk', daysToFinish })).toHaveLength(count);
  });

  test('they come at the same hour every day, with alternating texts', () => {
    const items = series('sleep', { title: 'sleep early', tip: 'Dim the lights', daysToFinish: 7 });
    expect(items[0]).toMatchObject({
      title: '🌙 Your Deep Sleep insight this week',
      body: 'Try to repeat your insight today!',
      identifier: 'insight0',
    });
    // The first reminder comes the next day, 11 hours later on the clock than `NOW`. The change of
    // clocks lies between the first two, where adding 24 hours to 20:40 would give 21:40.
    expect(items.map(({ time }) => time.format('D HH:mm')).slice(0, 3)).toEqual(['7 20:40', '8 20:40', '9 20:40']);
    expect(items.map(({ body }) => body).slice(2, 6)).toEqual([
      'Dim the lights',
      'Have you had a chance to sleep early today?',
      expect.stringContaining('put your Deep Sleep insight into practice'),
      'sleep early',
    ]);
  });

  test('a day whose reminder would miss a word is skipped', () => {
    const items = series('steps', { title: 'walk', daysToFinish: 4 }, { longTitle: undefined });
    // Four days would give seven reminders, from the 7th to the 13th. The fifth text names the
    // chapter's `longTitle`, which is missing here, so the 11th drops out. The identifiers still
    // count on without a gap: `insight4` moves to the 12th.
    expect(items.map(({ identifier, time }) => `${identifier} ${time.date()}`)).toEqual([
      'insight0 7',
      'insight1 8',
      'insight2 9',
      'insight3 10',
      'insight4 12',
      'insight5 13',
    ]);
    expect(items[0]?.title).toBe('🌙 Your insight this week');
  });
});
