/*
 * Turns the parts of a health score into a card with an overall letter and six tiles, two to a
 * row. Each tile is a Grade that wraps a gauge and adds end labels, a word and a sentence where
 * these are given. The figures come from scores, except that the energy tile is built from
 * weight_delta and the protein sentence also takes coach_protein, both from attributes. Scores may
 * be absent as a whole or one by one, and the tiles are still drawn.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { HealthScoreRecord } from '@/core/insights/records';
import type { PictureName } from '@/pictures';
import {
  EnergyScale,
  FoodProcessingScale,
  getLowEndLabelColor,
  LABEL_COLORS,
  type Label,
  LevelBar,
  ScaleEndLabels,
} from '@/shared/gauges';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import { StarRating } from '@/shared/rating';
import { circle, defineSheet, iconStyle, ifSmall, ThemeProvider } from '@/shared/styling';
import type { Attributes } from '../foodTabState';
import { FoodBox } from './FoodBox';
import {
  carbSentence,
  energyBalanceOf,
  GRADE_LABELS,
  GRADE_SENTENCES,
  proteinSentence,
  textOrColorForScore,
} from './grades';

interface Props {
  scores: HealthScoreRecord['scoreBreakdown'];
  attributes: Attributes;
  /** Uses stricter grades. */
  tl: boolean;
}

/**
 * A missing score becomes NaN for the low end and 0 for the high end, so the high label gets no
 * colour. The limit itself is not enough: with goodAbove at 70, a score of 70 is not green and 71
 * is.
 */
const endsOf = (score: number | undefined, low: string, high: string, goodAbove: number) => ({
  low: { text: low, color: getLowEndLabelColor(score ?? Number.NaN) },
  high: { text: high, color: (score ?? 0) > goodAbove ? LABEL_COLORS.green : undefined },
});

/** Six ratings of recent food, taken from the latest health score. It is dark in both color schemes. */
export const GradesBox = memo(function GradesBox({ scores, attributes, tl }: Props) {
  const styles = sheet();
  // The empty object stands in for missing scores, so that each part reads as undefined;
  // destructuring undefined would throw.
  const { food, processing, protein, proteinGrams, nutrients, satiety, glucose, carbGrams, sugarGrams } = scores ?? {};
  // May be undefined, and the tile then keeps its title and end labels but has no word or
  // sentence.
  const energy = energyBalanceOf(attributes.weight_delta);
  // Protein is stretched before it reaches its bar: a score of 60 fills 81 percent, or 72 with tl,
  // and the cap turns the 108 of a score of 80 into 100. Satiety has separate factors for percent
  // and score, so 80 gives 100 and 96. A processing score of 0 is passed to its scale as
  // undefined, the same as no score.
  return (
    <ThemeProvider light={false}>
      <FoodBox>
        <View style={styles.header}>
          <View style={[styles.grade, { borderColor: HealthScoreHelpers.getHealthBarColor(food) }]}>
            <Text style={styles.letter}>{HealthScoreHelpers.getScoreGrade(food, tl)}</Text>
          </View>
          <Text role="heading" style={styles.heading}>
            Meal Quality & Composition
          </Text>
        </View>
        <View style={styles.row}>
          <Grade
            title="Energy Balance"
            icon="icons/icon_fire.png"
            ends={{
              low: { text: 'Deficit', color: energy?.deficitColor },
              high: { text: 'Surplus', color: energy?.surplusColor },
            }}
            word={energy?.word}
            sentence={energy?.sentence}
          >
            <EnergyScale marker={energy?.marker} />
          </Grade>
          <Grade
            title="Processed Foods"
            icon="icons/icon_processing.png"
            ends={endsOf(processing, 'Processed', 'Whole', 70)}
            word={textOrColorForScore(GRADE_LABELS.processing, processing)}
            sentence={textOrColorForScore(GRADE_SENTENCES.processing, processing)}
          >
            <FoodProcessingScale arrow score={processing || undefined} />
          </Grade>
        </View>
        <View style={styles.row}>
          <Grade
            title="Muscle Synthesis"
            icon="icons/icon_protein.png"
            ends={endsOf(protein, 'Loss', 'Synthesis', 80)}
            sentence={proteinSentence(proteinGrams, attributes.coach_protein?.value)}
          >
            <LevelBar percent={Math.min(100, (protein ?? 0) * (tl ? 1.2 : 1.35))} />
          </Grade>
          <Grade
            title="Vitamins & Minerals"
            icon="icons/icon_nutrients.png"
            word={textOrColorForScore(GRADE_LABELS.nutrients, nutrients)}
            sentence={textOrColorForScore(GRADE_SENTENCES.nutrients, nutrients)}
          >
            <Stars score={nutrients} />
          </Grade>
        </View>
        <View style={styles.row}>
          <Grade
            title="Hunger Hormones"
            icon="icons/icon_battery.png"
            ends={endsOf(satiety, 'Hungry', 'Satisfied', 80)}
            word={textOrColorForScore(GRADE_LABELS.satiety, satiety)}
            sentence={textOrColorForScore(GRADE_SENTENCES.satiety, satiety)}
          >
            <LevelBar percent={1.25 * (satiety ?? 0)} score={1.2 * (satiety ?? 0)} />
          </Grade>
          <Grade
            title={'Blood\nGlucose'}
            icon="icons/icon_glucose.png"
            word={textOrColorForScore(GRADE_LABELS.glucose, glucose)}
            sentence={carbSentence(carbGrams, sugarGrams)}
          >
            <Stars score={glucose} />
          </Grade>
        </View>
      </FoodBox>
    </ThemeProvider>
  );
});

