/*
 * Draws the roadmap from hand-made attributes and chapters, presses one button, and checks both
 * the text on it and where the press leads. The first table covers the tile of the academy's
 * baseline chapter, the second the current row of the roadmap. Navigation and alerts are mocks
 * that outlive a single test, so they are cleared before each one and the recorded calls belong to
 * one press.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { RoadmapEntry } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { AcademyRoadmap } from './AcademyRoadmap';

jest.mock('@/platform/alert');
beforeEach(() => jest.clearAllMocks());

const navigate = jest.fn();
/**
 * Finish times are strings of whole seconds since the epoch, hence the division of the
 * milliseconds by 1000. Going back 3600 seconds gives the text that ends in "HOUR AGO".
 */
const anHourAgo = String(Math.round(Date.now() / 1000) - 3600);

/**
 * Takes plain values and wraps each the way the component reads them: { roadmap_chapter:
 * 'baseline' } becomes { roadmap_chapter: { value: 'baseline' } }.
 */
function draw(values: Record<string, string>, chapters: RoadmapEntry[] = []) {
  render(
    <AcademyRoadmap
      viewer={{ id: 'me' }}
      navigate={navigate}
      attributes={Object.fromEntries(Object.entries(values).map(([slug, value]) => [slug, { value }]))}
      academy={[{ slug: 'baseline', title: 'Baseline' }]}
      currentChapter={{}}
      roadmap={{ chapters, current: {}, currentChapterNumber: 1 }}
      coach={undefined}
    />,
  );
}

// The columns are the case, the attributes, the text on the tile and the flags that go along to
// the chapter. The locked flag is left out of the "open" row because this matcher ignores
// undefined properties, so there it has to be missing or undefined.
test.each<[string, Record<string, string>, string | RegExp, object]>([
  ['locked', {}, 'Baseline', { tryToStart: false, locked: true }],
  ['open after goals, even without their time', { goals_finished: '' }, 'BaselineSTART', { tryToStart: true }],
  ['in progress', { roadmap_chapter: 'baseline' }, 'BaselineIN PROGRESS', { tryToStart: false, locked: false }],
  ['finished', { baseline_finished: anHourAgo }, /HOUR AGO$/, { tryToStart: false, locked: false }],
  [
    'finished and begun again',
    { baseline_finished: anHourAgo, roadmap_chapter: 'baseline' },
    'Baseline',
    { tryToStart: false, locked: false },
  ],
])('the baseline’s tile, %s', (_, attributes, text, flags) => {
  draw(attributes);
  const tile = screen.getByRole('button', { name: 'Baseline' });
  expect(tile).toHaveTextContent(text);
  fireEvent.press(tile);
  expect(navigate).toHaveBeenCalledWith('Chapter', { chapter: 'baseline', userId: 'me', ...flags });
});

const sleep = { slug: 'sleep', insights: [] };

test.each<[string, RoadmapEntry['academyChapter'], Record<string, string>, RegExp, string]>([
  ['of the academy', sleep, {}, /with 0 insightsContinue$/, 'Chapter'],
  ['that is finished', sleep, { sleep_finished: anHourAgo }, /Finished .* ago$/, 'Great job finishing this chapter!'],
  [
    'of the coach’s own',
    false,
    { roadmap_chapter: '' },
    /Early to bed\.$/,
    'The insights in this chapter will be custom designed and delivered by your coach',
  ],
])('the current row, a chapter %s', (_, academyChapter, attributes, text, answer) => {
  const row = { n: 1, attribute: {}, rawTitle: 'Sleep', section: '', title: '', description: 'Early to bed.' };
  draw(attributes, [{ ...row, current: true, finished: false, academyChapter }]);
  const button = screen.getByRole('button', { name: 'Sleep' });
  expect(button).toHaveTextContent(text);
  fireEvent.press(button);
  // Joins the first arguments of both mocks into one list. This proves that the press did exactly
  // one thing: it either navigated or showed an alert, once.
  expect([...navigate.mock.calls, ...jest.mocked(alert).mock.calls].map(([first]) => first)).toEqual([answer]);
});
