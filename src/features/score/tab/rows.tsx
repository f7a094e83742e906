/*
 * Renders the parts of the score tab that follow the current theme, from the loading row and the
 * quiz link to the panel of trends and the request for a recommendation, along with the bar that
 * picks a time range. They are controlled by their parent: data comes in as props and presses go
 * out through callbacks. `RecommendationRow` is the exception, as it gets its state from
 * `useNpsPrompt`. The quiz and the trends panel take their outer frame from `ScoreTabStyles`, so
 * they line up with the dark boxes.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { Picture } from '@/shared/picture';
import { NpsPrompt, useNpsPrompt } from '@/shared/recommend';
import {
  bold,
  defineSheet,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  system,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Button, Spinner, Touchable } from '@/shared/ui';
import { TRENDS_ADDRESS } from '../explanations';
import { Glow } from '../Glow';
import { ScoreTabStyles } from './ScoreTabStyles';

/** `onRefresh` is passed only once loading has taken long. */
export function LoadingRow({ onRefresh }: { onRefresh?: () => void }) {
  const styles = useSheet(sheet);
  // Without `onRefresh` there is no button, just the spinner and the text. The minimum height
  // keeps 40% of the window occupied while there is no content.
  return (
    <View style={styles.loading}>
      <Spinner size="large" color="#175cf8" />
      <Text style={styles.loadingText}>Calculating New Score...</Text>
      {onRefresh && <Button small kind="secondary" label="Refresh and see score" onPress={onRefresh} />}
    </View>
  );
}

/**
 * The whole row is one touch target. `scored` changes only the wording: a user with a score is
 * offered more precision, others an estimate of their lifespan.
 */
export function QuizRow({ scored, onPress }: { scored: boolean; onPress: () => void }) {
  const styles = useSheet(sheet);
  // Only `block` is taken from the shared sheet. Colours and padding come from this file's own
  // sheet, which is listed second in `style` and would win if both set the same property.
  const { block } = useSheet(ScoreTabStyles);
  return (
    <Touchable label="Take the longevity quiz!" onPress={onPress} style={[block, styles.quiz]}>
      <Picture name="icons/icon_heart.png" style={styles.quizIcon} />
      <View style={styles.quizTexts}>
        <Text style={styles.quizTitle}>
          Take the <Text style={styles.quizName}>longevity quiz!</Text>
        </Text>
        <Text style={styles.detail}>
          {scored ? 'Make your Health Score more precise ' : 'Get an estimate of your lifespan '}
          based on your current habits and common correlations
        </Text>
      </View>
      <Picture name="arrows/arrow_right.png" style={styles.quizArrow} />
    </Touchable>
  );
}

/**
 * The panel around the nine sections. It ends with the address of the website, where the user can see the trends on a
 * computer.
 */
export function TrendsPanel({ titled, children }: { titled: boolean; children: ReactNode }) {
  const styles = useSheet(sheet);
  // The `overflow: 'hidden'` in `block` clips the glow and the sections to the rounded corners.
  const { block } = useSheet(ScoreTabStyles);
  // The tint of the glow is a prop and not a style, so its colour for the theme is picked here and
  // not in the sheet.
  const { pick } = useTheme();
  return (
    <View style={[block, styles.trends]}>
      <Glow tint={pick(paleBlue(0.14), 'rgba(255,255,255,0.6)')} height={180} />
      {titled && (
        <View style={styles.trendsHeading}>
          <Picture name="icons/icon_trend.png" style={styles.trendsIcon} />
          <Text role="heading" style={styles.trendsTitle}>
            Your Trends
          </Text>
        </View>
      )}
      {children}
      <View style={styles.website}>
        <Picture name="screenshots/laptop.png" fit="contain" style={styles.laptop} />
        <Text style={styles.websiteTitle}>See your trends on the big screen</Text>
        <Text style={[styles.detail, styles.centred]}>
          Quorvel is more than just an app! Check your trends on your computer for the full dashboard of your life.
        </Text>
        <Text selectable style={styles.address}>
          {TRENDS_ADDRESS}
        </Text>
      </View>
    </View>
  );
}

/**
 * Whether the prompt shows is decided by `useNpsPrompt` alone, so the parent can render this row
 * unconditionally.
 */
