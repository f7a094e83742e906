/*
 * Draws four feed cards that sum something up: the map of a month, the state of a weekly goal, the
 * readiness score, and the latest weight with its trend. The map and the trend are web pages, the
 * rest is native. The goal and readiness cards first reduce their numbers to a status or a band,
 * through functions that are exported and depend on nothing but their arguments. For readiness,
 * the caller looks up the band and passes it in, so the component never sees the score itself.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { toDeviceTimeZone } from '@/core/goals/GoalStore';
import type { Goal } from '@/core/goals/records';
import { TextUtils } from '@/core/text/TextUtils';
import { weighsInKilograms } from '@/core/text/units';
import type { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { FittedText } from '@/platform/FittedText';
import { getIconImage } from '@/shared/goals/appearance';
import { getGoalDescription, getProgressPercent, goalStatusOf } from '@/shared/goals/measures';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { colors as palette } from '@/shared/theme';
import { TimeAgo } from '@/shared/ticking';
import { AuthWebView, trendAddress } from '@/shared/webview';
import { CARD_PADDING, CardBody, cardTextStyles, FakeButton, PercentBar, TitleRow } from '../parts';
import type { LatestWeight } from '../records';

/**
 * The order of the children is the order of painting: the map lies at the bottom, then the two
 * gradients, then the title and the button, which stay readable over the map.
 */
export function MonthlyReport({ title, month, viewer }: { title?: string; month: DateTime; viewer: Viewer }) {
  const styles = useSheet(sheet);
  const page = `${ApiClient.getWebviewBase()}${path`${viewer.username}/map_webview/`}${month.format('YYYY/MM/DD')}`;
  return (
    <CardBody style={styles.month}>
      <View style={styles.map}>
        <AuthWebView
          url={`${page}/30/?base=dark&travel=all&opacity=0.6&cluster=smart&padding=24`}
          startInLoadingState
        />
      </View>
      <Picture name="gradients/gradient_corner_top_left.png" style={styles.cover} />
      <Picture name="gradients/gradient_radial_top.png" style={styles.highlight} />
      <TitleRow title={title} sign="arrow" />
      <FakeButton small text="See your monthly report" />
    </CardBody>
  );
}

/**
 * Returns the status of a weekly goal. `progress` is how much of the goal is reached, and `passed` how much of its week is
 * over. Both are from 0 to 1.
 */
export function goalStatus(progress: number, passed: number): string | undefined {
  // A finished goal has the text "Finished!" instead of a status.
  if (progress > 0.99) return undefined;
  // Halfway through the week, 0.5 passed, this takes a progress of 0.675. Once more than about
  // 0.73 of the week is over, the bound lies above 0.99, where the goal already counts as
  // finished, so the status can no longer occur.
  if (progress >= 1.35 * passed) return 'You’re ahead';
  // Being exactly level with the week is not enough: with 0.5 passed, 0.6 is "On track" but 0.5
  // falls through to "Needs work".
  if (progress >= passed + 0.001) return 'On track';
  // The wording turns final only when the week is over; until then the goal can still be reached.
  return passed >= 1 ? 'Not completed' : 'Needs work';
}

/**
 * The arrow marks how much of the week is over, against the bar that shows the progress. It is
 * hidden near the start of the week, after its end and once the goal is reached. Its position
 * stops at 92%, so that it stays inside the card. After 40% of the week the status gets a box as
 * wide as the part that has passed, aligned right, so its text ends near the arrow.
 */
export function WeeklyGoal({ goal, viewer }: { goal: Goal; viewer: Viewer }) {
  const styles = useSheet(sheet);
  // A fraction and not a percentage, which is why it is multiplied by 100 for the bar. It is kept
  // from going below 0 but may exceed 1.
  const progress = Math.max(0, getProgressPercent(goal, viewer));
  const { passed, measured } = goalStatusOf(toDeviceTimeZone(goal), viewer);
  // `measured` is false for a sleep goal: the back end does not count sleep, so only the goal's own screen shows the
  // progress.
  const status = measured ? goalStatus(progress, passed) : 'View Progress';
  // Not every goal type need have an icon; the text then takes the whole row.
  const icon = getIconImage(goal.goalType);
  return (
    <CardBody style={styles.goal}>
      <View style={styles.row}>
        {icon && <Picture name={icon} style={styles.goalIcon} />}
        <View style={styles.texts}>
          <Text style={[styles.caption, styles.onColor]}>WEEKLY GOAL</Text>
          <Text style={styles.title}>{getGoalDescription(goal, viewer)}</Text>
        </View>
      </View>
      <View>
        {measured && <PercentBar percent={100 * progress} color="#fff" />}
        {measured && passed > 0.04 && passed < 1 && progress < 1 && (
          <Picture name="arrows/arrow-up.png" style={[styles.marker, { left: `${100 * Math.min(0.92, passed)}%` }]} />
        )}
        <View style={measured ? styles.statuses : styles.link}>
          {status && (
            <Text
              style={[styles.status, measured && passed > 0.4 && { width: `${100 * passed}%`, textAlign: 'right' }]}
            >
              {status}
            </Text>
          )}
          {progress > 0.99 && <Text style={[styles.status, styles.finished]}>Finished!</Text>}
        </View>
      </View>
    </CardBody>
  );
}

/**
 * From top to bottom. The colours also serve as keys and are compared with the band's `lamp`, so
 * they must differ from each other, and each band must use one of them.
 */
const LAMPS = [palette.bad, palette.fair, palette.good];

