/*
 * Drives the entry, history and menu screens as a person would, by typing and tapping, against a
 * simulated back end and clock. `open` starts a screen with chosen responses and hands back the
 * recorded requests; the tests then compare what was posted, shown or stored. The clock stands at
 * 7:05 in the morning of November 4, 2026, five hours behind UTC, and the expected times are
 * derived from that. Dates are picked by mocking `dateDialog.ask`, except where a test operates
 * the picker itself.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dateDialog } from '@/platform/dateTime';
import { NavigationService, type RouteName } from '@/shared/navigation';
import { offline, refusedResponse } from '@/testing/backend';
import { typeOnIphone } from '@/testing/iphoneKeyboard';
import { advanceTime, stackOf } from '@/testing/openApp';
import { screenReaderAnnouncements } from '@/testing/person';
import {
  alert,
  alertTitles,
  NOW,
  open,
  resetBeforeEach,
  respondInSequence,
  tap,
  type,
  VIEWER_API_PATH,
  VIEWER_ID,
} from '@/testing/screens';

resetBeforeEach();

const ok = { status: 'ok' };
/**
 * Five minutes before the simulated present, which is where "5 min ago" in the glucose test comes
 * from.
 */
const time = '2026-11-04T12:00:00Z';

// The third column is the endpoint and not the type of the entry: a run is posted as a workout,
// and a lab value as a blood level.
test.each<[RouteName, object, string, string]>([
  ['ItemAdd', { type: 'run' }, 'workout', 'MILES'],
  ['BloodAdd', { type: 'ketone' }, 'ketone', 'VALUE'],
  ['BloodAdd', { type: 'blood', subtype: 'LDL' }, 'bloodlevel', 'VALUE'],
  ['SicknessAdd', { type: 'injury' }, 'injury', 'Body part'],
])('%s %j keeps what was typed through failures, and a double press sends once', async (route, params, kind, field) => {
  // One answer for each expected attempt: refused, offline, then stored.
  const { posted } = await open(route, params, {
    [`${VIEWER_API_PATH}/create/${kind}/`]: respondInSequence(refusedResponse(), offline, ok),
  });
  type(field, '3.1');
  for (const failures of [1, 2]) {
    await tap('Save');
    // The alerts add up, so the list must have one title after the first failure and two after the
    // second. A missing or doubled alert would change its length.
    expect(alertTitles()).toEqual(Array(failures).fill(expect.stringMatching(/was not saved/)));
    expect(screen.getByLabelText(field)).toHaveDisplayValue('3.1');
  }
  await tap('Save', 2);
  // If the form is still there after the double press, one more press is made. The count below
  // must stay at 3: two failures and one success.
  if (screen.queryByLabelText('Save')) await tap('Save');
  // Filtered by endpoint, because saving can also post a message to the coach.
  expect(posted().filter(({ path }) => path.includes(kind))).toHaveLength(3);
  // Only this route shows a confirmation that has to be dismissed; the others go back by
  // themselves.
  if (route === 'ItemAdd') await tap('Continue');
  await advanceTime(500);
  expect(stackOf()).toEqual(['Birthday']);
});

test('on iOS the keyboard closes when the picker for an earlier time opens', async () => {
  await open('ItemAdd', { type: 'weight' });
  const keyboard = typeOnIphone('POUNDS', '82');
  await tap('EARLIER');
  expect(keyboard.isOpen).toBe(false);
});

test('a run is stored among the runs, and confirmed with its distance', async () => {
  const workout = { id: 'run', distance: 4988, meters: 4988, start_time: time, end_time: time };
  await open('ItemAdd', { type: 'run' }, { [`${VIEWER_API_PATH}/create/workout/`]: { ...ok, workout } });
  // The second and third texts are not valid numbers, and the field must still show 3.1 after
  // them.
  for (const text of ['3.1', '3.1.', '3.1x']) type('MILES', text);
  expect(screen.getByLabelText('MILES')).toHaveDisplayValue('3.1');
  await tap('Save');
  expect(screen.getByText('New run added!')).toBeOnTheScreen();
  expect(screen.getByText('3.1 miles')).toBeOnTheScreen();
  // The response calls the entry a workout and names no kind of exercise, yet it has to end up in
  // the list of runs.
  expect(TarrowStore.getLatestRuns(VIEWER_ID)).toMatchObject([{ id: 'run' }]);
});

