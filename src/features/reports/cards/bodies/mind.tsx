/*
 * Draws three feed cards about the mind: a placeholder for a mood tracker without data, the result
 * of a mood score, and the computer use of a day. The mood card turns scores into chips through a
 * table of bounds, so new wording means changing the table and not the component. The computer
 * card puts a web page with the day's chart between two blocks of hours, and lays native hour
 * labels under that page. The positions of labels, middle line and page depend on each other
 * through the two height constants near the end.
 */
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import type { MoodDimension, MoodScore } from '@/core/mood/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { renderTimeTicks } from '@/shared/cards/axes/dayTicks';
import { getHealthScoreColor } from '@/shared/healthscore/scoreColors';
import { Picture } from '@/shared/picture';
import { bold, circle, defineSheet, fill, iconStyle, ifSmall, textStyle, useSheet, useTheme } from '@/shared/styling';
import { AuthWebView } from '@/shared/webview';
import { CARD_PADDING, CardBody, CHIP_COLORS, Chip, cardTextStyles, TitleRow } from '../parts';
import { type AppTime, type ComputerDay, withoutMissing } from '../records';

/**
 * `tint` must be a six-digit hex colour, because the border of the circle appends `66` to it as
 * the alpha channel: `#f5d547` becomes `#f5d54766`, which is 40% opaque.
 */
const UNKNOWNS = [
  { label: 'ENERGY', icon: 'icons/icon_lightning.png', tint: '#f5d547' },
  { label: 'STRESS', icon: 'icons/icon_brain.png', tint: '#b48cf2' },
  { label: 'MOOD', icon: 'icons/icon_mood.png', tint: '#3ddc84' },
] as const;

/**
 * Needs no data: the three circles hold a question mark in place of a score.
 */
export function MoodTrackerPlaceholder() {
  const styles = useSheet(sheet);
  return (
    <CardBody>
      <TitleRow title="Mental Health Tracker" sign="arrow" />
      <View style={styles.unknowns}>
        {UNKNOWNS.map(({ label, icon, tint }) => (
          <View key={label} style={styles.unknown}>
            <View style={styles.line}>
              <Picture name={icon} style={iconStyle(16, tint)} />
              <Text style={styles.caption}>{label}</Text>
            </View>
            <View style={[styles.question, { borderColor: `${tint}66` }]}>
              <Text allowFontScaling={false} style={styles.mark}>
                ?
              </Text>
            </View>
          </View>
        ))}
      </View>
    </CardBody>
  );
}

/** The texts of each feeling, from the strongest down. The first whose bound the score exceeds applies. */
const FEELINGS: readonly { of: MoodDimension; color: string; words: [above: number, text: string][] }[] = [
  {
    of: 'happiness',
    color: CHIP_COLORS.green,
    words: [
      [90, 'Very Happy'],
      [75, 'Happy'],
    ],
  },
  {
    of: 'energy',
    color: CHIP_COLORS.orange,
    words: [
      [85, 'High energy'],
      [70, 'Strong'],
    ],
  },
  { of: 'social', color: CHIP_COLORS.blue, words: [[80, 'Sociable']] },
  { of: 'wellness', color: CHIP_COLORS.purple, words: [[80, 'Calm']] },
];

/**
 * Shows the total, the time and up to one chip for each feeling. A missing total is shown as 0%,
 * and the row of chips is left out when no score is high enough, so that it leaves no gap.
 */
export function MoodScoreSummary({ mood }: { mood: Partial<MoodScore> }) {
  const styles = useSheet(sheet);
  // The yellow of a medium mood can't be read on a pale card unless it is much darker.
  const color = TextUtils.boost(getHealthScoreColor(mood.total), 0, 25, useTheme().pick(10, 33));
  // `flatMap` lets a feeling add one chip or none. The bounds are exclusive and tried from the
  // highest: a happiness of 91 gives "Very Happy", 90 gives "Happy" and 75 gives no chip. A
  // missing score counts as 0, which is below every bound.
  const chips = FEELINGS.flatMap(({ of, color, words }) => {
    const text = words.find(([above]) => (mood[of] ?? 0) > above)?.[1];
    return text ? [<Chip key={of} text={text} color={color} />] : [];
  });
  return (
    <CardBody style={styles.mood}>
      <View style={styles.headline}>
        <Text style={[styles.total, { color }]}>Mood was {Math.round(mood.total ?? 0)}%</Text>
        <Text style={styles.subtitle}>{mood.time?.format('h:mm a')}</Text>
      </View>
      {chips.length > 0 && <View style={styles.chips}>{chips}</View>}
    </CardBody>
  );
}

