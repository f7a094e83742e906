/*
 * Lists the app icons in display order, with their captions and the rules that unlock them. The
 * rules are pure functions of the achievements, so they can be evaluated again at each render and
 * tested without a screen. The section that draws the grid calls `unlocked` for the look of a tile
 * and turns to `earnedOn` or `whyLocked` when a locked one is pressed.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import type { AppIconKey } from '@/platform/appIcon';
import type { Achievements } from './achievements';

/**
 * A tuple, so that it can be spread straight into the arguments of `alert`.
 */
type Alert = [title: string, message?: string];

/**
 * `key` must be unique across all groups, because the selection, the previews and the request to
 * the platform all go by it. `requirement` is merely a caption and locks nothing; that is up to
 * `unlocked`.
 */
export interface AppIcon {
  key: AppIconKey;
  title: string;
  requirement?: string;
  /** If missing, the icon is available to everybody. */
  unlocked?(achieved: Achievements): boolean;
  /** The alert that a press shows while the icon is locked. */
  whyLocked?(achieved: Achievements, viewer: User): Alert;
  /** The screen that a press opens while the icon is locked, instead of an alert. */
  earnedOn?: 'Referral';
}

/**
 * Used for locked icons that have neither their own alert nor a screen to open.
 */
export const NOT_AVAILABLE_ALERT: Alert = ['Locked', 'This icon is not available yet'];

/**
 * Keeps an icon visible in the grid but locked for everybody.
 */
const never = () => false;

/**
 * Quotes the longest run only above 5,000 metres: a run of 8,000 is mentioned as progress, while
 * 5,000 or less gets the general advice. The viewer is needed to format the distance.
 */
function longRunAlert({ longestRun }: Achievements, viewer: User): Alert {
  return [
    'Run 10 miles\u00a0or longer',
    longestRun > 5000
      ? `Unlock this icon with a 10 mile run.\n\nYour longest run recently was ${TextUtils.formattedDistance(longestRun, true, viewer)}!`
      : 'Unlock this icon by going for a 10 mile run (or longer) and syncing it to Quorvel!\n\nWe recommend tracking running with the Strava integration.',
  ];
}

/**
 * None of these has an `unlocked` rule, so they can be chosen before any achievements have loaded.
 */
const FREE: AppIcon[] = [
  { key: 'Original', title: 'Classic', requirement: 'Default' },
  { key: 'Blue', title: 'Blue', requirement: 'Free' },
  { key: 'Rainbow', title: 'Rainbow', requirement: 'Free' },
  { key: 'Orange', title: 'Orange' },
  { key: 'Pink', title: 'Pink' },
  { key: 'Silver', title: 'Silver' },
];

const ACHIEVEMENTS: AppIcon[] = [
  {
    key: 'Green',
    title: 'Places',
    requirement: 'Set up Places to\u00a0unlock',
    unlocked: ({ hasPlaces }) => hasPlaces,
    whyLocked: () => ['Set up Quorvel Places to unlock this icon!'],
  },
  {
    key: 'RunDark',
    title: 'Running',
    requirement: 'Track 10 runs on\u00a0Quorvel',
    // Nine runs leave the icon locked and the tenth unlocks it. The alert reads the same count, so
    // it agrees with the rule.
    unlocked: ({ runs }) => runs >= 10,
    whyLocked: ({ runs }) => [
      'Running',
      `Unlock this icon by tracking 10 runs on Quorvel! We suggest syncing from Strava. You have tracked ${runs} so far`,
    ],
  },
  {
    key: 'RunBlue',
    title: '10 mile',
    requirement: 'Do a 10\u00a0mile run this year',
    // Measured in metres and strict: 16,000 is not enough, 16,001 is. Ten miles are about 16,093
    // metres, so a run recorded slightly short still counts.
    unlocked: ({ longestRun }) => longestRun > 16_000,
    whyLocked: longRunAlert,
  },
  {
    key: 'BikeDark',
    title: 'Cycling',
    requirement: 'Track 10 rides on\u00a0Quorvel',
    // Rides are counted separately from runs, so 9 runs and 9 rides unlock neither icon.
    unlocked: ({ bikes }) => bikes >= 10,
    whyLocked: ({ bikes }) => [
      'Cycling',
      `Unlock this icon with 10 bike rides tracked on Quorvel! We suggest syncing from Strava. You have tracked ${bikes} so far`,
    ],
  },
  {
    key: 'OG',
    title: 'Original Quorvel',
    requirement: 'Join before app launch',
    unlocked: ({ isOg }) => isOg,
    whyLocked: () => ['This icon is limited to people who signed up before the Quorvel launch in April\u00a02015'],
  },
  {
    key: 'OGGold',
    title: 'Beta Tester',
    requirement: 'Join before public release',
    unlocked: ({ isSuperOg }) => isSuperOg,
    whyLocked: () => ['This icon is limited to people who signed up as early Quorvel beta testers before 2015'],
  },
  { key: 'IronMan', title: 'Iron Man', requirement: 'Run an iron\u00a0man in 2022', unlocked: never },
  { key: 'Hulk', title: 'Hulk', requirement: 'Work out 260 times in 2022', unlocked: never },
  {
    key: 'WhiteRainbow',
    title: 'Refer a friend',
    requirement: 'Invite a friend to unlock',
    // Needs no `whyLocked`, since a press opens the Referral screen before an alert is considered.
    unlocked: ({ referralIcon1Unlocked }) => referralIcon1Unlocked,
    earnedOn: 'Referral',
  },
];

