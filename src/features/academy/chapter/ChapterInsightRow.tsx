/*
 * Renders one insight of a chapter, either as a plain row or, for the insight being practiced, as
 * a card with its practice days, buttons and explanations. Presses go to the handlers of the
 * `chapter` object, which also supplies the state, so the components here hold no state of their
 * own. Past insights list the times at which they were completed.
 */
import { Text, View } from 'react-native';
import type { XFeedItem } from '@/core/insights/records';
import type { ChapterInsight } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { rowStyle } from '../parts';
import { practiceProgressOf, timeAgo, twoDigits } from './chapterState';
import { PracticeStrip } from './PracticeStrip';
import type { Chapter } from './useChapter';

/**
 * `number` is the position among the insights, starting at 1. It identifies the insight in the
 * state and in the handlers; the number on screen is a different one.
 */
interface Props {
  insight: ChapterInsight;
  number: number;
  chapter: Chapter;
}

export function ChapterInsightRow({ insight, number, chapter }: Props) {
  const styles = useSheet(sheet);
  const { isCurrentChapter, currentInsightNumber, insightStarted, guidesTotal, finished, insightCompletions } =
    chapter.state;
  // The number alone is not enough: a chapter that is not the current one must not show a card
  // with buttons.
  const current = isCurrentChapter && number === currentInsightNumber;
  // The map's keys are strings, hence the conversion. The insight being practiced lists no
  // completions, since its card has the practice strip, but once the chapter is finished each
  // insight with an entry lists them.
  const completions = finished || !current ? insightCompletions.get(String(number)) : undefined;
  // The circle counts guides too: insight 2 in a chapter with 4 guides is shown as 6.
  return (
    <View style={[styles.row, current && styles.card]}>
      {current && <Picture name="gradients/gradient_corner_top_left.png" tint="#1d5a9e" style={styles.patch} />}
      <View style={styles.head}>
        <View style={[styles.circle, current && styles.currentCircle]}>
          <Text style={[styles.number, current && styles.currentNumber]}>{twoDigits(number + guidesTotal)}</Text>
        </View>
        <View style={styles.titles}>
          {current && <Text style={styles.label}>{insight.optional ? 'BONUS' : 'CURRENT'} INSIGHT</Text>}
          <Text style={current ? styles.currentTitle : styles.title}>{insight.title}</Text>
          {current && <Text style={styles.caption}>Started {timeAgo(insightStarted)}</Text>}
        </View>
      </View>
      {insight.recommendation ? (
        <Text style={current ? styles.body : styles.pastText}>{insight.recommendation}</Text>
      ) : null}
      {current && (
        <>
          <Actions insight={insight} number={number} chapter={chapter} />
          <Explanation heading="HOW IT WORKS" text={insight.description} />
          {insight.tip ? <Explanation heading="TIP" text={insight.tip} /> : null}
        </>
      )}
      {completions && <Completions items={completions} />}
    </View>
  );
}

/**
 * Offers the steps out of the current insight. An insight that takes a single day gets its own
 * button, which moves on directly, without the check for being too early and without praise.
 */
