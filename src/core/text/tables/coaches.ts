/*
 * Answers questions about a coach by account id: name, picture, availability and booking page. The
 * four functions read one table, made on import from the directory and a row for the AI coach, and
 * none of them fails on an unknown id.
 */
import { settings } from '@/settings';
import { type CoachEntry, coachDirectory } from './coachDirectory';
import { createLookupTable, type LookupKey } from './lookupTable';
import { mediaAddress } from './media';

/**
 * The AI coach's id comes from the settings, so its row is added here. It comes after the spread,
 * and would win over a directory row with the same id. Having no `calls`, it gets no booking link.
 */
const COACHES = createLookupTable<CoachEntry>({
  ...coachDirectory,
  [settings.aiCoachAccountId]: { name: 'AI Coach', short: 'AI', photo: 'images/ai/square.jpg', available: true },
});

export function getCoachName(id: LookupKey, short?: boolean): string {
  const coach = COACHES.get(id);
  if (!coach) return '';
  // An explicit `short` goes first, then the part of the name before the first space.
  return short ? (coach.short ?? coach.name.split(' ')[0] ?? '') : coach.name;
}

/**
 * The default avatar serves both an unknown id and a coach without a photo.
 */
export const getCoachAvatar = (id: LookupKey): string =>
  mediaAddress(COACHES.get(id)?.photo ?? 'images/account/avatar.png');

/**
 * The comparison turns a missing row or a missing field into false.
 */
export const getCoachAvailable = (id: LookupKey): boolean => COACHES.get(id)?.available === true;

/** Returns the URL of the page on which users book a call with the coach. */
export function getCalendlyLink(id: LookupKey): string {
  const page = COACHES.get(id)?.calls;
  // The two parts are joined without a separator. Without a page the result is empty, not the bare
  // address of the site.
  return page ? settings.schedulingSite + page : '';
}
