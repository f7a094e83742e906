import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { RouteParams } from '@/shared/navigation';

/** The parameters with which a card's screen was opened. */
export type DetailParams = Partial<
  Pick<RouteParams['Details'], 'section' | 'sportType' | 'title' | 'period' | 'item'> & {
    /** The card's day, or the first day of its period. */
    date: DateTime;
  }
>;

/** What is needed to share a card: the URLs of its image, and the data from which the caption is written. */
export interface CardShareState {
  viewer?: User | null;
  /** The layout of the visible card, such as "steps1". */
  layout: string;
  /** The id of the item that the card shows. The image's name contains this id if `item` of `DetailParams` is not set. */
  id?: string;
  /** The URL at which other users can see the card. Empty until the card's image is uploaded. */
  shareUri?: string;
  /** The URI of the card's image in the photo library. Empty until the image is saved. */
  savedImageUri?: string;

  sport?: Partial<Sport> | null;
  /** `total` is in seconds. `ratio` is the productive share of that time, from 0 to 1. */
  computer?: { total?: number; ratio?: number | string } | null;
  sleep?: { duration?: number; days?: number } | null;
  music?: readonly unknown[] | null;
  heart?: { min?: { bpm?: number } | null } | null;
  weights?: readonly { pounds?: number }[] | null;
  weightsData?: { count?: number; poundsDelta?: number } | null;
  bodyfats?: readonly unknown[] | null;
  bodyfatsData?: { fatDelta?: number } | null;
  steps?: { count?: number; average?: number } | null;
  visits?: readonly unknown[] | null;
}
