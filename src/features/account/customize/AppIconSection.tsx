/*
 * Shows the grid of app icons, decides which ones the user may pick and asks the platform to
 * switch to the chosen one. Delayed fetches load friends, cards and company steps, and the
 * achievements are rebuilt from the stores together with a referral flag read from the device.
 * That result runs through the rules in the icon table to give the locked or unlocked look of a
 * tile and the effect of a press. A permitted press marks the icon as chosen at once and takes the
 * mark back if the platform refuses. Preview images are added in small batches after the first
 * render.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { CompanyStore } from '@/core/company/CompanyStore';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { dayKeyDaysAgo } from '@/core/text/days';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { type AppIconKey, appIconAddress } from '@/platform/appIcon';
import type { AppIcons } from '@/platform/appIcon/types';
import { Haptics } from '@/platform/haptics';
import { RemoteImage } from '@/platform/RemoteImage';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useIsScreenFocused, useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, square, textSize, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { ACHIEVEMENT_STORES, buildAchievements } from './achievements';
import { type AppIcon, ICON_GROUPS, NOT_AVAILABLE_ALERT } from './appIcons';
import { SELECTED_OPTION_COLOR, TitledSection } from './options';

/**
 * How many of the user's latest cards are fetched. One icon requires 3 cards that were shared to the feed, but the response
 * also contains cards that were not shared.
 */
const COUNTED = 30;
/**
 * Follows the display order of the groups, so the previews fill in from the top of the grid
 * downwards.
 */
const KEYS = ICON_GROUPS.flatMap(({ icons }) => icons.map(({ key }) => key));

/**
 * Returns the icons whose previews are rendered so far. A browser creates a document for each preview, because it is an SVG
 * image, so they are added three at a time.
 */
function usePreviewed(): readonly AppIconKey[] {
  // Starts at zero, so the first render contains the tiles but no preview images.
  const [count, setCount] = useState(0);
  useEffect(() => {
    // Each commit triggers the next batch: with 24 icons the count goes 0, 3, 6 and so on to 24,
    // where the condition fails and the rendering stops. A total that is not a multiple of three
    // also works, because `slice` accepts an end beyond the array.
    if (count < KEYS.length) setCount(count + 3);
  }, [count]);
  return KEYS.slice(0, count);
}

/** Fetches the members of the company and their steps, which show who walks most. */
async function fetchCompanySteps() {
  // Has to finish first, because the id on the next line is read from the store.
  await CompanyActionCreators.fetchCompany();
  // The empty object lets the destructuring succeed for a user without a company, who then leaves
  // at the check below without further requests.
  const { id } = CompanyStore.getCompany() ?? {};
  if (!id) return;
  // Neither request is awaited, so the members and their steps load side by side.
  CompanyActionCreators.fetchMembers(id);
  CompanyActionCreators.fetchStepsByDays(id, dayKeyDaysAgo(2), dayKeyDaysAgo(0));
}

