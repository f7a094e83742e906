import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { CommonParams } from './commonParams';

/**
 * Another user. The id is required, because data are looked up by it: without an id, the viewer's own data would be shown
 * as those of the other user.
 */
type Guest = User & { id: string };

export interface DayRoutes {
  Day: CommonParams & {
    /** The screen shows the whole day that contains this time. */
    date: DateTime;
    title?: string;
    /** Set for another user's day, which is read-only. */
    guest?: Guest;
    tab?: string;
    toPlaces?: boolean;
    /** The user has paged from another day, which this one replaces without a transition. */
    switching?: boolean;
  };
  Details: CommonParams & {
    section: string;
    period: 'day' | 'week' | 'month' | 'year' | 'event';
    /** For a day the day itself, for a longer period its first day, for a workout its start. */
    date: DateTime;
    end?: DateTime;
    /** The workout, or an object that contains only its id. */
    item?: Partial<Sport>;
    sportType?: 'run' | 'bike' | 'gym';
    guest?: Guest;
    layout?: string;
    title?: string;
  };
  Report: CommonParams & { userId: string; year?: number; type?: string };
  Dodedodez: CommonParams & { ownerId: string; type: 'run' | 'bike' | 'gym'; id: string };
  WeeklyReport: CommonParams;
}
