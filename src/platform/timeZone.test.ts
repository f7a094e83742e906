import * as localization from 'expo-localization';
import { readTimeZone } from './timeZone';

test('a time zone only counts as a new one if its time differs', () => {
  const calendars = jest.spyOn(localization, 'getCalendars');
  const texts = ['Europe/Paris', 'Europe/Berlin', 'Europe/London', 'Nowhere/Known', 'Europe/London'].map((timeZone) => {
    calendars.mockReturnValue([{ timeZone } as localization.Calendar]);
    return readTimeZone();
  });
  expect(texts.map((text) => texts.indexOf(text))).toEqual([0, 0, 2, 3, 2]);
});