test('a workout is stored with the chosen kind and end', async () => {
  // Stands for the new end. The form opens with 6:30 to 7:00, so only the end moves, to 6:50.
  jest.spyOn(dateDialog, 'ask').mockResolvedValue(new Date('2026-11-04T06:50:00-05:00').getTime());
  const { posted } = await open('ItemAdd', { type: 'workout' });
  await tap('Yoga');
  await tap(/7:00am$/);
  await tap('Save');
  const [start_time, end_time] = ['06:30', '06:50'].map((clock) => Date.parse(`2026-11-04T${clock}:00-05:00`) / 1000);
  expect(posted().map(({ body }) => body)).toMatchObject([{ workout_type: 'Yoga', start_time, end_time }]);
});

test('digits and decimal points of Arabic and Persian keyboards are accepted, and sent as plain ones', async () => {
  const { posted } = await open('ItemAdd', { type: 'bloodpressure' });
  type('SYSTOLIC', '\u0661\u0662\u0660\u066b\u0665');
  type('DIASTOLIC', '\u06f8\u06f0');
  await tap('Save');
  expect(posted().map(({ body }) => body)).toMatchObject([{ value: '120.5', systolic: 120, diastolic: 80 }]);
});

// On the first morning the proposed night is 21:00 to 6:00 local time, or 02:00Z to 11:00Z on
// November 5. The second save happens a day later and must repeat these times, not move on to the
// next night.
test('"Add sleep" that was left open overnight refers to the last night, and a retry on the next day sends the same one', async () => {
  const { posted } = await open('ItemAdd', { type: 'sleep' }, { [`${VIEWER_API_PATH}/create/sleep/`]: offline });
  for (const _ of ['the next morning', 'the one after it']) {
    await advanceTime(86_400_000);
    await tap('Save');
  }
  const night = { start_time: '2026-11-05T02:00:00Z', end_time: '2026-11-05T11:00:00Z' };
  expect(posted().map(({ body }) => body)).toMatchObject([night, night]);
});

test('a doubtful glucose value is sent after "Yes", and the coach reads it as it was typed', async () => {
  const { posted } = await open('BloodAdd', { type: 'glucose' });
  await tap('mmol/L');
  type('VALUE', '12,5');
  await tap('Save');
  // Nothing may be sent while the question is open.
  expect(posted()).toEqual([]);
  // The third argument of the alert is its list of buttons, and the second of those is "Yes".
  await act(async () => alert.mock.lastCall?.[2]?.[1]?.onPress?.());
  await advanceTime(0);
  // The back end gets 12.5 × 18 = 225 in mg/dL, while the message keeps the typed comma and unit.
  expect(posted().map(({ body }) => body)).toMatchObject([
    { value: 225, unit: 'mg/dL' },
    { message: 'Blood glucose at 12,5 mmol/L', type: 'glucose' },
  ]);
});

test.each([
  [1, 'NOV 03 · 12:00AM', '2026-11-03T05:00:00Z'],
  // October 20 is in summer time, but entries are stored at today's UTC offset. At that offset, the midnight of summer time
  // would be 11 PM on October 19.
  [15, 'OCT 20 · 12:00AM', '2026-10-20T05:00:00Z'],
])('a reading of %i days ago is stored at midnight, and not posted to the coach', async (ago, shown, time) => {
  // The dialog answers with 7:05 on the earlier day, so the expected midnight shows that only the
  // day is used.
  jest.spyOn(dateDialog, 'ask').mockResolvedValue(NOW.getTime() - ago * 86_400_000);
  const { posted } = await open('BloodAdd', { type: 'ketone' });
  await tap('EARLIER');
  expect(screen.getByLabelText(shown)).toBeChecked();
  type('VALUE', '1');
  await tap('Save');
  // An array must match in length too, so this single element also proves that no message to the
  // coach was posted.
  expect(posted().map(({ body }) => body)).toMatchObject([{ time: Date.parse(time) / 1000 }]);
});

test('a time that is chosen for a day in summer is stored as it will be shown, with the UTC offset of today', async () => {
  const summer = (clock: string) => new Date(`2026-10-20T${clock}:00-04:00`).getTime();
  // The dialog is asked twice, first for the day and then for the time. The second question starts
  // from the first answer.
  const ask = jest
    .spyOn(dateDialog, 'ask')
    .mockResolvedValueOnce(summer('07:00'))
    .mockResolvedValueOnce(summer('08:00'));
  const { posted } = await open('ItemAdd', { type: 'weight' });
  await tap('EARLIER');
  expect(ask).toHaveBeenLastCalledWith(expect.objectContaining({ mode: 'time', value: summer('07:00') }));
  expect(screen.getByLabelText('OCT 20 · 8:00AM')).toBeChecked();
  type('POUNDS', '150');
  await tap('Save');
  // The chosen 8:00 has the summer offset of four hours. It is stored as 8:00 at five hours, an
  // hour later in absolute time, so that the clock reading survives.
  expect(posted().map(({ body }) => body)).toMatchObject([{ time: Date.parse('2026-10-20T08:00:00-05:00') / 1000 }]);
});

