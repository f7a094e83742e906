/*
 * Builds test records from short clock strings, all parsed by `parseLocalTime` so that their times
 * share one offset.
 */
import { getDayRange } from '@/core/text/days';
import { DateTime, deviceOffset, parseDay } from '@/core/time';
import type { FoodItem, Sport, Weight } from './records';

/** For tests: parses a time such as "2024-03-05 08:00" at `deviceOffset`, the UTC offset of all times in responses. */
export const parseLocalTime = (clock: string): DateTime =>
  DateTime.at(Date.parse(`${clock.replace(' ', 'T')}Z`) - deviceOffset * 60_000, deviceOffset);

export const parseDayRange = (from: string, to: string) => getDayRange(parseDay(from), parseDay(to));

/**
 * An omitted measure remains as a key whose value is undefined.
 */
export const weight = (id: string, clock: string, pounds?: number, fatPercent?: number): Weight => ({
  id,
  time: parseLocalTime(clock),
  pounds,
  fatPercent,
});

/**
 * `more` comes last, so it can replace even the parsed times.
 */
export const sport = (id: string, from: string, to: string, more: Partial<Sport> = {}): Sport => ({
  id,
  startTime: parseLocalTime(from),
  endTime: parseLocalTime(to),
  ...more,
});

/**
 * `date` is cut from the clock text: "2024-03-05 01:00" gives "2024-03-05", unless `more` sets
 * another day.
 */
export const meal = (id: string, clock: string, more: Partial<FoodItem> = {}): FoodItem => ({
  id,
  time: parseLocalTime(clock),
  date: clock.slice(0, 10),
  ...more,
});
