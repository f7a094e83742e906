/*
 * Draws the steps leaderboard in two separate parts: a header with the menu of listings, and a bar
 * for one person. The parent owns the chosen listing and passes it back in; the header keeps only
 * whether its menu is open, and reports a choice through `onChoose`. For the public listing it
 * adds a note on the viewer's own visibility.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { StepCountBar } from '@/shared/stepBar';
import { bold, defineSheet, GUTTER, iconStyle, ifSmall, textStyle, useSheet } from '@/shared/styling';
import { Button, SegmentedControl, Touchable } from '@/shared/ui';
import { Heading, VIEWER_BLUE } from '../parts/people';
import type { LeaderboardRow, LeaderboardType } from './friendsState';

/**
 * One list for the menu's options and for the name on the toggle. `as const` keeps the values as
 * literal types, which lets them pass as `LeaderboardType`.
 */
const LISTINGS = [
  { value: 'private', label: 'Friends' },
  { value: 'public', label: 'Nearby' },
] as const;

function placeText(listing: LeaderboardType, position: number): string {
  // Position 0 means that the viewer is not listed, so there is no place to name and a general
  // text stands in.
  if (!position) return 'Most active in last week';
  const place = TextUtils.ordinal(position);
  return listing === 'public' ? `${place} place in your area!` : `You’re in ${place} place!`;
}

interface SectionProps {
  listing: LeaderboardType;
  /** The viewer's position, from 1. It is 0 for a viewer who is not on the list. */
  position: number;
  visibility?: string;
  onChoose: (listing: LeaderboardType) => void;
}

/** The header of the leaderboard. The bars are separate rows of the screen's list. */
export function LeaderboardSection({ listing, position, visibility, onChoose }: SectionProps) {
  const styles = useSheet(sheet);
  const [choosing, setChoosing] = useState(false);
  const name = LISTINGS.find(({ value }) => value === listing)?.label;
  // Closes the menu with the choice, even if the viewer picks the listing that is already shown.
  const choose = (chosen: LeaderboardType) => {
    setChoosing(false);
    onChoose(chosen);
  };
  // The inner view holds just the heading and the menu. The menu is positioned from the bottom of
  // that view, so the privacy note below does not shift it.
  return (
    <View>
      <View>
        <Heading title="STEPS LEADERBOARD" subtitle={placeText(listing, position)}>
          <Touchable
            label={`Leaderboard: ${name}`}
            aria-expanded={choosing}
            onPress={() => setChoosing(!choosing)}
            style={styles.toggle}
          >
            <Text style={styles.toggleText}>{name}</Text>
            <Picture name="arrows/arrow_down.png" style={styles.arrow} />
          </Touchable>
        </Heading>
        {choosing && <SegmentedControl options={LISTINGS} value={listing} onChange={choose} style={styles.menu} />}
      </View>
      {listing === 'public' && <PrivacyNote visibility={visibility} />}
    </View>
  );
}

/**
 * Only `public` gets the first text and the green background. Any other value, even a missing one,
 * gets the text for private accounts, and `friends` adds the grey background.
 */
function PrivacyNote({ visibility }: { visibility?: string }) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const isPublic = visibility === 'public';
  return (
    <View style={[styles.note, isPublic && styles.green, visibility === 'friends' && styles.grey]}>
      <Text style={styles.noteText}>
        {isPublic
          ? 'Your account is set to public, so you will compete in this listing with others nearby!'
          : 'Your account is private, so only people you approve as friends will be able to see your steps & profile.'}
      </Text>
      <Button
        small
        kind="secondary"
        label="Your settings"
        onPress={() => navigate('Account', { from: 'multiplayer' })}
      />
    </View>
  );
}

interface BarProps {
  row: LeaderboardRow;
  isPublic: boolean;
  /** Reduces the height of the bar a little. Set if the leaderboard has many bars. */
  tight: boolean;
}

/**
 * `memo` spares the existing bars when the list is expanded, as long as their `row` objects stay
 * the same.
 */
export const LeaderboardBar = memo(function LeaderboardBar({ row, isPublic, tight }: BarProps) {
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { person, average = 0, steps, dayCount, self, length } = row;
  // The label is tiny and does not follow the system's font size, so it cannot outgrow the bar.
  const badge = (
    <Text allowFontScaling={false} style={styles.badge}>
      PUBLIC
    </Text>
  );
  // A tight bar is 4 lower: 36 instead of 40, or 32 instead of 36 on a small screen. The note is
  // dropped without a day count, and the badge marks other people in the public listing, not the
  // viewer. A person without an id has no profile to open, so the press does nothing.
  return (
    <View style={styles.row}>
      <StepCountBar
        person={person}
        steps={average}
        length={length}
        height={ifSmall(36, 40) - (tight ? 4 : 0)}
        figure={`${TextUtils.stepCountFormat(average)} daily`}
        note={dayCount ? `${TextUtils.numberFormat(steps)} in ${dayCount} days` : undefined}
        color={self ? VIEWER_BLUE : undefined}
        badge={isPublic && !self ? badge : undefined}
        onPress={() =>
          person.id && navigate('Profile', { from: 'multiplayer', userId: person.id, fromPublic: isPublic })
        }
      />
    </View>
  );
});

/**
 * Also used for the right edge of the menu, which thus ends 6 before the toggle.
 */
const TOGGLE_WIDTH = 96;

/**
 * The menu's shadow is a solid black border that hides the heading around it, in the same black as
 * the screen. With a spread of 10 and a shift of 6 to the left, it reaches 16 on the left but only
 * 4 on the right, and so stays within the gap of 6 before the toggle.
 */
const sheet = defineSheet(({ colors, text }) => ({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    justifyContent: 'center',
    width: TOGGLE_WIDTH,
    minHeight: 36,
    paddingLeft: 4,
    borderRadius: 18,
    backgroundColor: colors.panelSoft,
  },
  toggleText: { ...text.label, fontSize: 15 },
  arrow: iconStyle(14, colors.textSoft),
  // The menu covers the title instead of pushing the bars down. It leaves the toggle free, which closes it.
  menu: {
    position: 'absolute',
    left: GUTTER,
    right: GUTTER + TOGGLE_WIDTH + 6,
    bottom: 12,
    backgroundColor: colors.backgroundRaised,
    boxShadow: '-6px 0 0 10px #000',
  },
  note: {
    alignItems: 'flex-start',
    gap: 10,
    marginHorizontal: GUTTER,
    marginBottom: 14,
    padding: 14,
    borderRadius: 18,
  },
  green: { backgroundColor: 'rgba(61,220,132,0.16)' },
  grey: { backgroundColor: colors.card },
  noteText: { ...text.detail, fontSize: 14, lineHeight: 19 },
  row: { paddingVertical: 1 },
  badge: {
    ...textStyle(bold, 7.5, '#fff', 11),
    alignSelf: 'flex-start',
    paddingHorizontal: 4,
    borderRadius: 3,
    overflow: 'hidden',
    letterSpacing: 0.6,
    backgroundColor: 'rgba(0,0,0,0.28)',
  },
}));