/**
 * Wins add up over the rules: 5 wins unlock 'Bronze' and 'DarkSilver', while 'Gold' waits for 10.
 * These three have no alert of their own, so a press shows the general one.
 */
const COMPETITION: AppIcon[] = [
  {
    key: 'Black',
    title: 'Popular',
    requirement: 'Add 10 friends',
    // The count comes from the friends in the store, so the icon appears locked until they have
    // loaded.
    unlocked: ({ friendsCount }) => friendsCount >= 10,
    whyLocked: ({ friendsCount }) => [
      'Add more friends',
      `This icon requires 10 friends on Quorvel. You currently have ${friendsCount}`,
    ],
  },
  {
    key: 'Leather',
    title: 'Show Off',
    requirement: 'Share 3 cards to your feed',
    // Cards without a feed item are left out of this count, so fetching more cards does not unlock
    // the icon by itself.
    unlocked: ({ highlightsShared }) => highlightsShared >= 3,
    whyLocked: ({ highlightsShared }) => [
      'Share your reports',
      `This icon requires sharing some of your reports (weekly, daily, or workouts) to your friends feed. You have shared ${highlightsShared} so far`,
    ],
  },
  { key: 'Bronze', title: 'Bronze', requirement: 'Win a weekly competition', unlocked: ({ wins }) => wins >= 1 },
  { key: 'DarkSilver', title: 'Silver', requirement: 'Win 5 competitions', unlocked: ({ wins }) => wins >= 5 },
  { key: 'Gold', title: 'Champion', requirement: 'Win 10 competitions', unlocked: ({ wins }) => wins >= 10 },
  {
    key: 'GoldRings',
    title: 'Undefeated',
    requirement: 'Win 10 weeks\u00a0in\u00a0a\u00a0row',
    unlocked: ({ longestStreak }) => longestStreak > 11,
  },
  {
    key: 'Carbon',
    title: 'MVP',
    requirement: 'Top steps in your company',
    // False until the store knows a top person, because a missing id does not equal the viewer's.
    unlocked: ({ stepsMvpIsYou }) => stepsMvpIsYou,
    whyLocked: () => [
      'Company Leaderboard',
      'This icon requires being at the top of your company leaderboard, with at least 5 coworkers participating',
    ],
  },
];

/**
 * Titles are not unique: 'Blue' also appears among the free icons. Code must therefore tell icons
 * apart by `key`.
 */
const COACHING: AppIcon[] = [
  { key: 'XBlue', title: 'Blue' },
  { key: 'XBlackGold', title: 'Gold', requirement: 'Complete 5 insights' },
];

/**
 * The order here is the order on the screen and also the order in which previews load. A group
 * must contain at least one icon, because the section uses the key of the first one as the React
 * key of the group.
 */
export const ICON_GROUPS: { heading?: string; icons: AppIcon[] }[] = [
  { icons: FREE },
  { heading: 'ACHIEVEMENTS', icons: ACHIEVEMENTS },
  { heading: 'COMPETITION', icons: COMPETITION },
  { icons: COACHING },
];
