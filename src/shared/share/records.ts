import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { RouteParams } from '@/shared/navigation';

/** The parameters with which a card's screen was opened. */
export type DetailParams = Partial<
  Pick<RouteParams['Details'], 'section' | 'sportType' | 'title' | 'period' | 'item'> & {
    /** The card's day, or the first one of its span. */
    date: DateTime;
  }
>;

/** The state of that screen. Captions use the card's data, sharing uses the rest. */
export interface CardShareState {
  viewer?: User | null;
  /** The card that shows, such as "steps1". */
  layout: string;
  /** The id of the item that the card is about, if it was chosen with one. */
  id?: string;
  /** The URL at which others can see the card: empty until its image is uploaded. */
  shareUri?: string;
  /** The URI of its image in the photo library: empty until it is saved. */
  savedImageUri?: string;

  sport?: Partial<Sport> | null;
  /** Seconds, and the productive share of them from 0 to 1. */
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
