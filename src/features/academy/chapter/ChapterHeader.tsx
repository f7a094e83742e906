/*
 * Draws the top of a chapter: a gauge with the share done, the title and dates, and beside them a
 * panel that numbers the chapter's steps. Everything comes from the chapter state passed in;
 * nothing is fetched or kept here. The panel first turns guides and insights into standings and
 * then renders both through the same small step component.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, iconStyle, ifSmall, square, textShadow, useSheet } from '@/shared/styling';
import { Hero, rowStyle } from '../parts';
import { type ChapterState, timeAgo, twoDigits } from './chapterState';
import { headerColors } from './colors';

/**
 * The rounded percentage is only for screen readers; the meter picture is chosen from the exact
 * value. A finished chapter shows when it was completed, any other shows its start, provided there
 * is one.
 */
export function ChapterHeader({ state }: { state: ChapterState }) {
  const styles = useSheet(sheet);
  const { chapterInfo, isCurrentChapter, finished, startTime, finishedTime, percentDone } = state;
  const { ground, glow } = headerColors(chapterInfo.color);
  // The placeholder has exactly 10 characters, so it misses the limit of fewer than 10 below and
  // is set in the normal title size, not the large one for short titles.
  const title = chapterInfo.longTitle || 'Loading...';
  // Equal flags give no label: the chapter is either neither current nor finished, or it is both.
  // Otherwise exactly one is true, and that one picks the text.
  const label = isCurrentChapter === finished ? undefined : finished ? 'FINISHED' : 'IN PROGRESS';
  return (
    <Hero ground={ground} glow={glow} style={styles.header}>
      <View style={styles.main}>
        <View accessible role="img" accessibilityLabel={`${Math.round(percentDone)}% done`} style={styles.gauge}>
          <View style={[styles.dial, finished && styles.dimmed]} />
          <Picture name={TextUtils.getScoreMeterImage(percentDone)} tint="#fff" style={styles.meter} />
          {chapterInfo.iconImage && <Picture name={chapterInfo.iconImage} style={styles.icon} />}
        </View>
        {label && <Text style={styles.label}>{label}</Text>}
        <FittedText role="heading" style={[styles.title, title.length < 10 && styles.shortTitle]}>
          {title}
        </FittedText>
        <Text style={styles.subtitle}>{chapterInfo.subtitle || 'Loading...'}</Text>
        {finished ? (
          <Text style={styles.time}>Completed this chapter {timeAgo(finishedTime)}</Text>
        ) : (
          startTime && <Text style={styles.time}>Started {timeAgo(startTime)}</Text>
        )}
      </View>
      <Overview state={state} />
    </Hero>
  );
}

/**
 * Numbers run on from guides to insights: with 4 guides, the first insight is step 5. The insight
 * rows of the list add the number of guides in the same way, so both places must change together.
 */
function Overview({
  state: { guides, guidesRead, insights, currentInsightNumber, finished },
}: {
  state: ChapterState;
}) {
  const styles = useSheet(sheet);
  // Reading is recorded by title, so a guide without a title stays open.
  const guideSteps = guides.map(({ title }): Standing => (title && guidesRead[title] ? 'done' : 'open'));
  // `index` counts from 0 and insight numbers from 1. With insight 3 of 5 current, 1 and 2 are
  // done, 3 is current, 4 and 5 are locked. In a finished chapter all are done, whatever the
  // current number is.
  const insightSteps = insights.map((_, index): Standing => {
    if (finished || index + 1 < currentInsightNumber) return 'done';
    return index + 1 === currentInsightNumber ? 'current' : 'locked';
  });
  const steps = (standings: Standing[], first: number) =>
    standings
      .map((standing, index) => ({ standing, number: first + index }))
      .map((step) => <Step key={step.number} {...step} />);
  return (
    <View style={styles.overview}>
      <Text style={styles.heading}>GUIDES</Text>
      {steps(guideSteps, 1)}
      <Text style={styles.heading}>INSIGHTS</Text>
      {steps(insightSteps, guides.length + 1)}
    </View>
  );
}

/**
 * Guides are either open or done, as they can be read in any order; insights are done, current or
 * locked.
 */
type Standing = 'open' | 'done' | 'current' | 'locked';

/**
 * An open step has an empty mark and the current one a filled mark, both without a sign. The
 * standing is therefore also spoken, as in "Step 5, locked".
 */
function Step({ number, standing }: { number: number; standing: Standing }) {
  const styles = useSheet(sheet);
  return (
    <View accessible accessibilityLabel={`Step ${number}, ${standing}`} style={styles.step}>
      <View style={[styles.mark, standing === 'current' && styles.currentMark]}>
        {standing === 'done' && <Picture name="check.png" style={styles.sign} />}
        {standing === 'locked' && <Picture name="lock_solid.png" style={[styles.sign, styles.dimmed]} />}
      </View>
      <Text style={styles.number}>{twoDigits(number)}</Text>
    </View>
  );
}

/**
 * The dial, meter and icon are derived from this size. At 132 the dial's radius is 66, the meter
 * is 120 wide and 100.8 high, and the icon measures 68.64.
 */
const GAUGE = ifSmall(108, 132);
const SHADE = 'rgba(0,10,20,0.26)';

const sheet = defineSheet(({ colors, text }) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingLeft: ifSmall(16, 28),
    paddingRight: 12,
    paddingTop: 12,
  },
  main: { flex: 1, alignItems: 'center', gap: 4, paddingTop: ifSmall(34, 22) },
  gauge: { ...centred, ...square(GAUGE), marginBottom: 6 },
  dial: { ...fill, borderRadius: GAUGE / 2, backgroundColor: SHADE },
  dimmed: { opacity: 0.5 },
  meter: { position: 'absolute', top: 6, left: 6, width: GAUGE - 12, height: (GAUGE - 12) * 0.84 },
  icon: square(GAUGE * 0.52),
  label: { ...text.overline, color: colors.text },
  title: { ...text.title, ...textShadow(0.25), alignSelf: 'stretch', textAlign: 'center' },
  shortTitle: { fontSize: 36, lineHeight: 42 },
  subtitle: { ...text.body, textAlign: 'center' },
  time: { ...text.caption, marginTop: 2, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  overview: {
    gap: 5,
    paddingHorizontal: 10,
    paddingTop: 6,
    paddingBottom: 10,
    borderRadius: 14,
    backgroundColor: SHADE,
  },
  heading: { ...text.overline, marginTop: 4, fontSize: 10, letterSpacing: 0.8, color: 'rgba(255,255,255,0.8)' },
  step: rowStyle(8),
  mark: { ...centred, ...circle(20), backgroundColor: 'rgba(255,255,255,0.18)' },
  currentMark: { backgroundColor: colors.text },
  sign: iconStyle(12),
  number: { ...text.caption, color: colors.text, fontVariant: ['tabular-nums'] },
}));