/** From the best score down. The first band that holds for a score applies. */
const BANDS = [
  { holds: (score: number) => score >= 75, theme: 'dark', lamp: palette.good, color: palette.good },
  { holds: (score: number) => score >= 68, theme: 'black', lamp: palette.fair, color: palette.fair },
  { holds: (score: number) => score > 50, theme: 'black', lamp: palette.fair, color: palette.poor },
];
/**
 * Applies when no band holds, which means a score of 50 or less.
 */
const WORST = { theme: 'dark', lamp: palette.bad, color: palette.bad };

/**
 * 75 gives the good colour, 70 the fair one, and 60 lights the fair lamp but colours the title as
 * poor. The bound of 50 is exclusive, the other two are inclusive.
 */
export const getReadinessColors = (score: number) => BANDS.find(({ holds }) => holds(score)) ?? WORST;

/**
 * Lights the lamp that equals `band.lamp` with a glow and dims the others. A title of fewer than
 * 22 characters gets the large font.
 */
export function Readiness({
  band,
  title,
  subtitle,
}: {
  band: ReturnType<typeof getReadinessColors>;
  title?: string;
  subtitle?: string;
}) {
  const styles = useSheet(sheet);
  return (
    <CardBody style={styles.row}>
      <View style={styles.stoplight}>
        {LAMPS.map((lamp) => (
          <View
            key={lamp}
            style={[
              styles.lamp,
              { backgroundColor: lamp },
              lamp === band.lamp ? { boxShadow: `0 0 12px ${lamp}` } : styles.off,
            ]}
          />
        ))}
      </View>
      <View style={styles.texts}>
        <Text style={[styles.title, (title?.length ?? 0) < 22 && styles.large, { color: band.color }]}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
    </CardBody>
  );
}

/**
 * Only a gain needs a sign added, since a negative number is printed with its own: 0.4 becomes
 * "+0.4" and -0.4 stays as it is.
 */
const plus = (change: number) => (change > 0 ? '+' : '');

/**
 * Shows up to three tiles above the trend of 180 days. The weight text is shortened to fit:
 * "150.00 pounds" becomes "150 lbs", while "150.50 pounds" keeps its decimals. The tile for the
 * change depends on its title and so also appears for a change of 0, whereas a bodyfat change of 0
 * hides its tile.
 */
export function LatestWeightTiles({ weight, viewer }: { weight: LatestWeight; viewer: Viewer }) {
  const styles = useSheet(sheet);
  const { weightString = '', latest, weightDelta, bodyfatDelta } = weight;
  const change = weightDelta?.value ?? 0;
  const fat = bodyfatDelta?.value;
  return (
    <CardBody>
      <View style={styles.row}>
        <Tile
          value={weightString.replace('pounds', 'lbs').replace('kilograms', 'kg').replace('.00', '')}
          note={<TimeAgo time={latest?.time} />}
        />
        {weightDelta?.title ? (
          <Tile
            value={plus(change) + TextUtils.getFormattedWeight(change, weighsInKilograms(viewer), 1, true)}
            note={`In ${weightDelta.title}`}
          />
        ) : null}
        {fat ? <Tile value={`${plus(fat)}${fat.toFixed(1)}%`} note="Bodyfat" /> : null}
      </View>
      <View style={styles.trend}>
        <AuthWebView
          url={trendAddress({ username: viewer.username, days: 180, query: { type: 'weight' } })}
          startInLoadingState
        />
      </View>
    </CardBody>
  );
}

/**
 * `note` is a node and not a string so that a running `TimeAgo` can stand in it. The tiles share
 * the width equally, and the value is set in a fitted text because it may be long for a third of
 * the card.
 */
function Tile({ value, note }: { value: string; note: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.texts}>
      <FittedText style={[styles.title, styles.large]}>{value}</FittedText>
      <Text style={[styles.subtitle, styles.note]}>{note}</Text>
    </View>
  );
}

/**
 * `large`, `onColor` and `note` hold only what differs and must come after the style they adjust.
 * The marker's left margin of -5 is half its size of 10, which centres the arrow on its position.
 * `cover` reaches 30% beyond the right and lower edges, which stretches the gradient past the
 * card.
 */
const sheet = defineSheet((look) => {
  const { title, subtitle, caption } = cardTextStyles(look);
  const ink = look.colors.text;
  return {
    title,
    subtitle,
    caption,
    large: textStyle(bold, ifSmall(20, 24)),
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    texts: { flex: 1, gap: 2 },

    month: { height: 240, justifyContent: 'space-between', padding: CARD_PADDING + 4 },
    map: fill,
    cover: { ...fill, right: '-30%', bottom: '-30%', tintColor: '#0f141a' },
    highlight: { ...fill, tintColor: paleBlue(0.25), opacity: 0.33 },

    goal: { gap: 12, padding: CARD_PADDING + 4, paddingBottom: 12 },
    goalIcon: iconStyle(34, ink),
    onColor: { color: ink },
    marker: { ...iconStyle(10, ink), position: 'absolute', top: 7, marginLeft: -5 },
    statuses: { flexDirection: 'row', marginTop: 11, minHeight: 16 },
    link: { alignItems: 'flex-end' },
    status: textStyle(medium, 13, ink),
    finished: { position: 'absolute', right: '10%' },

    stoplight: { gap: 6, padding: 8, borderRadius: 20, backgroundColor: 'rgba(0,4,10,0.6)' },
    lamp: circle(20),
    off: { opacity: 0.14 },

    note: { fontSize: 12 },
    trend: { height: 130 },
  };
});
