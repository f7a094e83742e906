/*
 * Chooses the text that goes with a shared card. A workout gets a sentence built here from its
 * sport data, and another card gets the text that the `captions` table writes for its layout.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { CardShareState, DetailParams } from '../records';
import { captions } from './byLayout';

const DEFAULT = 'Created in @quorvel_app';

/** Returns the text that is shared together with a card. */
export function buildCaption(_ignored: unknown, params: DetailParams, state: CardShareState): string {
  const { section, sportType, title, date } = params;
  if (section === 'sport') return `${workoutCaption(sportType, state)} with @quorvel_app`;
  // `||` also replaces an empty string, so a caption function may return '' or undefined when it
  // lacks data.
  return captions.get(state.layout)?.({ state, title, date }) || DEFAULT;
}

function workoutCaption(sportType: string | undefined, { sport, viewer }: CardShareState): string {
  if (sportType === 'run' || sportType === 'bike') {
    // A distance or time of 0 is left out like a missing one: 2700 seconds alone give "Rode for 45
    // minutes".
    const { meters, duration } = sport ?? {};
    const distance = meters ? ` ${TextUtils.formattedDistance(meters, true, viewer, 1, true)}` : '';
    const time = duration ? ` ${meters ? 'in' : 'for'} ${TextUtils.durationFormat(duration)}` : '';
    return `${sportType === 'run' ? 'Ran' : 'Rode'}${distance}${time}`;
  }
  if (sport?.categoryName && sport.name) return `Went to ${sport.name}`;
  if (sport?.visit?.categoryName && sport.visit.name) return `Check out my workout at ${sport.visit.name}`;
  return 'Check out my workout';
}
