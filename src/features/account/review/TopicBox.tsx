/*
 * Draws one box of the review: a heading, a grade if the topic has a subscore, and the blocks that
 * the topic derives from the review. `BlockView` picks the view of a block by its `kind`, taking
 * scores and meals from the response, and the user and end date of a graph from `trends`. The
 * response may still be empty, so scores and meals can be missing here.
 */
import { Text, View } from 'react-native';
import { AnalyticsFoodRepeat } from '@/shared/food/AnalyticsFoodRepeat';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, iconStyle, ifSmall, textSize, useSheet } from '@/shared/styling';
import { Meals } from './Meals';
import type { DataReviewResponse } from './reviewResponse';
import type { Review, ReviewBlock, ReviewTopic } from './reviewText';
import { TrendBlock, type Trends } from './TrendBlock';

/**
 * Keys come from the content, not the position: when a note arrives and shifts the blocks after
 * it, their graphs aren't mounted again. The trend of the weight gives 'trend weight'. Two equal
 * blocks in one topic would clash.
 */
const keyOf = (block: ReviewBlock): string => (typeof block === 'string' ? block : Object.values(block).join(' '));

export function TopicBox({ box, review, trends }: { box: ReviewTopic; review: Review; trends: Trends }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.box}>
      <View style={styles.top}>
        <Picture name={box.icon} style={styles.icon} />
        <Text role="heading" style={styles.title}>
          {box.title}
        </Text>
      </View>
      {box.subscore && <Grade score={review.response.subscores?.[box.subscore]} />}
      {box.blocks(review).map((block) => (
        <BlockView key={keyOf(block)} block={block} response={review.response} trends={trends} />
      ))}
    </View>
  );
}

/**
 * `score` is undefined until the response arrives, or if it lacks this subscore. Font scaling is
 * off because the circle has a fixed size of 48.
 */
function Grade({ score }: { score: number | undefined }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.grade, { borderColor: HealthScoreHelpers.getGradeColor(score) }]}>
      <Text allowFontScaling={false} style={styles.letter}>
        {HealthScoreHelpers.getScoreGrade(score, true)}
      </Text>
    </View>
  );
}

function BlockView({ block, response, trends }: { block: ReviewBlock; response: DataReviewResponse; trends: Trends }) {
  const styles = useSheet(sheet);
  // Has to come before the switch, as a string has no `kind`.
  if (typeof block === 'string') return <Text style={styles.paragraph}>{block}</Text>;
  switch (block.kind) {
    case 'subtitle':
      return <Text style={styles.subtitle}>{block.text}</Text>;
    case 'note':
      return (
        <View style={styles.note}>
          <Text style={styles.noteText}>{block.text}</Text>
        </View>
      );
    case 'trend':
      return <TrendBlock type={block.key} {...trends} />;
    case 'tip':
      return (
        <View style={styles.tip}>
          <View style={styles.slot}>
            <Text style={styles.slotNumber}>{block.slot}</Text>
          </View>
          <Text style={styles.tipText}>{block.text}</Text>
        </View>
      );
    // Without a date, the space keeps the line at its height, so the box doesn't grow when the
    // response arrives.
    case 'score': {
      const { totalScore, createdTime } = response.healthscore ?? {};
      return (
        <View style={styles.score}>
          {HealthScoreHelpers.renderHealthScoreBubble({ totalScore })}
          <Text style={styles.scoreDate}>{createdTime ? `on ${createdTime.format('MMMM D')}` : ' '}</Text>
        </View>
      );
    }
    // Shows the first five repeated meals at most. Before the response arrives, the component gets
    // undefined.
    case 'repeatMeals':
      return (
        <View style={styles.repeated}>
          <AnalyticsFoodRepeat meals={response.repeatMeals?.slice(0, 5)} unwrapped />
        </View>
      );
    // Leaves 'bestMeals' and 'worstMeals', which are also names of fields of the response. A new
    // kind that isn't such a field fails the type check here until it gets its own case.
    default:
      return (
        <View style={styles.meals}>
          <Meals meals={response[block.kind] ?? []} />
        </View>
      );
  }
}

/**
 * The grade is positioned absolutely, so the title stays centred whether or not a topic has one.
 */
const sheet = defineSheet(({ colors, text }) => ({
  box: {
    gap: 14,
    marginHorizontal: 12,
    marginBottom: 14,
    padding: 20,
    borderRadius: 22,
    backgroundColor: colors.background,
  },
  top: { alignItems: 'center', gap: 10, marginBottom: 2 },
  icon: iconStyle(36, colors.selected),
  title: { ...text.value, fontSize: ifSmall(17, 20), letterSpacing: 1.2 },
  grade: { ...centred, ...circle(48), position: 'absolute', top: 14, right: 14, borderWidth: 3 },
  letter: { ...text.value, ...textSize(20, 24) },
  paragraph: { ...text.body, color: colors.textMuted },
  subtitle: { ...text.heading, marginTop: 10 },
  note: { paddingLeft: 12, borderLeftWidth: 3, borderColor: colors.selected },
  noteText: { ...text.label, ...textSize(16, 23) },
  score: { alignItems: 'center', gap: 4 },
  scoreDate: text.caption,
  meals: { gap: 8, paddingTop: 18, paddingBottom: 8, borderRadius: 14, backgroundColor: colors.card },
  repeated: { gap: 2, borderRadius: 14, overflow: 'hidden' },
  tip: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  slot: { ...centred, ...circle(36), backgroundColor: colors.text },
  slotNumber: { ...text.value, ...textSize(18, 22), color: colors.background },
  tipText: { ...text.label, flex: 1 },
}));