/**
 * Dividing by 20 maps a score onto stars, so 100 gives 5 and 70 gives 3.5; a missing score gives
 * 0.
 */
const Stars = ({ score }: { score?: number }) => (
  <View style={sheet().stars}>
    <StarRating rating={(score ?? 0) / 20} />
  </View>
);

interface GradeProps {
  title: string;
  icon: PictureName;
  /**
   * Left out for the tiles with stars, which have no two ends to name.
   */
  ends?: { low: Label; high: Label };
  word?: string;
  sentence?: string;
  children: ReactNode;
}

/**
 * The gauge comes in as children, so the tile's frame is the same for a scale, a bar or stars.
 */
function Grade({ title, icon, ends, word, sentence, children }: GradeProps) {
  const styles = sheet();
  return (
    <View style={styles.tile}>
      <View style={styles.titleRow}>
        <Picture name={icon} style={styles.icon} />
        <Text style={styles.title}>{title}</Text>
      </View>
      <View style={styles.gauge}>
        {children}
        {ends && <ScaleEndLabels {...ends} />}
      </View>
      {word && <Text style={styles.word}>{word}</Text>}
      {sentence && <Text style={styles.sentence}>{sentence}</Text>}
    </View>
  );
}

/**
 * Minimum heights keep neighbouring tiles level. The title row's 34 is two lines of 17, so a
 * one-line title takes as much room as a two-line one, and the gauges sit at the bottom of a space
 * of at least 56.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 14, marginBottom: 4 },
  grade: { ...circle(52), alignItems: 'center', justifyContent: 'center', borderWidth: 3 },
  letter: text.value,
  heading: { ...text.heading, flex: 1, fontSize: ifSmall(16, 19) },
  row: { flexDirection: 'row', gap: 10 },
  tile: { flex: 1, gap: 4, padding: 12, borderRadius: 12, backgroundColor: colors.card },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 34 },
  icon: iconStyle(22, colors.textSoft),
  title: { ...text.label, flex: 1, fontSize: ifSmall(13, 14), lineHeight: 17 },
  gauge: { minHeight: 56, justifyContent: 'flex-end', gap: 4, marginBottom: 6 },
  stars: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  word: { ...text.value, fontSize: ifSmall(15, 18), lineHeight: 22 },
  sentence: { ...text.caption, fontSize: 12, lineHeight: 16, color: colors.textMuted },
}));