export function AppIconSection({ viewer, manager }: { viewer: Viewer; manager: AppIcons }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  // Undefined until the manager answers, and no tile is marked as selected in the meantime.
  const [current, setCurrent] = useState<AppIconKey>();
  const [referralIcon1Unlocked, setReferred] = useState(false);
  const previewed = usePreviewed();
  // The referral flag is merged in here because it comes from device storage, so a change in the
  // stores would not reveal it. The remaining values are recalculated from the stores and the
  // viewer.
  const achieved = {
    ...useStableStores(ACHIEVEMENT_STORES, () => buildAchievements(viewer), [viewer]),
    referralIcon1Unlocked,
  };
  useDelayedFetches([
    [800, () => StatActionCreators.fetchLatestStatData(viewer.id, COUNTED)],
    // The user's cards that appear in this feed count as shared, and sharing cards unlocks an icon.
    [800, () => StatActionCreators.getFriendFeed(viewer.username ?? '')],
    [800, () => UserActionCreators.fetchFriendsForUser(viewer.id, true)],
    [800, fetchCompanySteps],
  ]);
  // If the current icon cannot be read, the failure is logged and the grid stays usable without a
  // selected tile.
  useEffect(() => {
    manager.getCurrentAppIcon().then(setCurrent, (error) => console.log('The app icon is unknown', error));
  }, [manager]);
  const isFocused = useIsScreenFocused();
  // Reads the key again whenever the screen regains focus, because the user may have redeemed the icon in the meantime.
  useEffect(() => {
    // Nothing is read while another screen is in front. Any value other than 'yes', including a
    // missing one, leaves the referral icon locked.
    if (isFocused)
      DefaultsStorage.getStringForKey('referral_icon_1_unlocked', (_error, value) => setReferred(value === 'yes'));
  }, [isFocused]);

  // `??` fills in only for icons that have no rule. With `||` a rule that returns false would turn
  // into true and unlock the icon.
  const isUnlocked = (icon: AppIcon) => icon.unlocked?.(achieved) ?? true;
  const setIcon = (icon: AppIcon) => {
    // A locked press leaves before any state changes. A screen in `earnedOn` wins over an alert:
    // 'WhiteRainbow' opens Referral, 'RunDark' shows its own alert with the run count, and 'Hulk',
    // which has neither, falls back to the general alert.
    if (!isUnlocked(icon)) {
      if (icon.earnedOn) return navigate(icon.earnedOn);
      return alert(...(icon.whyLocked?.(achieved, viewer) ?? NOT_AVAILABLE_ALERT));
    }
    // Selects the tile before the platform has answered, so that the press is visible immediately.
    setCurrent(icon.key);
    Haptics.l1();
    analytics.logEvent('Custom_Icon', { icon: icon.key, viewer: viewer.username });
    manager.updateAppIcon(icon.key).catch(() => {
      // `current` is still the value from the render in which the press happened. If Pink was
      // selected and Orange is refused, Pink is selected again.
      setCurrent(current);
      alert('The icon was not changed');
    });
  };

  return (
    <TitledSection title="App Icon" subtitle="Unlock custom app icons">
      {ICON_GROUPS.map(({ heading, icons }) => (
        <View key={icons[0]?.key}>
          {heading ? <Text style={styles.heading}>{heading}</Text> : null}
          <View role="radiogroup" style={styles.group}>
            {icons.map((icon) => (
              <AppIconOption
                key={icon.key}
                icon={icon}
                selected={icon.key === current}
                unlocked={isUnlocked(icon)}
                previewed={previewed.includes(icon.key)}
                onPress={() => setIcon(icon)}
              />
            ))}
          </View>
        </View>
      ))}
    </TitledSection>
  );
}

interface OptionProps {
  icon: AppIcon;
  selected: boolean;
  unlocked: boolean;
  /**
   * While this is false, the tile keeps an empty box of the same size, so the grid does not move
   * when the image arrives.
   */
  previewed: boolean;
  onPress: () => void;
}

/**
 * Locked tiles stay pressable, because the press explains how to earn the icon. The lock is added
 * to the label, so that screen readers announce it too. A locked preview is blurred and drawn at
 * 0.3 opacity; an unlocked one has 0.75, or 1 when it is selected.
 */
function AppIconOption({ icon: { key, title, requirement }, selected, unlocked, previewed, onPress }: OptionProps) {
  const styles = useSheet(sheet);
  return (
    <Touchable
      role="radio"
      label={`${title} icon${unlocked ? '' : ', locked'}`}
      value={requirement}
      aria-checked={selected}
      onPress={onPress}
      style={[styles.tile, selected && styles.selected]}
    >
      <View style={[styles.preview, { opacity: unlocked ? (selected ? 1 : 0.75) : 0.3 }]}>
        {previewed && (
          <RemoteImage alt="" source={{ uri: appIconAddress(key) }} blurRadius={unlocked ? 0 : 4} style={square(42)} />
        )}
      </View>
      {!unlocked && <Picture name="lock.png" style={styles.lock} />}
      <Text style={[styles.title, !unlocked && styles.lockedTitle, selected && styles.selectedTitle]}>{title}</Text>
      {requirement ? <Text style={[styles.requirement, !unlocked && styles.unmet]}>{requirement}</Text> : null}
    </Touchable>
  );
}

/**
 * Three tiles share a row: 3 × 33.33% is 99.99%, just under the full width, so the third does not
 * wrap.
 */
const sheet = defineSheet(({ colors, text }) => ({
  heading: { ...text.overline, marginTop: 14, marginBottom: 8, marginHorizontal: 4 },
  group: { flexDirection: 'row', flexWrap: 'wrap', padding: 4, borderRadius: 18, backgroundColor: colors.card },
  tile: { width: '33.33%', alignItems: 'center', paddingVertical: 14, paddingHorizontal: 6, borderRadius: 14 },
  selected: { backgroundColor: SELECTED_OPTION_COLOR },
  preview: { ...square(42), marginBottom: 7, borderRadius: 10, overflow: 'hidden' },
  lock: { ...iconStyle(32, '#ad8c6f'), position: 'absolute', top: 18 },
  title: { ...text.label, ...textSize(14, 18), textAlign: 'center', color: colors.textSoft },
  lockedTitle: { color: '#ad8c6f' },
  selectedTitle: { color: colors.text },
  requirement: { ...text.caption, ...textSize(12, 15), textAlign: 'center', color: '#a0e6c2' },
  unmet: { color: '#e5836e' },
}));
