/*
 * Renders one entry of the chapter's list. The kind of the entry picks the component: guides,
 * headings, insights, notices that something is locked, or mere spacing. Which entries exist, and
 * in what order, is decided where the list is built; here they are only drawn, with the chapter
 * object supplying state and press handlers. Guides open in another screen, and the insight
 * entries are passed on to `ChapterInsightRow`.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { ChapterGuide } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { RemoteImage } from '@/platform/RemoteImage';
import { AnalyticsParts } from '@/shared/analytics';
import { guideAddress } from '@/shared/guides';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, fill, GUTTER, iconStyle, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { NBSP, rowStyle } from '../parts';
import { ChapterInsightRow } from './ChapterInsightRow';
import { type ChapterListItem, timeAgo, twoDigits } from './chapterState';
import type { Chapter } from './useChapter';

/**
 * Fields such as `guide`, `number` and `remaining` belong to certain kinds only, so they can be
 * read just inside the matching case. A new kind of entry needs a case here, or nothing is drawn
 * for it.
 */
export function ChapterRow({ row, chapter }: { row: ChapterListItem; chapter: Chapter }) {
  const styles = useSheet(sheet);
  const { chapterSlug, guidesRead, finished, finishedTime } = chapter.state;
  switch (row.kind) {
    case 'loading':
      return <AnalyticsParts.Loading />;
    case 'guides_title':
      return (
        <Text role="heading" style={styles.guidesTitle}>
          START WITH SCIENCE GUIDES
        </Text>
      );
    case 'guide':
      // The times of reading are looked up by title, so a guide whose title changes shows as
      // unread.
      return (
        <ChapterGuideRow
          guide={row.guide}
          number={row.number}
          slug={chapterSlug}
          readAt={guidesRead[row.guide.title ?? '']}
        />
      );
    case 'insights_heading':
      return <InsightsHeading finished={finished} />;
    case 'insight_start':
      // Insight numbers start at 1. Later insights are selected with the same handler, from the
      // card of the insight before them.
      return (
        <Button
          label="Start the first insight"
          busy={chapter.busy}
          onPress={() => chapter.handleInsightSelectionPress(1)}
          style={styles.start}
        />
      );
    case 'insight':
      return <ChapterInsightRow insight={row.insight} number={row.number} chapter={chapter} />;
    case 'insights_locked':
      return <Locked text={`Finish reading the science guides to unlock${NBSP}your insights for this${NBSP}chapter`} />;
    case 'insights_remaining':
      // Gives "1 more insight remaining" but "3 more insights remaining".
      return <Locked text={`${row.remaining} more insight${row.remaining > 1 ? 's' : ''} remaining`} />;
    case 'chapter_finished':
      return (
        <View style={styles.notice}>
          <Text style={styles.finished}>You finished this chapter!</Text>
          <Text style={styles.detail}>Completed {timeAgo(finishedTime)}</Text>
        </View>
      );
    case 'spacer':
      return <View style={styles.spacer} />;
  }
}

/**
 * `readAt` doubles as the flag for a guide that has been read: without it, the row invites the
 * user to start reading.
 */
interface GuideProps {
  guide: ChapterGuide;
  number: number;
  slug: string;
  readAt?: DateTime;
}

/**
 * The whole row is one touch target, so its label is the title or, failing that, a text such as
 * "Guide 2". Whether the guide has been read changes the bubble's text and colours as well as the
 * sign at the right.
 */
function ChapterGuideRow({ guide: { title, url, image }, number, slug, readAt }: GuideProps) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  // The second argument tells whether the guide lacks a cover image. The result may be empty, in
  // which case no icon is laid over the cover.
  const icon = TextUtils.getAcademyIconImage(slug, !image);
  // A guide without an address still reacts to a press, with a message. Opening a guide does not
  // mark it as read here; that shows only once `guidesRead` in the chapter state has an entry for
  // it.
  const open = () => {
    if (url) navigation.navigate('Content', { url: guideAddress(url), title });
    else alert('This guide is not available', 'Please try again later.');
  };
  return (
    <Touchable label={title ?? `Guide ${number}`} onPress={open} style={styles.guide}>
      <View style={styles.cover}>
        {image ? (
          <RemoteImage source={{ uri: image }} resizeMode="cover" style={fill} />
        ) : (
          <Picture name="gradients/gradient_radial_top.png" style={fill} />
        )}
        {icon && <Picture name={icon} style={styles.topic} />}
      </View>
      <View style={styles.guideText}>
        <Text style={styles.number}>{twoDigits(number)}</Text>
        <Text style={styles.guideTitle}>{title}</Text>
        <View style={[styles.bubble, readAt && styles.readBubble]}>
          <Text style={[styles.bubbleText, readAt && styles.readText]}>
            {readAt ? `You read this ${timeAgo(readAt)}` : 'Start Reading'}
          </Text>
        </View>
      </View>
      <Picture
        name={readAt ? 'controls/check.png' : 'arrows/arrow_right.png'}
        style={readAt ? styles.tick : styles.arrow}
      />
    </Touchable>
  );
}

