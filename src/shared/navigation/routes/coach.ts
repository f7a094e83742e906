import type { CommonParams } from './commonParams';

export interface CoachRoutes {
  Clients: CommonParams;
  Coach: CommonParams & { section?: string; userId: string };
  Consult: CommonParams & { userId?: string };
  Waitlist: CommonParams;
  XFeed: CommonParams & {
    ownerId: string;
    /** The account id of the member's coach, or false while they have none. */
    hasCoach?: string | false;
    /** The user has just requested a consultation. */
    consultation?: boolean;
    /** The last part of the link "xfeed/<id>", if such a link has opened the chat. */
    id?: string;
    tab?: string;
  };
}
