/*
 * Lets a user share a referral link and spend the points on rewards. Three fetches fill the user
 * store, from which the points, the referred friends and the redeemed rewards are read. Each
 * reward is a row with a piece of one long progress bar and a button. A press on the button runs a
 * write, and what the write reports decides whether the buttons are blocked until the store lists
 * the new redemption.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { ReferralEntry } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { showShareSheet } from '@/platform/sharing';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Avatar } from '@/shared/image';
import { useNavigation, useOnOpened } from '@/shared/navigation';
import { inviteLink } from '@/shared/share';
import { circle, defineSheet, GUTTER, ifSmall, textSize, useSheet } from '@/shared/styling';
import { BackButton, Button, Card, Page, Screen, Touchable } from '@/shared/ui';
import { progressForTier, type ReferralRewardTier, redemptionLabel, TIERS } from './rewards';

const STORES = [UserStore];
/** In points. Rewards that cost more are sent by e-mail. Only the cheapest reward costs less, and is available at once. */
const SENT_ABOVE = 10;

/**
 * The screen renders before the first response, so missing referrals become an empty list, which
 * has a length and can be mapped.
 */
const buildState = () => ({
  viewerId: UserStore.getViewer()?.id,
  referrals: UserStore.getReferrals() || [],
  points: UserStore.getReferralPoints(),
  redemptions: UserStore.getReferralRedemptions(),
});

const INVITATION = 'Refer your friends to Quorvel & get 10 new points for every new signup.';
/**
 * A zero that is still loading, or whose request failed, is not presented as a fact: the text is
 * then only the invitation. With 1 point it says "1 point", with 5 "5 points".
 */
const pointsText = (points: number, known: boolean) =>
  points
    ? `You currently have ${TextUtils.numberFormat(points)} ${points === 1 ? 'point' : 'points'} to spend. You’ll\u00a0get 10 new points from each new user who signs up for the iPhone app from your referral link!`
    : `${known ? 'You don’t have any points yet.\u00a0' : ''}${INVITATION}`;

export default function ReferralScreen() {
  const styles = useSheet(sheet);
  const { viewerId, referrals, points, redemptions } = useStableStores(STORES, buildState, []);
  // Only the request for the points decides whether the text treats them as known. The other two
  // lists load on their own and don't hold it up.
  const { refetch, isPending, isError } = useRequest(UserActionCreators.fetchReferralPoints);
  useDelayedFetches([
    [0, refetch],
    [0, UserActionCreators.fetchReferrals],
    [0, UserActionCreators.fetchReferralRedemptions],
  ]);
  useOnOpened(() => analytics.logEvent('Referral_Screen', {}));

  const write = useWriteRequest();
  // The `rewardName` of the last reward whose write was stored and whose refetch worked. It is
  // never reset, because `isListPending` turns false by itself once the store lists that name.
  const [lastSent, setLastSent] = useState<string>();
  // Compares the back end's names, not the texts on the screen.
  const isRedeemed = (name: string) => redemptions.some(({ itemName }) => itemName === name);
  // Until the store has the redemption, the points on the screen may already be spent.
  const isListPending = lastSent !== undefined && !isRedeemed(lastSent);
  // Gets the whole tier, since the request needs its back-end name, and the alert its text and its
  // price.
  const handleRedeemPress = ({ reward, rewardName, points: price }: ReferralRewardTier) => {
    // When the second tap of a double tap ends, the reward may already be redeemed. Another request would only cause an
    // error.
    if (isListPending || isRedeemed(rewardName)) return;
    // `button` is the same name that `write.buttonProps` gets below. That is how only the pressed
    // row shows itself as busy.
    write.run(() => UserActionCreators.redeemReferralReward(rewardName), {
      button: rewardName,
      alert: 'Your reward was not redeemed',
      onStored(listed) {
        // `listed` is false if the user's points or rewards could not be refetched. The buttons then stay enabled, because
        // the back end refuses what the user can't redeem.
        if (listed) setLastSent(rewardName);
        // With the present tiers, the 5-point icon shows no alert, and 95 points is the lowest
        // price that does.
        if (price > SENT_ABOVE) alert(`You got a new ${reward}`, 'We will email you with more details soon!');
      },
    });
  };
  // Builds the link from the viewer's id, so that a signup can be credited to them.
  const handleSharePress = () => {
    const invitation = {
      text: 'Join me on Quorvel, the best app to track your health',
      link: inviteLink(`referral:${viewerId}`),
    };
    // The event on the next line doesn't wait for the share sheet. It counts how often sharing was
    // started, not how often a link was sent.
    showShareSheet(invitation, (error) => error && console.log('The referral link was not sent', error));
    analytics.logEvent('Start_Branch_Referral', {});
  };

  return (
    <Screen light={false} edges="top">
      <Page>
        <View style={styles.header}>
          <BackButton />
          <Text role="heading" style={styles.title}>
            {'TELL YOUR FRIENDS ABOUT\nQUORVEL, EARN PRIZES!'}
          </Text>
        </View>
        <View style={styles.body}>
          {referrals.length > 0 && <Referrals referrals={referrals} />}
          <Button label="Send your referral link!" onPress={handleSharePress} />
          <Text style={styles.paragraph}>{pointsText(points, !isPending && !isError)}</Text>
          <View>
            {TIERS.map((tier, place) => {
              // These two values come from the write alone. The wait for the refetched list is
              // added to `disabled` below, and applies to all the rows.
              const { busy, disabled } = write.buttonProps(tier.rewardName);
              return (
                <Tier
                  key={tier.rewardName}
                  tier={tier}
                  progress={progressForTier(place, points)}
                  redeemed={isRedeemed(tier.rewardName)}
                  busy={busy}
                  disabled={disabled || isListPending}
                  onRedeem={() => handleRedeemPress(tier)}
                />
              );
            })}
          </View>
          {redemptions.length > 0 && (
            <Card style={styles.list}>
              {redemptions.map(({ id, itemName, pointCost }, place) => (
                <View key={id ?? place} style={styles.row}>
                  <Text style={styles.label}>{redemptionLabel(itemName)}</Text>
                  <Text style={styles.spent}>{`-${pointCost ?? 0} points`}</Text>
                </View>
              ))}
            </Card>
          )}
        </View>
      </Page>
    </Screen>
  );
}