function Actions({ insight, number, chapter }: Props) {
  const styles = useSheet(sheet);
  const { state, busy, handleInsightDonePress, handleInsightSelectionPress } = chapter;
  const { days, status, offersContinue, tooEarly } = practiceProgressOf(insight, state);
  const final = Boolean(insight.final);
  // Too early alone does not grey the button: it stays green until today's practice is done. The
  // colour and lock are only a hint, because the press handler decides by `tooEarly`.
  const greyed = tooEarly && state.doneToday;
  // Moving on means selecting the next number, even after the last insight, where `final` tells
  // the handler that the chapter ends. The buttons wrap this in a function of their own; passed
  // directly, it would receive the press event as `praise`.
  const goOn = (praise = false) => handleInsightSelectionPress(number + 1, { final, praise });

  // Once enough days are done, this moves on with praise. Before that, an ordinary user only gets
  // the refusal, while an admin can choose to skip ahead, without praise.
  const handleContinue = () => {
    const refusal = `Repeat this habit for at least ${days} days to complete this insight...`;
    if (!tooEarly) goOn(true);
    else if (!state.isAdmin) alert(refusal);
    else
      alert(refusal, 'Since you are an admin you can skip...', [
        { text: 'Go to next', onPress: () => goOn() },
        { text: 'Cancel', style: 'cancel' },
      ]);
  };

  return (
    <>
      <PracticeStrip days={state.currentInsightDays} onDone={() => handleInsightDonePress(number)} />
      {days === 1 && (
        <Button label="Finish this insight" busy={busy} onPress={() => goOn()} style={final && styles.large} />
      )}
      {status && <Text style={styles.status}>{status}</Text>}
      {offersContinue && (
        <Button
          label={final ? 'Finish this chapter!' : 'Continue to next insight'}
          kind={greyed ? 'secondary' : 'primary'}
          icon={greyed ? 'lock.png' : undefined}
          busy={busy}
          onPress={handleContinue}
          style={[!greyed && styles.green, final && styles.large]}
        />
      )}
    </>
  );
}

function Explanation({ heading, text }: { heading: string; text?: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.explanation}>
      <Text style={styles.overline}>{heading}</Text>
      <Text style={styles.detail}>{text}</Text>
    </View>
  );
}

/**
 * The time of a completion serves as its key when it has no id. A completion reads, for example,
 * "Did insight Monday, March 3" with "8:05 am" beside it.
 */
function Completions({ items }: { items: XFeedItem[] }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.completions}>
      {items.map(({ id, createdTime }) => (
        <View key={id ?? createdTime?.valueOf()} style={styles.completion}>
          <Picture name="check.png" style={styles.check} />
          <Text style={styles.completionText}>Did insight {createdTime?.format('dddd, MMMM D')}</Text>
          <Text style={styles.time}>{createdTime?.format('h:mm a')}</Text>
        </View>
      ))}
    </View>
  );
}

/** On a small phone, the day and the time fit on one line only without an indent. */
const INDENT = ifSmall(0, 48);

/**
 * `card` is applied on top of `row`: it keeps the side margins, and its vertical padding of 18
 * replaces both the row's 14 and its own general 16. Its hidden overflow cuts the coloured patch,
 * which is 300 by 220, to the rounded corners.
 */
const sheet = defineSheet(({ colors, text }) => ({
  row: { marginHorizontal: GUTTER, paddingVertical: 14, gap: 6 },
  card: {
    marginVertical: 10,
    padding: 16,
    paddingVertical: 18,
    gap: 14,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: colors.card,
  },
  patch: { position: 'absolute', top: 0, left: 0, width: 300, height: 220, opacity: 0.7 },
  head: rowStyle(12),
  titles: { flex: 1, gap: 2 },
  circle: { ...centred, ...circle(36), backgroundColor: colors.panelSoft },
  currentCircle: { backgroundColor: colors.selected },
  number: { ...text.label, fontSize: 15, color: colors.textMuted },
  currentNumber: { color: colors.onSelected },
  label: { ...text.overline, color: colors.selected },
  title: text.label,
  currentTitle: { ...text.value, fontSize: 22, lineHeight: 26 },
  caption: { ...text.caption, color: colors.textMuted },
  body: text.body,
  pastText: { ...text.detail, marginLeft: INDENT },
  status: { ...text.detail, color: colors.textSoft, textAlign: 'center' },
  green: { backgroundColor: colors.good },
  large: { minHeight: 60, borderRadius: 30 },
  explanation: { gap: 4, marginTop: 4 },
  overline: text.overline,
  detail: text.detail,
  completions: { marginLeft: INDENT, marginTop: 4, gap: 5 },
  completion: rowStyle(6),
  check: iconStyle(13, colors.good),
  completionText: { ...text.caption, flex: 1, color: colors.textMuted },
  time: text.caption,
}));