/**
 * After the chapter is finished the insights are for looking back, so the heading is worded
 * differently and dimmed, and the introduction is dropped.
 */
function InsightsHeading({ finished }: { finished: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.notice}>
      <View style={styles.disc}>
        <Picture name="academy/chapter/ticks.png" style={styles.discIcon} />
      </View>
      <Text role="heading" style={[styles.heading, finished && styles.dimmed]}>
        {finished ? 'Insights to remember' : 'Insights to practice'}
      </Text>
      {!finished && (
        <Text style={styles.detail}>
          Now that you’ve read the guides, turn your new science knowledge into real habits by practicing these simple
          but powerful insights.
        </Text>
      )}
    </View>
  );
}

/**
 * Serves both for insights that wait for the guides and for those still to come; only the text
 * differs. The order of the children matters, since later ones are painted over earlier ones: the
 * blurred picture, the dark spot, then the lock and the text.
 */
function Locked({ text }: { text: string }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.locked}>
      <Picture name="academy/chapter/blurred_insights.png" style={fill} />
      <Picture name="gradients/gradient_spot.png" tint="#000" style={fill} />
      <View style={styles.disc}>
        <Picture name="lock.png" style={styles.discIcon} />
      </View>
      <Text style={styles.lockedText}>{text}</Text>
    </View>
  );
}

/**
 * Styles for a guide that has been read set only colours and are listed after the base styles, so
 * the bubble keeps its shape. The cover hides its overflow, which rounds the corners of the
 * picture inside it, and the topic icon sits 5 from its left and bottom edges.
 */
const sheet = defineSheet(({ colors, text }) => ({
  guidesTitle: { ...text.overline, marginHorizontal: GUTTER, marginTop: 18, marginBottom: 12 },
  guide: {
    ...rowStyle(ifSmall(10, 14)),
    marginHorizontal: GUTTER,
    marginBottom: 10,
    padding: 10,
    paddingRight: 14,
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  cover: { ...square(ifSmall(64, 84)), borderRadius: 12, overflow: 'hidden', backgroundColor: colors.backgroundRaised },
  topic: { ...square(26), position: 'absolute', left: 5, bottom: 5 },
  guideText: { flex: 1, alignItems: 'flex-start', gap: 2 },
  number: text.caption,
  guideTitle: text.label,
  bubble: {
    marginTop: 4,
    borderRadius: 11,
    paddingHorizontal: 9,
    paddingVertical: 3,
    backgroundColor: colors.selectedSoft,
  },
  readBubble: { backgroundColor: 'rgba(61,220,132,0.13)' },
  bubbleText: { ...text.caption, fontSize: ifSmall(11, 13), color: colors.selected },
  readText: { color: colors.good },
  tick: iconStyle(20, colors.good),
  arrow: iconStyle(20, colors.textMuted),
  notice: { alignItems: 'center', gap: 6, paddingHorizontal: GUTTER + 12, paddingTop: 28, paddingBottom: 20 },
  disc: { ...centred, ...circle(56), marginBottom: 6, backgroundColor: '#16283a' },
  discIcon: iconStyle(26, colors.textSoft),
  heading: text.value,
  dimmed: { color: colors.textMuted },
  detail: { ...text.detail, textAlign: 'center' },
  finished: { ...text.value, color: colors.good, textAlign: 'center' },
  start: { alignSelf: 'center' },
  locked: { ...centred, minHeight: 260, marginTop: 10, marginBottom: 24, gap: 6 },
  lockedText: { ...text.label, maxWidth: 270, textAlign: 'center' },
  spacer: { height: 88 },
}));