export function RecommendationRow({ userId }: { userId: string }) {
  const styles = useSheet(sheet);
  const { light } = useTheme();
  const { showNps, nps, handleNpsPress } = useNpsPrompt(userId, { days: 35, hideUpTo: 7 });
  // Returns before the wrapper is rendered, as its margins would otherwise leave an empty gap in
  // the list.
  if (!showNps) return null;
  return (
    <View style={styles.recommendation}>
      <NpsPrompt handleNpsPress={handleNpsPress} selected={nps} light={light} />
    </View>
  );
}

/**
 * `as const` keeps each entry a pair of a name and a number. Without it, `days` would be typed as
 * a string or a number and could not be passed to `handleTimePress`.
 */
const RANGES = [
  ['Week', 7],
  ['Month', 30],
  ['Quarter', 90],
  ['Year', 365],
] as const;

/**
 * Keeps no selection of its own. A press only reports the number of days, and the highlight moves
 * once the parent passes the new `daysToGoBack`.
 */
export function RangeBar({
  daysToGoBack,
  handleTimePress,
}: {
  daysToGoBack: number;
  handleTimePress: (days: number) => void;
}) {
  const styles = useSheet(sheet);
  return (
    <View role="tablist" style={styles.ranges}>
      {RANGES.map(([name, days]) => {
        // Needs an exact match: 30 highlights Month, while a value outside the table, such as 14,
        // highlights no tab.
        const chosen = days === daysToGoBack;
        return (
          <Touchable
            key={name}
            role="tab"
            label={name}
            aria-selected={chosen}
            onPress={() => handleTimePress(days)}
            style={[styles.range, chosen && styles.rangeChosen]}
          >
            <Text style={[styles.rangeText, chosen && styles.rangeTextChosen]}>{name}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * `pick` takes the colour for dark mode first and the one for light mode second. The range bar
 * does not use it, so it looks the same in both.
 */
const sheet = defineSheet(({ colors, pick }) => {
  const title = pick('#fff', '#111');
  // Shared by the quiz and the trends heading, so that their icons and the name of the quiz keep
  // the same colour.
  const accent = pick(colors.selected, '#2f77fd');
  return {
    detail: textStyle(system, ifSmall(11, 12), pick(paleBlue(0.64), '#333'), 17),
    centred: { textAlign: 'center' },

    // Aligned at the top, because a notice covers the bottom of the screen while offline.
    loading: { minHeight: 0.4 * getSizes().windowHeight, alignItems: 'center', paddingTop: 24, gap: 18 },
    loadingText: textStyle(medium, 18, pick(paleBlue(0.88), '#333')),

    quiz: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 14,
      padding: 16,
      borderWidth: 1,
      borderColor: colors.hairline,
      backgroundColor: pick(colors.card, '#fff'),
    },
    quizIcon: iconStyle(ifSmall(30, 36), accent),
    quizTexts: { flex: 1, gap: 3 },
    quizTitle: textStyle(medium, ifSmall(16, 18), title),
    quizName: { fontFamily: bold, color: accent },
    quizArrow: iconStyle(18, colors.textQuiet),

    trends: { paddingTop: 10, backgroundColor: pick('#101216', '#cdd5ec') },
    trendsHeading: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 10,
      paddingTop: 10,
      paddingBottom: 18,
    },
    trendsIcon: iconStyle(26, accent),
    trendsTitle: textStyle(bold, ifSmall(19, 22), title),
    website: { alignItems: 'center', gap: 8, padding: 24 },
    laptop: { width: 200, height: 124 },
    websiteTitle: { ...textStyle(bold, ifSmall(17, 20), title), textAlign: 'center' },
    address: textStyle(medium, 14, pick(colors.selected, '#111')),

    recommendation: { marginTop: 24, marginBottom: 8, marginHorizontal: 12 },

    ranges: { flexDirection: 'row', marginHorizontal: 8, padding: 4, borderRadius: 24, backgroundColor: '#1e2635' },
    range: { flex: 1, alignItems: 'center', paddingVertical: 10, borderRadius: 20 },
    rangeChosen: { backgroundColor: '#2c68ec' },
    rangeText: textStyle(medium, 15, paleBlue(0.42)),
    rangeTextChosen: { color: '#fff' },
  };
});