/**
 * The heading counts every referral, but only those with a first name get a row. With three
 * referrals, one of them without a name, it says 3 people above two rows. A row whose user has no
 * id can be pressed but opens nothing.
 */
function Referrals({ referrals }: { referrals: ReferralEntry[] }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  return (
    <Card style={styles.list}>
      <Text
        style={styles.referred}
      >{`You referred ${referrals.length === 1 ? 'one friend!' : `${referrals.length} people so far!`}`}</Text>
      {referrals.map(({ id, user }, place) =>
        user?.firstName ? (
          <Touchable
            key={id ?? place}
            label={user.firstName}
            onPress={() => user.id && navigate('Profile', { userId: user.id })}
            style={styles.row}
          >
            <Avatar uri={user.photoUrl} size={ifSmall(28, 38)} />
            <Text style={styles.label}>{user.firstName}</Text>
            <Text style={styles.earned}>+10 points</Text>
          </Touchable>
        ) : null,
      )}
    </Card>
  );
}

interface TierProps {
  tier: ReferralRewardTier;
  /**
   * From 0 to 1, and only for the stretch between the previous reward and this one. It is not the
   * share of the whole price.
   */
  progress: number;
  redeemed: boolean;
  /**
   * True while this reward's own write runs.
   */
  busy: boolean;
  /**
   * Can also be true because of another reward, whose redemption the store does not list yet.
   */
  disabled: boolean;
  onRedeem: () => void;
}

/**
 * A row counts as out of reach until its bar is full. With 50 points, the row for 95 begins at 5,
 * so its progress is (50 - 5) / (95 - 5) = 0.5, and its button is disabled.
 */
function Tier({ tier, progress, redeemed, busy, disabled, onRedeem }: TierProps) {
  const styles = useSheet(sheet);
  // A redeemed reward can be short again, once its points are spent. That is why `redeemed` is
  // checked separately for the title and the look of the button.
  const short = progress < 1;
  const title = redeemed ? 'Redeemed' : 'Redeem';
  return (
    <View style={[styles.tier, { height: tier.height }]}>
      <View style={styles.track}>
        <View style={[styles.filled, { height: `${100 * progress}%` }]} />
      </View>
      {/* The reward is at the end of its progress bar, which is full once the user has enough points. */}
      <View style={styles.reward}>
        <View style={[styles.badge, short && styles.farBadge]}>
          <Text style={styles.badgeText}>{TextUtils.numberFormat(tier.points)}</Text>
        </View>
        <Text style={[styles.label, short && styles.farLabel]}>{tier.reward}</Text>
        <Button
          small
          kind={short && !redeemed ? 'secondary' : 'primary'}
          title={title}
          label={`${title} ${tier.reward}`}
          busy={busy}
          disabled={short || (disabled && !redeemed)}
          readOnly={redeemed}
          onPress={onRedeem}
          style={redeemed && styles.redeemed}
        />
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  // This screen has a header of its own, because `ScreenHeader` cuts off titles after two lines. On a narrow phone, this
  // title needs more.
  header: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: GUTTER, paddingVertical: 12 },
  title: { ...text.heading, ...ifSmall(textSize(17, 21), textSize(20, 25)), flex: 1 },
  body: { gap: 18, paddingHorizontal: GUTTER, paddingTop: 10, paddingBottom: 88 },
  paragraph: { ...text.detail, textAlign: 'center' },
  list: { gap: 10 },
  referred: { ...text.heading, fontSize: ifSmall(17, 20), color: colors.good },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { ...text.label, flex: 1, fontSize: ifSmall(15, 17) },
  earned: { ...text.detail, color: colors.good },
  spent: { ...text.detail, color: colors.bad },
  tier: { flexDirection: 'row', gap: 14, paddingBottom: 4 },
  track: { width: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.panelSoft },
  filled: { backgroundColor: colors.selected },
  reward: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 12 },
  badge: {
    ...circle(ifSmall(40, 50)),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.selected,
  },
  badgeText: { ...text.value, fontSize: ifSmall(12, 15) },
  farBadge: { opacity: 0.4 },
  farLabel: { opacity: 0.6 },
  redeemed: { backgroundColor: colors.good },
}));
