import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { Opened } from './opened';

/** Another user. Data are looked up by id, and without one the viewer's own would be shown as theirs. */
type Guest = User & { id: string };

export interface DayRoutes {
  Day: Opened & {
    /** Any time of the day to show. */
    date: DateTime;
    title?: string;
    /** Set for another user's day, which is read-only. */
    guest?: Guest;
    tab?: string;
    toPlaces?: boolean;
    /** The user has paged from another day, which this one replaces without a transition. */
    switching?: boolean;
  };
  Details: Opened & {
    section: string;
    period: 'day' | 'week' | 'month' | 'year' | 'event';
    /** The day, the span's first day or the workout's start. */
    date: DateTime;
    end?: DateTime;
    /** The workout, or a record with nothing but its id. */
    item?: Partial<Sport>;
    sportType?: 'run' | 'bike' | 'gym';
    guest?: Guest;
    layout?: string;
    title?: string;
  };
  Report: Opened & { userId: string; year?: number; type?: string };
  Dodedodez: Opened & { ownerId: string; type: 'run' | 'bike' | 'gym'; id: string };
  WeeklyReport: Opened;
}
