import type { Dictionary } from '@/core/dictionary';
import { now } from '@/core/time';
import { Credentials } from './Credentials';
import type { Attribute, User } from './records';

type Maybe = User | null | undefined;

const hasTag = (user: Maybe, tag: string): boolean => user?.tags?.includes(tag) ?? false;

/** Roles and programme flags are tags that the back end sets. */
export const UserHelpers = {
  hasTag,
  isInvited: (user: Maybe): boolean => hasTag(user, 'invited'),
  isCoach: (user: Maybe): boolean => hasTag(user, 'coach'),
  isNutritionist: (user: Maybe): boolean => hasTag(user, 'nutritionist'),
  isAdmin: (user: Maybe): boolean => hasTag(user, 'admin'),
  hasLogging: (user: Maybe): boolean => hasTag(user, 'admin') || hasTag(user, 'logging'),
  hasPlacesTag: (user: Maybe): boolean => hasTag(user, 'places'),
  hasHealthscore: (user: Maybe): boolean => hasTag(user, 'hscore'),
  hasXInvite: (user: Maybe): boolean => hasTag(user, 'coach-invite'),
  isFewWeeksOld: (user: Maybe): boolean => user?.createdTime?.isBefore(now().subtract(20, 'days')) ?? false,

  /** Whether the user chose to be graded strictly. Every other choice, or none, means the usual grades. */
  hasStrictGrades: (attributes: Dictionary<Attribute> | undefined): boolean => attributes?.tl?.value === 'yes',

  /** URLs of pages of the website, which open signed in. */
  profileUrl: (user: User): string => Credentials.bounceTo(`/${user.username}/`),
  reportUrl: (user: User): string => Credentials.bounceTo(`/${user.username}/week/`),
};
