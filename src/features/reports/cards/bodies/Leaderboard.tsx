/*
 * Shows a ranking of people by steps, one pressable row each, with a bar, the step count and a
 * note on the time zone. `Leaderboard` decides how many rows to show and works out each bar's
 * width from the whole list, so entries that are folded away still count for the scale. The
 * entries must arrive sorted, because the first and the last are taken as its two ends. Whether
 * the list is expanded is the caller's state: the button only calls `handleExpandPress`.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { User, Viewer } from '@/core/user/records';
import { getStepsColorHex, getStepsTextColor } from '@/shared/cards/valueColors';
import { Avatar } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, ifSmall, medium, regular, textStyle, useSheet, useTheme } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { CardBody, TitleRow } from '../parts';
import type { FeedLeaderboardEntry } from '../records';

/**
 * Computed once, when the module loads, so a later change of the window's size does not reach it.
 * A window of 390 gives 262.
 */
const ROOM = getSizes().windowWidth - 96 - 32;
const SHORTEST_BAR = 140;

const stepsOf = (entry?: FeedLeaderboardEntry): number => entry?.steps?.steps ?? 0;
/**
 * A missing or zero `dayCount` counts as one day, which avoids a division by zero. 42,000 steps
 * over 7 days give 6,000.
 */
const dailySteps = (entry?: FeedLeaderboardEntry): number => stepsOf(entry) / (entry?.dayCount || 1);

/** Returns the width of a bar. The scale begins below the steps of the last entry and ends below those of the first. */
function barWidth(entry: FeedLeaderboardEntry, entries: readonly FeedLeaderboardEntry[]): number {
  // Zero is falsy, so an empty list or a leader without steps gets the fallback. The same holds
  // for the last entry in the next line.
  const top = 0.88 * dailySteps(entries[0]) || 10_000;
  const bottom = 0.3 * dailySteps(entries.at(-1)) || 500;
  // For one-day entries with 10,000 steps first and 4,000 last, `top` is 8,800 and `bottom` 1,200.
  // With a `ROOM` of 262, 7,000 steps give 262 × 5,800 / 7,600, about 200, while the leader is
  // held at 0.99, about 259. Small and negative results are raised to 140. The `|| 0` catches the
  // NaN of 0 / 0, which `Math.max` would otherwise return as the width.
  return Math.max(SHORTEST_BAR, ROOM * Math.min(0.99, (stepsOf(entry) - bottom) / (top - bottom)) || 0);
}

/**
 * Returns by how many hours the person's time zone is ahead of the viewer's, or behind. A person who is ahead has had more
 * time to walk today.
 */
function timeNote(person: User, viewer: Viewer): string {
  // A missing time zone becomes NaN, because `Number(null)` would be 0 and pass for a real offset.
  // NaN and 0 both lead to an empty note. With 2 for the person and -1 for the viewer, the note is
  // "3 hours ahead".
  const hours = Number(person.timezone ?? Number.NaN) - Number(viewer.timezone ?? Number.NaN);
  if (!hours) return '';
  return `${Math.abs(hours)} ${Math.abs(hours) > 1 ? 'hours' : 'hour'} ${hours > 0 ? 'ahead' : 'behind'}`;
}

interface Props {
  title?: string;
  subtitle?: string;
  /** The leader first. */
  entries: FeedLeaderboardEntry[];
  viewer: Viewer;
  expanded?: boolean;
  handleProfilePress: (userId: string | undefined) => void;
  handleExpandPress: () => void;
}

export function Leaderboard({
  title,
  subtitle,
  entries,
  viewer,
  expanded,
  handleProfilePress,
  handleExpandPress,
}: Props) {
  const styles = useSheet(sheet);
  // Lists of up to 12 are shown whole, so the button appears only when at least four entries are
  // folded away. Even an expanded list stops at 40.
  const folded = !expanded && entries.length > 12;
  return (
    <CardBody>
      <TitleRow title={title === 'You are in 1st place' ? `🏆 ${title}` : title} subtitle={subtitle} />
      <View style={styles.rows}>
        {entries.slice(0, folded ? 9 : 40).map((entry, place) => (
          <LeaderboardRow
            key={entry.person?.id ?? entry.id ?? place}
            entry={entry}
            viewer={viewer}
            width={barWidth(entry, entries)}
            compact={entries.length > 5}
            onPress={handleProfilePress}
          />
        ))}
      </View>
      {folded && <Button small kind="secondary" label="See more friends" onPress={handleExpandPress} />}
    </CardBody>
  );
}

interface RowProps {
  entry: FeedLeaderboardEntry;
  viewer: Viewer;
  width: number;
  compact: boolean;
  onPress: Props['handleProfilePress'];
}

function LeaderboardRow({ entry, viewer, width, compact, onPress }: RowProps) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  const { person, self } = entry;
  // A person without a name gets no row, nor does one without step data, unless the entry is
  // marked `self`: that one then shows 0 steps. The return has to stay below the hooks, which
  // React needs to run in the same order on every render.
  if (!person?.name || !(entry.steps || self)) return null;
  const steps = stepsOf(entry);
  const count = `${TextUtils.stepCountFormat(steps)} steps`;
  const note = timeNote(person, viewer);
  return (
    <Touchable
      label={`${person.name}, ${count}`}
      underlay={colors.pressed}
      onPress={() => onPress(person.id)}
      style={styles.row}
    >
      <View
        style={[
          styles.bar,
          compact && styles.barCompact,
          { width },
          self ? styles.own : { backgroundColor: getStepsColorHex(steps) },
        ]}
      >
        <Picture name="gradients/gradient_left.png" tint="#000" style={styles.shade} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={[styles.name, width < 150 && styles.nameSmall]}>
            {person.firstName}
          </Text>
          <Text
            numberOfLines={1}
            style={[styles.username, (person.username?.length ?? 0) > 10 && styles.usernameSmall]}
          >
            @{person.username}
          </Text>
        </View>
        {person.photoUrl ? <Avatar uri={person.photoUrl} size={compact ? 32 : 40} /> : null}
      </View>
      <View>
        <Text style={[styles.steps, { color: getStepsTextColor(steps) ?? colors.textQuiet }]}>{count}</Text>
        {note ? (
          <Text allowFontScaling={false} style={styles.note}>
            {note}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
}

const sheet = defineSheet(({ colors }) => ({
  rows: { gap: 5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: 24 },
  bar: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    minHeight: 48,
    paddingLeft: 16,
    paddingRight: 4,
    borderRadius: 24,
    overflow: 'hidden',
  },
  barCompact: { minHeight: 40 },
  // Darkens the bars, because white names are hard to read on bright yellow or green.
  shade: { ...fill, opacity: 0.4 },
  own: { backgroundColor: '#1366ff', boxShadow: '0 0 0 1.5px rgba(255,255,255,0.7)' },
  names: { flex: 1 },
  name: textStyle(bold, 15, '#fff', 17),
  nameSmall: { fontSize: 13 },
  username: textStyle(regular, 11, '#fff', 13),
  usernameSmall: { fontSize: 10 },
  steps: textStyle(medium, ifSmall(12, 14)),
  note: textStyle(regular, 10, colors.textMuted),
}));