test('a lab value is stored at midday, so that it stays on its day when the clocks change', async () => {
  jest.spyOn(dateDialog, 'ask').mockResolvedValue(NOW.getTime() - 86_400_000);
  const { posted } = await open('BloodAdd', { type: 'blood', subtype: 'LDL' });
  await tap('EARLIER');
  type('VALUE', '90');
  await tap('Save');
  // Noon at five hours behind UTC is 17:00Z; the 7:05 of the dialog's answer is dropped.
  expect(posted().map(({ body }) => body)).toMatchObject([{ time: '2026-11-03T17:00:00Z' }]);
});

test('symptoms are sent with all that was said of them, in the order of their first press, the free text last', async () => {
  const { posted } = await open('SicknessAdd', { type: 'symptom' });
  await tap('Save');
  expect(alertTitles()).toEqual([expect.stringMatching(/at least one symptom/)]);
  // Headache is pressed on, off and on again, and Ear on and off. Headache keeps its first place
  // although it was chosen again after Chest, and Ear is left out.
  for (const name of ['Headache', 'Ear', 'Chest', 'Headache', 'Ear', 'Headache']) await tap(name);
  type('Symptom', 'dizzy');
  type('Diagnosis (Optional)', 'Flu');
  fireEvent(screen.getByLabelText('Intensity'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  await tap('EARLIER');
  // 20:00 on November 2 at five hours behind UTC is 01:00Z on November 3, the time expected below.
  fireEvent(screen.getByLabelText('Time'), 'valueChange', {}, new Date('2026-11-02T20:00:00-05:00'));
  await tap('Continue');
  await tap('Save');
  expect(posted().map(({ body }) => body)).toMatchObject([
    {
      value: ['headache', 'chest', 'dizzy'],
      intensity: 2,
      note: 'Flu',
      time: Date.parse('2026-11-03T01:00:00Z') / 1000,
    },
  ]);
});

test('a symptom leaves its list only when the back end has deleted it', async () => {
  await open(
    'SicknessHistory',
    {},
    {
      [`${VIEWER_API_PATH}/days/2024-12-04/2026-11-04/symptom/`]: {
        symptoms: [{ id: 'a', time, kind: 'headache', intensity: 0 }],
      },
      [`${VIEWER_API_PATH}/delete/a/symptom/`]: respondInSequence(offline, ok),
    },
  );
  await tap('Delete Headache');
  expect(alertTitles()).toEqual(['That was not deleted']);
  // An intensity of 0 is shown as "No Headache". The row has to survive the failed deletion.
  expect(screen.getByText('No Headache')).toBeOnTheScreen();
  await advanceTime(500);
  await tap('Delete Headache');
  // The day's heading goes with its last symptom.
  expect(screen.queryByText('TODAY')).toBeNull();
});

test('a new glucose value shows on return to the blood levels', async () => {
  // The list must show this stored entry from the response, including its source, and not merely
  // the typed number.
  const bloodsugar = { id: 'a', time, glucose: 99, source: 'Vuvid' };
  await open('BloodHistory', {}, { [`${VIEWER_API_PATH}/create/bloodsugar/`]: { ...ok, bloodsugar } });
  await tap('Add glucose');
  type('VALUE', '99');
  await tap('Save');
  expect(screenReaderAnnouncements().at(-1)).toBe('Saved!');
  await advanceTime(200);
  expect(screen.getByText('99 mg/dL')).toBeOnTheScreen();
  expect(screen.getByText('5 min ago from Vuvid')).toBeOnTheScreen();
});

test('the menu fetches its four days once, shows their latest values, and passes on where it was opened', async () => {
  const { requests } = await open(
    'Add',
    { from: 'reports' },
    { [`${VIEWER_API_PATH}/days/2026-11-01/2026-11-04/tarrow/`]: { weights: [{ id: 'a', time, pounds: 150 }] } },
    { displayPreferences: { units: 'british' } },
  );
  // 150 pounds are about 68.04 kg, and British units show weight in kilograms.
  expect(screen.getByText('68.0 kg')).toBeOnTheScreen();
  await tap('Ketones');
  // The menu adds the type to the parameter it was opened with.
  expect(NavigationService.getRootState()?.routes.at(-1)?.params).toEqual({ from: 'reports', type: 'ketone' });

  // Emptied in place, because new requests are recorded in this same array. It has to happen
  // before returning to the menu, so that only requests made by the return are counted.
  requests.length = 0;
  await act(async () => NavigationService.navigate('Add', { from: 'day' }));
  await advanceTime(700);
  expect(requests).toEqual([]);
});
