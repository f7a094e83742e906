/*
 * Pins down the wording of the places timeline and of temperatures. The builders make activities
 * that start at 10:00:00, so a case sets the end, and with it the duration, plus any field that it
 * overrides. Texts are compared as a whole list, so a missing, extra or misplaced one fails the
 * case.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { travel, visit } from '@/core/places/sampleRecords';
import type { VisitOrTravel } from '@/core/places/summaries';
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { DayPlacesTimeline } from '@/shared/dayPlaces';
import { describeTemperatures } from '../../weather';

const day = '2024-03-13';
/**
 * The extra fields come after the name, so a case can replace "Home".
 */
const stay = (to: string, more = {}): VisitOrTravel => ({
  ...visit('v', `${day} 10:00:00`, `${day} ${to}`, { name: 'Home', ...more }),
  type: 'visit',
});
/**
 * The distance is in meters: 1700 reads as 1.1 miles for a null viewer.
 */
const way = (to: string, distance: number): VisitOrTravel => ({
  ...travel('t', `${day} 10:00:00`, `${day} ${to}`, { distance }),
  type: 'travel',
});
/**
 * A text with inserted values has an array as children, so its parts are joined before comparing.
 * The pattern needs one character, which skips empty texts.
 */
const texts = () => screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''));

// Several cases sit on either side of ten minutes: a stay until 10:10:00 shows no end time, and
// one until 10:10:01 does. A walk of exactly ten minutes shows nothing.
test.each([
  ['a minute', stay('10:01:00'), ['At Home', 'At 10:00 AM']],
  ['ten minutes', stay('10:10:00'), ['10:00 am', 'At Home', 'For 10 minutes']],
  ['longer', stay('10:10:01'), ['10:00 am', '10:10 am', 'At Home', 'For 10 minutes']],
  ['clipped to the day', stay('12:00:00', { truncatedStart: true }), ['12:00 pm', 'At Home', 'For 2.0 hours']],
  [
    'a visit from another app',
    stay('10:40:01', { service: 'foursquare' }),
    ['10:00 am', '10:40 am', 'At Home', 'With Swarm · 40 minutes', 'At 10:00 AM'],
  ],
  [
    'an unidentified place',
    stay('10:05:00', { name: ' ' }),
    ['10:00 am', '?', 'Unidentified Place', 'For 5 minutes', 'Identify'],
  ],
  [
    'an unidentified place, detected by the phone',
    stay('10:05:00', { name: '', service: 'places' }),
    ['10:00 am', '?', 'At 40.7722, -73.961', 'For 5 minutes', 'Identify'],
  ],
  [
    'an unidentified place, from another app',
    stay('10:05:00', { name: '', service: 'moves' }),
    ['10:00 am', '?', 'At 40.7722, -73.961', 'At 10:00 AM'],
  ],
  ['a short walk', way('10:10:00', 900), []],
  ['a walk of hardly any distance', way('10:10:01', 10), ['Walked\u00a010 minutes']],
  ['a long walk', way('10:16:00', 1700), ['16 min', 'Walked\u00a01.1 miles']],
])('the texts in the timeline for %s', (_, activity, expected) => {
  render(<DayPlacesTimeline mergedActivity={[activity]} viewer={null} />);
  expect(texts()).toEqual(expected);
});

test('a visit without an id is left out, and every other one can be opened', () => {
  const handleVisitPress = jest.fn();
  const home = stay('12:00:00');
  render(
    <DayPlacesTimeline
      viewer={null}
      mergedActivity={[stay('11:00:00', { id: '' }), home]}
      handleVisitPress={handleVisitPress}
    />,
  );
  // This also checks that the visit without an id has no button, because getByRole throws if it
  // finds more than one.
  fireEvent.press(screen.getByRole('button'));
  expect(handleVisitPress).toHaveBeenCalledWith(home);
});

// The highest value picks the separator: 0.4 is below 1 and gives "to", while 0 and 6 get a dash.
// 12.1 and 12.4 both round to 12, so they merge into one.
test.each([
  [-4, 0.4, '-4 to 0° C'],
  [8.2, 14, '8–14° C'],
  [0, 6, '0–6° C'],
  [-6, 0, '-6 to 0° C'],
  [12.1, 12.4, '12° C'],
  [8.2, undefined, '8'],
])('temperatures of %d and %d read %s', (low, high, expected) => {
  const reading = (id: string, temperatureCelsius: number) => ({
    id,
    temperatureCelsius,
    measuredTime: parseLocalTime(`${day} 10:00`),
  });
  const min = reading('a', low);
  // Reusing the lowest reading gives both the same id, which counts as a single reading and
  // returns "8" without a unit.
  const max = high === undefined ? min : reading('b', high);
  expect(describeTemperatures({ min, max }, { displayPreferences: { units: 'metric' } })).toBe(expected);
});
