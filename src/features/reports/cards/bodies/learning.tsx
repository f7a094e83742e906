/*
 * Draws the cards about learning: the current insight, an experiment and a link to an article. The
 * first two choose their own chips, texts and emblem, and hand them to `ProgrammePanel`, which
 * adds the background, the badge and the row of days. `ArticleLink` stands apart, with a cover
 * beside its text and wording from the `ARTICLES` table. Nothing here handles a press: the
 * `FakeButton`s get no handler, so that is left to what surrounds the card.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { Experiment } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { StarRating } from '@/shared/rating';
import { circle, defineSheet, fill, iconStyle, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { TickingTime, TimeAgo } from '@/shared/ticking';
import { ProgrammeDays } from '../ProgrammeDays';
import { CARD_PADDING, CardBody, CHIP_COLORS, Chip, cardTextStyles, FakeButton } from '../parts';
import type { CurrentInsight, ProgrammeDay } from '../records';

interface PanelProps {
  /**
   * May be empty, as for an insight whose chapter has no icon. The texts then take the room, since
   * they grow to fill the row.
   */
  emblem: ReactNode;
  badge: PictureName;
  /**
   * An empty list hides the row of days, because `ProgrammeDays` then returns null. The experiment
   * card relies on this.
   */
  days: ProgrammeDay[];
  children: ReactNode;
}

/** The layout that the cards of the current insight and of an experiment share. */
function ProgrammePanel({ emblem, badge, days, children }: PanelProps) {
  // The background picture and the badge are positioned absolutely, so they take no room in the
  // layout. The picture comes first in the panel, so that the texts are drawn over it and not
  // under it.
  const styles = useSheet(sheet);
  return (
    <CardBody>
      <Picture name="gradients/gradient_corner_top_left.png" style={styles.patch} />
      <Picture name={badge} style={styles.badge} />
      <View style={styles.panel}>
        {emblem}
        <View style={styles.texts}>{children}</View>
      </View>
      <ProgrammeDays days={days} />
    </CardBody>
  );
}

export function CurrentInsightPanel({ insight, days }: { insight: CurrentInsight; days: ProgrammeDay[] }) {
  const styles = useSheet(sheet);
  // The "Started … ago" line is for an insight that has not been completed yet: one entry in
  // `completionTimes` is enough to remove it. A missing list counts as empty.
  const { title, description, recommendation, chapter, startTime, completionTimes } = insight;
  const icon = TextUtils.getAcademyIconImage(chapter);
  return (
    <ProgrammePanel
      emblem={icon && <Picture name={icon} style={styles.emblem} />}
      badge="icons/icon_academy.png"
      days={days}
    >
      <Chip text="CURRENT INSIGHT" />
      <FittedText numberOfLines={2} style={styles.title}>
        {title}
      </FittedText>
      {description ? (
        <Text numberOfLines={3} style={styles.subtitle}>
          {description}
        </Text>
      ) : null}
      {recommendation ? (
        <View>
          <Text style={styles.label}>TO DO</Text>
          <Text style={styles.strong}>{recommendation}</Text>
        </View>
      ) : null}
      {startTime && !completionTimes?.length && (
        <Text style={styles.time}>
          Started <TimeAgo time={startTime} text={TextUtils.daysSince} /> ago
        </Text>
      )}
    </ProgrammePanel>
  );
}

interface ExperimentProps {
  experiment: Experiment;
  inProgress?: boolean;
  days: ProgrammeDay[];
}

/**
 * An experiment is in one of three states. In progress, it shows the habit's description, the time
 * remaining and the days. Finished but without a review, it asks for one and hides the days. Once
 * reviewed, it shows the description again, with the star rating and the days.
 */
