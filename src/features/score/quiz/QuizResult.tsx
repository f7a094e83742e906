/*
 * Lays out the report from a finished result and the answers that led to it. A summary with the
 * overall outlook comes first, then one box for each part of the report, and last the button that
 * leaves the quiz. Each box has its factors sorted into good and bad ones, and shows a list only
 * for a side that has any. Nothing here is computed into state, so the same result and answers
 * give the same report.
 */
import { Text, View } from 'react-native';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, ifSmall, medium, paleBlue, system, textStyle, useSheet } from '@/shared/styling';
import { Page } from '@/shared/ui';
import { GradeCircle } from '../GradeCircle';
import { QuizButton } from './QuizButton';
import { describeLongevity, FACTOR_TEXTS, type ReportBox, reportBoxesOf } from './report';
import { type Answers, type LongevityQuizResult, sortFactors } from './scoring';

interface Props {
  result: LongevityQuizResult;
  answers: Answers;
}

/**
 * The report at the end of the quiz. It always uses strict grades, even if the user has not chosen them in the settings.
 */
export function QuizResult({ result, answers, onLeave }: Props & { onLeave: () => void }) {
  const styles = useSheet(sheet);
  const { totalScore } = result;
  // The outlook's text and its colour both follow from the total alone, so they cannot disagree
  // with the grade in the heading or with the bubble below.
  const { text, color } = describeLongevity(totalScore);
  return (
    <Page indicatorStyle="white" contentContainerStyle={styles.page}>
      <View style={styles.summary}>
        <Text style={styles.lead}>Great, you’ve completed all the questions! Based on your answers...</Text>
        <Text role="heading" style={styles.headline}>
          Your estimated longevity is{'\u00a0'}
          {HealthScoreHelpers.getOwlGrade(totalScore, true).toLowerCase()}
        </Text>
        <Text style={[styles.paragraph, styles.outlook, { color }]}>{text}</Text>
        {HealthScoreHelpers.renderHealthScoreBubble({ totalScore, lite: true })}
      </View>
      {reportBoxesOf(result).map((box) => (
        <Box key={box.title} box={box} result={result} answers={answers} />
      ))}
      <View style={[styles.box, styles.closing]}>
        <Text style={styles.headline}>What’s next?</Text>
        <QuizButton label="Back to the app" color="grey" onPress={onLeave} />
      </View>
    </Page>
  );
}

/**
 * One part of the report: its grade, its paragraphs, the factors and an optional closing line. The
 * box only names the slugs that belong to it; which of them count as good or bad is worked out
 * here from the user's answers and scores.
 */
function Box({ box: { title, icon, score, paragraphs, slugs, closing }, result, answers }: Props & { box: ReportBox }) {
  const styles = useSheet(sheet);
  // A slug can end up in neither list, for example when its question was skipped, and then the box
  // does not mention it. That is why the two lists together may be shorter than the slugs.
  const { positive, needsAttention } = sortFactors(slugs, answers, result);
  return (
    <View style={styles.box}>
      <View style={styles.boxHeader}>
        <Picture name={icon} style={styles.icon} />
        <Text role="heading" style={styles.boxTitle}>
          {title}
        </Text>
        <GradeCircle score={score} tl size={70} letterSize={35} />
      </View>
      {paragraphs.map((paragraph) => (
        <Text key={paragraph} style={styles.paragraph}>
          {paragraph}
        </Text>
      ))}
      <Factors kind="high" slugs={positive} />
      <Factors kind="low" slugs={needsAttention} />
      {closing ? <Text style={styles.paragraph}>{closing}</Text> : null}
    </View>
  );
}

/**
 * The keys are used twice: they pick the heading and colours here, and the matching text of each
 * factor in FACTOR_TEXTS. Renaming one means renaming it there too.
 */
const LISTS = {
  high: { heading: 'Positive Factors', strong: '#58ce55', pale: '#baebb8' },
  low: { heading: 'Needs Attention', strong: '#dc5559', pale: '#f0afbd' },
};

/**
 * Draws one coloured list of factors, with the strong colour for the edge and heading and the pale
 * one for the lines of text.
 */
function Factors({ kind, slugs }: { kind: keyof typeof LISTS; slugs: string[] }) {
  const styles = useSheet(sheet);
  const { heading, strong, pale } = LISTS[kind];
  // This return has to stay below the useSheet hook, since React needs the same hooks to run on
  // every render of a component.
  if (slugs.length === 0) return null;
  // A factor without a text for this kind turns into an empty array, which flatMap drops, so it
  // leaves no blank line. The texts are the keys of their lines and must differ within a list.
  return (
    <View style={[styles.factors, { borderColor: strong }]}>
      <Text style={[styles.factorsHeading, { color: strong }]}>{heading}</Text>
      {slugs
        .flatMap((slug) => FACTOR_TEXTS[slug]?.[kind] ?? [])
        .map((text) => (
          <Text key={text} style={[styles.factor, { color: pale }]}>
            {text}
          </Text>
        ))}
    </View>
  );
}

/**
 * The styles shared by the report, its boxes and the lists of factors. Colours that depend on the
 * result, such as the edge of a list or the outlook, are left out here and added where they are
 * drawn.
 */
const sheet = defineSheet(() => ({
  page: { gap: 14, paddingHorizontal: 12, paddingBottom: 32 },
  summary: { alignItems: 'center', gap: 14, padding: 16 },
  lead: { ...textStyle(system, 13, paleBlue(0.6), 19), textAlign: 'center' },
  headline: { ...textStyle(bold, ifSmall(22, 28)), textAlign: 'center' },
  outlook: { marginBottom: 8, textAlign: 'center' },
  paragraph: { ...textStyle(system, 14, '#fff', 21), fontWeight: '500' },
  box: { gap: 14, padding: ifSmall(18, 24), borderRadius: 32, backgroundColor: '#123' },
  closing: { gap: 20, backgroundColor: '#051320' },
  boxHeader: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: iconStyle(32, paleBlue(0.33)),
  boxTitle: { ...textStyle(medium, 14, paleBlue(0.8), 19), flex: 1, letterSpacing: 2.5 },
  factors: { gap: 6, paddingLeft: 12, borderLeftWidth: 2 },
  factorsHeading: textStyle(bold, 15),
  factor: textStyle(system, ifSmall(11, 12), undefined, ifSmall(14, 16)),
}));
