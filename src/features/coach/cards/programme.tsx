/*
 * Draws the quiz, insight and roadmap parts of the coach tab from records passed in as props. The
 * components hold no state of their own: presses go back to the caller, for insights with the id.
 * An insight is a sealed cover until its `opened` flag is set, and older ones become plain rows.
 * The roadmap list filters the chapters and hands them to a private component that draws one stop
 * and the road to the next.
 */
import { Text, View } from 'react-native';
import type { Insight } from '@/core/insights/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { Attribute, RoadmapEntry } from '@/core/user/programmeRecords';
import { InsightRenderHelpers } from '@/shared/insights';
import { Picture } from '@/shared/picture';
import {
  bold,
  buttonShape,
  centred,
  circle,
  defineSheet,
  GUTTER,
  iconStyle,
  ifSmall,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { Badge } from '../Badge';
import { HeadedBox, MARGIN } from './boxes';

const MOST_OLD_INSIGHTS = 50;

type OpenInsight = (insightId: string) => void;

/**
 * The card is one button in both states, so a press calls `onPress` whether or not there is a
 * result. Without a score it shows Start, otherwise the result and its age.
 */
export function Quizzes({ result, onPress }: { result?: Attribute; onPress: () => void }) {
  const styles = useSheet(sheet);
  const score = Number.parseInt(result?.value ?? '', 10);
  // A missing result and a value that is not a number both count as not taken, while 0 is a score.
  // A score of 80 is shown as the range 73–84.
  const taken = !Number.isNaN(score);
  return (
    <HeadedBox
      icon="coach/quiz.png"
      title="Quizzes"
      text={'Learn more about yourself and personalize your\u00a0account with interactive quizzes'}
    >
      <Touchable label="Longevity Quiz" onPress={onPress} style={styles.quiz}>
        <Picture name="icons/icon_dna.png" style={styles.quizIcon} />
        <View style={styles.grow}>
          <Text style={styles.label}>Longevity Quiz</Text>
          <Text style={styles.small}>
            {'Get an estimate of your current longevity based on correlations to\u00a0human lifespan'}
          </Text>
          {taken && (
            <>
              <Text style={styles.result}>{`You scored ${score - 7}–${score + 4}!`}</Text>
              <Text style={styles.age}>{TextUtils.measureTimestamp(result?.createdTime)}</Text>
            </>
          )}
        </View>
        {!taken && (
          <View style={styles.start}>
            <Text style={styles.startText}>Start</Text>
          </View>
        )}
      </Touchable>
    </HeadedBox>
  );
}

/**
 * Does not set `opened` itself, so the cover stays until the caller passes an opened record. The
 * badge is a sibling of the button, not part of it, and goes away together with the cover.
 */
export function CoachInsightCard({ insight, onPress }: { insight: Insight; onPress: OpenInsight }) {
  const styles = useSheet(sheet);
  const { light } = useTheme();
  const { id, opened, title } = insight;
  // Without an id there is nothing to pass to `onPress`, so no card is drawn. The hooks stay above
  // this return because React needs the same hook calls in each render.
  if (!id) return null;
  return (
    <View style={styles.insight}>
      <Touchable
        label={opened ? (title ?? 'Your insight') : 'See your insight'}
        pressedOpacity={0.9}
        onPress={() => onPress(id)}
        style={opened ? styles.opened : styles.unopened}
      >
        {InsightRenderHelpers.renderInsightBackground(insight, false, light, light ? '#fff' : '#000')}
        {opened ? (
          InsightRenderHelpers.renderInsight(insight, false, '', false)
        ) : (
          <>
            <Picture name="coach/sealed.png" style={styles.seal} />
            <View style={styles.see}>
              <Text style={styles.seeText}>See your insight</Text>
            </View>
          </>
        )}
      </Touchable>
      {!opened && <Badge count={1} size={28} style={styles.corner} />}
    </View>
  );
}

/**
 * Keeps the first 50 records in the order given, so the caller must put those first that should
 * not be cut off. The limit matters because the rows are mapped directly and not through a
 * virtualized list.
 */
export function InsightHistoryList({
  oldInsights,
  onPress,
}: {
  oldInsights: readonly Insight[];
  onPress: OpenInsight;
}) {
  const styles = useSheet(sheet);
  return oldInsights.slice(0, MOST_OLD_INSIGHTS).map((insight) => {
    // A row without an id is still drawn, but pressing it does nothing.
    const { id, title } = insight;
    const icon = TextUtils.getInsightIcon(insight);
    return (
      <Touchable key={`insight-${id}`} label={title ?? 'Insight'} onPress={() => id && onPress(id)} style={styles.old}>
        {icon && <Picture name={icon} style={styles.oldIcon} />}
        <Text style={styles.oldTitle}>{title}</Text>
        <Picture name="arrows/arrow_right.png" style={styles.arrow} />
      </Touchable>
    );
  });
}

export function RoadmapChapterList({ chapters }: { chapters: readonly RoadmapEntry[] }) {
  const styles = useSheet(sheet);
  // A chapter with neither title nor description is left out, even if it has a `rawTitle`.
  // Filtering first also makes `last` refer to the last visible chapter, so no road leads to a
  // hidden one.
  const drawn = chapters.filter(({ title, description }) => title || description);
  // Returning null also drops the container with its top margin.
  if (!drawn.length) return null;
  return (
    <View style={styles.roadmap}>
      {drawn.map((chapter) => (
        <Chapter key={`chapter-${chapter.n}`} chapter={chapter} last={chapter === drawn.at(-1)} />
      ))}
    </View>
  );
}

/**
 * The road below a stop turns to the finished colour together with it. For a chapter that is both
 * finished and current, the stop gets the current colour, because `styles.reached` comes later in
 * the array than `styles.passed`.
 */
function Chapter({ chapter, last }: { chapter: RoadmapEntry; last: boolean }) {
  const styles = useSheet(sheet);
  const { n, title, rawTitle, section, description, finished, current, academyChapter } = chapter;
  // An academy subtitle replaces the description; an empty one falls back to it, since the text
  // uses `||`.
  const subtitle = academyChapter ? academyChapter.subtitle : '';
  return (
    <View style={styles.chapter}>
      <View style={styles.rail}>
        <View style={[styles.stop, finished && styles.passed, current && styles.reached]}>
          <Text style={[styles.stopNumber, (finished || current) && styles.onColor]}>{n}</Text>
        </View>
        {!last && <View style={[styles.road, finished && styles.passed]} />}
      </View>
      <View style={styles.chapterTexts}>
        <Text style={styles.section}>{academyChapter ? 'Academy' : section || 'Custom'}</Text>
        <Text style={[styles.chapterTitle, current && styles.currentTitle]}>{title || rawTitle}</Text>
        <Text style={styles.small}>{subtitle || description}</Text>
      </View>
    </View>
  );
}

/**
 * `road` has flex 1 to fill the rail below its stop, and the bottom padding of `chapterTexts`
 * gives it length even beside short texts.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  grow: { flex: 1 },
  label: text.label,
  small: { ...text.detail, marginTop: 2, fontSize: 14, lineHeight: 19 },

  quiz: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(10, 14),
    padding: ifSmall(12, 14),
    borderRadius: 14,
    backgroundColor: pick(colors.card, colors.background),
  },
  quizIcon: iconStyle(28, colors.textSoft),
  result: { ...text.value, marginTop: 10, fontSize: 21, lineHeight: 26 },
  age: text.caption,
  start: { ...buttonShape(colors.selected), paddingHorizontal: ifSmall(12, 16) },
  startText: { ...text.label, fontSize: 15, color: colors.onSelected },

  insight: { marginHorizontal: MARGIN, marginTop: 20 },
  opened: { justifyContent: 'center', minHeight: 260 },
  unopened: { alignItems: 'center', justifyContent: 'flex-end', gap: 18, height: 190, paddingBottom: 24 },
  seal: iconStyle(56, 'rgba(255,255,255,0.9)'),
  see: { ...buttonShape('rgba(0,0,0,0.35)'), minHeight: 44, paddingHorizontal: 24, borderRadius: 22 },
  seeText: { ...text.label, color: '#fff' },
  corner: { top: -8, right: -4 },

  old: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 13,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  oldIcon: iconStyle(22, colors.textSoft),
  oldTitle: { ...text.body, flex: 1 },
  arrow: iconStyle(18, colors.textQuiet),

  roadmap: { marginHorizontal: GUTTER + 4, marginTop: 32 },
  chapter: { flexDirection: 'row', gap: 16 },
  rail: { alignItems: 'center' },
  stop: { ...circle(36), ...centred, backgroundColor: colors.panel },
  stopNumber: { ...text.label, fontFamily: bold, color: colors.textMuted },
  passed: { backgroundColor: colors.good },
  reached: { backgroundColor: colors.selected },
  onColor: { color: colors.onSelected },
  road: { flex: 1, width: 2, backgroundColor: colors.hairline },
  chapterTexts: { flex: 1, paddingBottom: 22 },
  section: { ...text.overline, fontSize: 11, color: colors.textQuiet },
  chapterTitle: { ...text.heading, fontSize: 19, lineHeight: 23 },
  currentTitle: { color: colors.selected },
}));
