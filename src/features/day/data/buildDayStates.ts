import { GoalStore } from '@/core/goals/GoalStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import type { Song } from '@/core/music/records';
import { SleepStore } from '@/core/sleep/SleepStore';
import { type DateTime, dayBoundsOf } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { type Guest, ownerOf, singleDayRange } from './person';
import type { DayGoalState, DayMoodState, DayMusicState, DaySleepState } from './records';

export function buildDaySleepState(day: DateTime, guest?: Guest): DaySleepState {
  const userId = ownerOf(guest)?.id;
  const date = day.dayKey();
  return {
    sleep: SleepStore.getSleepByDay(userId, date),
    sleepFetched: SleepStore.hasFetchedDay(userId, date),
    sleepForGraph: SleepStore.getSleepItemsForDays(userId, [
      ...singleDayRange(day),
      ...singleDayRange(day.subtract(1, 'day')),
    ]),
    sleepAi: SleepStore.getSleepAiByDay(userId, date),
  };
}

// Moods, goals and music are only stored for the signed-in user.

export function buildDayMoodState(day: DateTime, guest?: Guest): DayMoodState {
  if (guest) return { moods: [] };
  // A survey is stored under the start of its hour, and the store excludes the range's first instant. Without the extra
  // millisecond, moods from the day's first hour would be missing.
  const { from, to } = dayBoundsOf(day);
  return { moods: MoodStore.getMoodForDaysBetween(from.subtract(1, 'millisecond'), to).reverse() };
}

export function buildDayGoalState(day: DateTime, guest?: Guest): DayGoalState {
  return { goalTodos: guest ? {} : GoalStore.getDailyTodos(UserStore.getViewer(), day) };
}

function firstOfEach(songs: readonly Song[], key: 'artist' | 'art'): Song[] {
  const seen = new Set<string | undefined>();
  return songs.filter((song) => seen.size < seen.add(song[key]).size);
}

export function buildDayMusicState(day: DateTime, guest?: Guest): DayMusicState {
  const songs = guest ? [] : MusicStore.getMusicByDay(day.dayKey());
  return { songs, artists: firstOfEach(songs, 'artist'), albumArt: firstOfEach(songs, 'art') };
}
