/*
 * Renders the content of one opened section of the health score from its entry in `SECTIONS`. The
 * section key selects the grade, the charts and the optional shortcuts, and the entry's own
 * functions turn the grades and the score breakdown into the number in the circle and the sentence
 * beside it. Props meant for the charts are collected and handed on to each `TrendBox`, while
 * `viewer` and `navigate` also serve the sentence and the shortcuts. No state is kept here, so
 * what is shown follows from the props.
 */
import { ScrollView, Text, View } from 'react-native';
import type { HealthScoreGrades, HealthScoreRecord } from '@/core/insights/records';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, ifSmall, system, textStyle, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { Glow } from '../Glow';
import { GradeCircle } from '../GradeCircle';
import { type ScoreChanges, SECTIONS, type Section, type SectionKey, type Shortcut } from './sections';
import { openGuide, TrendBox, type TrendBoxProps } from './TrendBox';

/**
 * `trend` is left out because the body takes the trends from the section itself. The caller passes
 * the other chart props once, for all charts together.
 */
export interface SectionBodyProps extends ScoreChanges, Omit<TrendBoxProps, 'trend'> {
  section: SectionKey;
  score?: HealthScoreRecord;
  grades?: HealthScoreGrades;
  tl: boolean;
}

/** What an open section shows: its grade with a sentence, its charts, and ways to do something about it. */
export function SectionBody({ section, score, grades, tl, increasing, decreasing, ...charts }: SectionBodyProps) {
  const styles = useSheet(sheet);
  const { grade, trends, shortcuts } = SECTIONS[section];
  // These two are read from `charts` without being removed from it, because `TrendBox` needs them
  // too.
  const { viewer, navigate } = charts;
  // The score and the grades can both be missing. Empty objects let the section's functions
  // destructure them all the same; without any figures, the activity grade is then 0, the sleep
  // grade is undefined, and the activity sentence asks the user to track steps.
  const breakdown = score?.scoreBreakdown ?? {};
  // The digital section gets a weaker strip: its top gradient has an opacity of 0.25 instead of
  // 0.35, and its black background 0.25 instead of 0.3.
  const faint = section === 'digital';
  return (
    <View style={styles.body}>
      {grade && (
        <View style={styles.gradeBox}>
          <GradeCircle score={grade.score(grades ?? {}, breakdown)} tl={tl} />
          <Text style={styles.sentence}>
            {grade.sentence({ breakdown, increasing, decreasing, units: viewer.displayPreferences?.units })}
          </Text>
        </View>
      )}
      <View style={[styles.strip, faint && styles.stripFaint]}>
        <Picture name="gradients/gradient_top.png" tint="#000" style={[fill, { opacity: faint ? 0.25 : 0.35 }]} />
        <ScrollView horizontal tabIndex={0} indicatorStyle="white" contentContainerStyle={styles.trends}>
          {trends.map((trend) => (
            <TrendBox key={trend.graph} trend={trend} {...charts} />
          ))}
        </ScrollView>
        <Picture name="gradients/gradient_right.png" tint="#000" style={styles.fade} />
      </View>
      {shortcuts && <Shortcuts {...shortcuts} userId={viewer.id} navigate={navigate} />}
    </View>
  );
}

/**
 * A section may have no shortcuts, so `NonNullable` describes the case in which they exist. The
 * body renders this component only then.
 */
type ShortcutsProps = NonNullable<Section['shortcuts']> & Pick<TrendBoxProps, 'navigate'> & { userId: string };

function Shortcuts({ small, benefitId, subtitle, userId, navigate }: ShortcutsProps) {
  const styles = useSheet(sheet);
  // A shortcut has no field that names its kind, so the kind follows from which destination field
  // is present. The last branch reads `coachSection` without a check, so another kind of shortcut
  // needs its own check before it.
  const open = (shortcut: Shortcut) => {
    if ('guide' in shortcut) openGuide(navigate, shortcut.guide, 'bento');
    else if ('chapter' in shortcut) navigate('Chapter', { chapter: shortcut.chapter, userId });
    else navigate('Coach', { section: shortcut.coachSection, userId });
  };
  return (
    <View style={styles.shortcuts}>
      <View style={styles.column}>
        {small.map((shortcut) => (
          <Touchable key={shortcut.label} label={shortcut.label} onPress={() => open(shortcut)} style={styles.small}>
            <Glow tint="#fff" opacity={0.1} />
            <Text style={styles.emoji}>{shortcut.emoji}</Text>
            <FittedText style={styles.label}>{shortcut.label}</FittedText>
          </Touchable>
        ))}
      </View>
      <Touchable
        label={`Habits: ${subtitle}`}
        onPress={() => navigate('LabsBenefit', { benefitId })}
        style={styles.wide}
      >
        <Glow tint="#fff" opacity={0.1} />
        <Text style={styles.wideEmoji}>🧪</Text>
        <Text style={styles.wideTitle}>Habits</Text>
        <Text style={styles.wideSubtitle}>{subtitle}</Text>
      </Touchable>
    </View>
  );
}

/**
 * Spread first wherever it is used, so that later keys win: `gradeBox` replaces the dark
 * background with a nearly opaque white. The hidden overflow clips gradients and glows to the
 * rounded corners.
 */
const panel = { borderRadius: 16, overflow: 'hidden', backgroundColor: 'rgba(0,0,0,0.3)' } as const;
const button = { ...panel, alignItems: 'center', justifyContent: 'center', padding: 10 } as const;

/**
 * The two small shortcuts share a column with flex 1.5 beside the wide one with flex 2. The column
 * therefore gets 1.5 / 3.5, about 43%, of the width that remains after the gap of 12.
 */
const sheet = defineSheet(() => ({
  body: { gap: 12, margin: 16, marginTop: 0 },
  gradeBox: {
    ...panel,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: 'rgba(255,255,255,0.88)',
  },
  sentence: { ...textStyle(system, 12, '#111', 16), fontWeight: '500', flex: 1 },
  strip: panel,
  stripFaint: { backgroundColor: 'rgba(0,0,0,0.25)' },
  trends: { gap: ifSmall(16, 20), padding: 14 },
  fade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '10%', opacity: 0.35 },
  shortcuts: { flexDirection: 'row', gap: 12 },
  column: { flex: 1.5, gap: 12 },
  small: button,
  emoji: textStyle(system, 32),
  label: { ...textStyle(bold, 14), textAlign: 'center' },
  wide: { ...button, flex: 2 },
  wideEmoji: textStyle(system, 42),
  wideTitle: textStyle(bold, 24),
  wideSubtitle: { ...textStyle(system, 12, 'rgba(255,255,255,0.75)', 16), textAlign: 'center' },
}));