export function ExperimentPanel({
  experiment: { habit, review, success, endTime },
  inProgress,
  days,
}: ExperimentProps) {
  const styles = useSheet(sheet);
  // Only the first review counts; later ones in the list are not shown.
  const verdict = review?.[0];
  // `inProgress` is optional, and leaving it out means finished. Such an experiment without a
  // review therefore asks for one.
  const awaitingReview = !inProgress && !verdict;
  // The text depends on `success` alone, but the colour is passed on only once there is a review.
  // A finished experiment with neither reads "EXPERIMENT FINISHED" in the chip's default colour,
  // and with a review but no success it turns red.
  const [outcome, outcomeColor] = success ? ['SUCCEEDED', CHIP_COLORS.green] : ['EXPERIMENT FINISHED', CHIP_COLORS.red];
  const emblem = (
    <View style={[styles.emblem, styles.disc]}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {habit?.icon}
      </Text>
    </View>
  );
  return (
    <ProgrammePanel emblem={emblem} badge="icons/icon_labs.png" days={awaitingReview ? [] : days}>
      {inProgress ? <Chip text="CURRENT EXPERIMENT" /> : <Chip text={outcome} color={verdict && outcomeColor} />}
      <Text style={styles.title}>{habit?.title}</Text>
      <Text numberOfLines={8} style={styles.subtitle}>
        {awaitingReview
          ? 'Now that the experiment is done, it is time to analyze your results and add your success rating.'
          : habit?.description}
      </Text>
      {inProgress && (
        <TickingTime until={endTime} precision={4} running={false} suffix="remaining" style={styles.time} />
      )}
      {verdict && <StarRating rating={verdict.rating} />}
      {awaitingReview && <FakeButton small text="Add your review" />}
    </ProgrammePanel>
  );
}

/**
 * The keys are also the allowed values of `kind`, so a new sort of article needs only an entry
 * here. `lines` caps the teaser, and `minHeight` is the least height of the cover, which otherwise
 * stretches with the text beside it: a guide may have up to 8 lines, a case study 3.
 */
const ARTICLES = {
  guide: { label: 'ACADEMY', button: 'Read the guide', lines: 8, minHeight: 150 },
  casestudy: { label: 'CASE STUDY', button: 'Read the Case Study', lines: 3, minHeight: 190 },
};

interface ArticleProps {
  kind: keyof typeof ARTICLES;
  title?: string;
  subtitle?: string;
  photo?: string;
  chapter?: string;
}

/**
 * The cover keeps its background colour when there is no photo, and the chapter's icon sits at its
 * lower end, over the photo if there is one. Both are optional, so an article with neither still
 * has a plain cover of the least height.
 */
export function ArticleLink({ kind, title, subtitle, photo, chapter }: ArticleProps) {
  const styles = useSheet(sheet);
  const { label, button, lines, minHeight } = ARTICLES[kind];
  const icon = TextUtils.getAcademyIconImage(chapter);
  return (
    <View style={styles.article}>
      <View style={[styles.cover, { minHeight }]}>
        {photo ? <RemoteImage source={{ uri: photo }} resizeMode="cover" style={fill} /> : null}
        {icon && <Picture name={icon} style={styles.topic} />}
      </View>
      <View style={[styles.texts, styles.articleTexts]}>
        <Text style={styles.label}>{label}</Text>
        <FittedText style={styles.title}>{title}</FittedText>
        <Text numberOfLines={lines} style={[styles.subtitle, styles.teaser]}>
          {subtitle}
        </Text>
        <FakeButton small text={button} />
      </View>
    </View>
  );
}

const sheet = defineSheet((look) => {
  const { colors, pick } = look;
  // `title` and `subtitle` are used as they come, so all three cards follow the common text
  // styles. `caption` serves as the base of `label`, with its colour replaced.
  const { title, subtitle, caption } = cardTextStyles(look);
  return {
    title,
    subtitle,
    label: { ...caption, color: colors.selected },
    strong: textStyle(medium, ifSmall(13, 15), colors.text),
    time: textStyle(medium, 13, colors.textSoft),
    texts: { flex: 1, gap: 6 },

    patch: {
      position: 'absolute',
      top: -4,
      left: -4,
      width: 260,
      height: 200,
      tintColor: pick('#2f6fb8', '#fff'),
      opacity: 0.5,
    },
    badge: { ...iconStyle(20, colors.textQuiet), position: 'absolute', top: CARD_PADDING, right: CARD_PADDING },
    panel: { flexDirection: 'row', gap: 14 },
    emblem: circle(ifSmall(48, 60)),
    disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.hairline },
    emoji: { fontSize: ifSmall(24, 30) },

    article: { flexDirection: 'row' },
    cover: { width: '32%', justifyContent: 'flex-end', padding: 12, backgroundColor: colors.card },
    topic: { ...circle(44), borderWidth: 2, borderColor: '#fff' },
    articleTexts: { justifyContent: 'center', gap: 4, padding: CARD_PADDING + 2 },
    teaser: { marginBottom: 8 },
  };
});
