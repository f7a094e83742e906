export interface ReferralRewardTier {
  points: number;
  reward: string;
  /** The back end's name for the reward. */
  rewardName: string;
  /** The height of the reward's row. The more points there are between two rewards, the longer is the bar between them. */
  height: number;
  /** The text in the list of redeemed rewards. If missing, the list shows `reward`. */
  redeemed?: string;
}

export const TIERS: readonly ReferralRewardTier[] = [
  { points: 5, reward: 'Custom app icon', rewardName: 'app_icon_1', height: 80, redeemed: 'Unlocked app icon' },
  { points: 95, reward: 'Free month of OS', rewardName: 'free_month', height: 90, redeemed: 'Free month trial of Pro' },
  { points: 120, reward: 'Quorvel Shirt', rewardName: 'shirt', height: 90, redeemed: 'Got a Quorvel T-Shirt' },
  { points: 220, reward: 'One Year Gift Card', rewardName: 'gift_card', height: 120, redeemed: 'Got a Gift Card' },
  { points: 350, reward: 'Month of X', rewardName: 'x_month', height: 120 },
  { points: 1000, reward: 'Apple Watch', rewardName: 'watch', height: 190, redeemed: 'Got an Apple Watch' },
];

/**
 * Returns how much of a tier's progress bar is filled, from 0 to 1. The bar begins at the points of the tier before it, so
 * the bars fill one after another.
 */
export function progressForTier(place: number, points: number): number {
  const [from, to] = [TIERS[place - 1]?.points ?? 0, TIERS[place]?.points ?? Number.POSITIVE_INFINITY];
  return Math.min(1, Math.max(0, (points - from) / (to - from)));
}

export function redemptionLabel(itemName: string | undefined): string {
  const tier = TIERS.find(({ rewardName }) => rewardName === itemName);
  return tier?.redeemed ?? tier?.reward ?? '';
}
