/*
 * Draws sample insights of several types and severities with InsightRenderHelpers. The list of
 * named cards is built once from a shared base, and the main loop lays each background under its
 * text. Two further specimens reuse entries of that list for the compact and the full-screen form.
 * They pick them by position, so the order of the list matters beyond its looks.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Insight } from '@/core/insights/records';
import { InsightRenderHelpers } from '@/shared/insights';
import { fonts } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

/**
 * The samples spread this first and then override fields. The notes, for example, keep its title
 * and sleep category and have no insightType.
 */
const base: Insight = { id: '1', opened: true, category: 'sleep', title: 'Your nights are getting longer' };
/**
 * The positions are 0 for not opened, 1 for congrats, 2 to 5 for the warnings, 6 and 7 for
 * missing, and 8 and 9 for the notes. Inserting a card or a score shifts the ones after it, and
 * with them the picks made by index in Insights.
 */
const cards: [string, Insight][] = [
  ['not opened', { ...base, opened: false }],
  [
    'congrats',
    {
      ...base,
      insightType: 'congrats',
      category: 'steps',
      title: '10,000 steps on six days in a row',
      description: 'That is your longest run since spring.',
      recommendation: 'Keep going!',
    },
  ],
  ...[90, 75, 68, 50].map((severityScore): [string, Insight] => [
    `warning of ${severityScore}`,
    {
      ...base,
      insightType: 'warning',
      severityScore,
      category: 'heart',
      title: 'Your resting heart rate is up',
      description: 'It has been 6 bpm higher than usual since Monday.',
      recommendation: 'Take it easy for two days and sleep early',
    },
  ]),
  ...[40, 25].map((severityScore): [string, Insight] => [
    `missing of ${severityScore}`,
    {
      ...base,
      insightType: 'missing',
      severityScore,
      category: 'weight',
      title: 'Your weight is missing',
      recommendation: 'Step on the scale',
    },
  ]),
  ...[16, 10].map((severityScore): [string, Insight] => [
    `note of ${severityScore}`,
    {
      ...base,
      severityScore,
      description: 'On work nights you get 7 hours, at weekends 8.5. Your body catches up on what the week owes it.',
      recommendation: 'Be in bed half an hour earlier from Sunday to Thursday, with the phone outside the bedroom.',
    },
  ]),
];

/**
 * Called without their object from here on, so neither may depend on "this".
 */
const { renderInsight, renderInsightBackground } = InsightRenderHelpers;

export default function Insights({ light }: SectionProps) {
  // Index 4 is the warning of 68. The fallback to an empty array lets the destructuring work even
  // if the list were shorter, and first would then be undefined.
  const [, first] = cards[4] ?? [];
  // The background comes before the text because later siblings are drawn on top. An unopened
  // insight gets an invitation instead of its content. The compact row takes positions 7 and 8,
  // which are the missing card of 25 and the note of 16.
  return (
    <>
      {cards.map(([name, insight]) => (
        <Specimen key={name} name={`InsightRenderHelpers: ${name}`}>
          <View style={styles.card}>
            {renderInsightBackground(insight, false, light, light ? '#fff' : '#000')}
            {insight.opened ? (
              renderInsight(insight, false, 'INSIGHT')
            ) : (
              <Text style={styles.invitation}>Open your new insight</Text>
            )}
          </View>
        </Specimen>
      ))}
      <Specimen name="compact">
        <View style={styles.across}>
          {cards.slice(7, 9).map(([name, insight]) => (
            <View key={name} style={styles.small}>
              {renderInsightBackground(insight, false, light)}
              {renderInsight(insight, false, '', true)}
            </View>
          ))}
        </View>
      </Specimen>
      <Specimen name="embedded, full screen">
        <View>
          {renderInsightBackground(first, true)}
          {renderInsight(first, true)}
        </View>
      </Specimen>
    </>
  );
}

/**
 * In the compact row, flex gives both cards an equal share of the width that the gap leaves.
 */
const styles = StyleSheet.create({
  card: { minHeight: 120, justifyContent: 'center' },
  invitation: { fontFamily: fonts.bold, fontSize: 20, color: '#fff', textAlign: 'center' },
  across: { flexDirection: 'row', gap: 10 },
  small: { flex: 1 },
});
