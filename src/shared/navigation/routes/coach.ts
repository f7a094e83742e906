import type { Opened } from './opened';

export interface CoachRoutes {
  Clients: Opened;
  Coach: Opened & { section?: string; userId: string };
  Consult: Opened & { userId?: string };
  Waitlist: Opened;
  XFeed: Opened & {
    ownerId: string;
    /** The account id of the member's coach, or false while they have none. */
    hasCoach?: string | false;
    /** The user has just requested a consultation. */
    consultation?: boolean;
    /** The id that a link to "xfeed" contains. */
    id?: string;
    tab?: string;
  };
}