interface ProductivityProps {
  viewer: Viewer;
  title?: string;
  /**
   * Selects the day of the chart. Without it the whole strip is left out and the two blocks of
   * hours stand alone.
   */
  time?: DateTime;
  computer: ComputerDay;
}

/**
 * The chart is drawn by the web page, the hour labels by the app. The page comes last in the strip
 * and so lies over the ticks and the middle line. It is requested with a light base in both
 * themes; on a dark card only its opacity is lowered.
 */
export function ProductivitySummary({ viewer, title, time, computer }: ProductivityProps) {
  const styles = useSheet(sheet);
  const { light } = useTheme();
  // Ends in a slash because the date is appended directly to it further down.
  const page = `${ApiClient.getWebviewBase()}${path`${viewer.username}/productivity_webview/`}`;
  return (
    <CardBody style={styles.computer}>
      <TitleRow icon="icons/icon_computer.png" title={title} />
      <Hours label="Productive" color={CHIP_COLORS.green} seconds={computer.productive} apps={computer.topPositive} />
      {time && (
        <View style={styles.strip}>
          {renderTimeTicks('long', !light, styles.ticks, true)}
          <View style={styles.middle} />
          <View style={styles.page}>
            <AuthWebView
              url={`${page}${time.format('YYYY/MM/DD')}/?style=solid&base=light`}
              startInLoadingState
              lasting
              light
            />
          </View>
        </View>
      )}
      <Hours label="Other Time" color={CHIP_COLORS.red} seconds={computer.unproductive} apps={computer.topNegative} />
    </CardBody>
  );
}

/**
 * Shows the time in hours with at most one decimal, and the main apps below it. `Number` drops a
 * trailing zero after the rounding: 7200 seconds give "2" and not "2.0", 5400 give "1.5". Missing
 * seconds count as 0.
 */
function Hours({ label, color, seconds, apps }: { label: string; color: string; seconds?: number; apps?: AppTime[] }) {
  const styles = useSheet(sheet);
  // The list is cut to four before short uses are dropped, so a fifth app never moves up. With
  // 3000, 900, 200, 100 and 600 seconds in that order, two names remain: the limit is 240 seconds,
  // and the 600 were already cut off.
  const names = withoutMissing(apps)
    .slice(0, 4)
    .filter((app) => (app.seconds ?? 0) >= 240)
    .map(({ activity }) => TextUtils.filteredAppName(activity));
  return (
    <View style={styles.hours}>
      <View style={styles.line}>
        <Chip text={label} color={color} />
        <Text allowFontScaling={false} style={styles.value}>
          {Number(((seconds ?? 0) / 3600).toFixed(1))} <Text style={styles.caption}>HOURS</Text>
        </Text>
      </View>
      {names.length > 0 && (
        <Text allowFontScaling={false} numberOfLines={1} style={[styles.subtitle, styles.apps]}>
          {names.join(', ')}
        </Text>
      )}
    </View>
  );
}

/**
 * The height of the strip, shared with the position of the middle line, so that both change
 * together.
 */
const STRIP = 150;
/** The bars begin below the labels of the hours, which they would otherwise cover. */
const BARS_TOP = 50;

/**
 * The middle line halves the area of the bars and not the strip: (150 + 50) / 2 puts it at 100,
 * midway between 50 and 150. `top` and `height` of the ticks add up to 100%, so they reach the
 * lower edge. The negative margin pulls the strip up towards the hours above it.
 */
const sheet = defineSheet((look) => {
  const { colors, pick } = look;
  const { subtitle, caption, value, soft } = cardTextStyles(look);
  return {
    subtitle,
    caption,
    value,
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    unknowns: { flexDirection: 'row' },
    unknown: { flex: 1, alignItems: 'center', gap: 8 },
    question: {
      ...circle(ifSmall(62, 74)),
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      backgroundColor: 'rgba(2,8,18,0.3)',
    },
    mark: textStyle(bold, 30, soft),

    mood: { gap: 10 },
    headline: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
    total: textStyle(bold, ifSmall(20, 24)),
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },

    computer: { gap: 10, padding: CARD_PADDING + 4 },
    hours: { gap: 3 },
    apps: { fontSize: 12 },
    strip: { height: STRIP, marginTop: -24, overflow: 'hidden' },
    ticks: { top: '22%', left: 0, right: 0, height: '78%', overflow: 'hidden' },
    middle: {
      position: 'absolute',
      top: (STRIP + BARS_TOP) / 2,
      left: 0,
      right: 0,
      height: 1,
      backgroundColor: colors.hairline,
    },
    page: { ...fill, top: BARS_TOP, opacity: pick(0.8, 1) },
  };
});
