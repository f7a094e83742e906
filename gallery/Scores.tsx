/*
 * Shows the health score helpers with both live and fixed values. The viewer's latest score is
 * requested once mounted, and the score and its analysis are then read from InsightStore through
 * two subscriptions. The live values feed the first bubble, the bars and the details panel, while
 * a fixed list of scores runs through the grade and colour helpers.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { UserStore } from '@/core/user/UserStore';
import { HealthScoreHelpers as Helpers } from '@/shared/healthscore';
import { colors, fonts, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const stores = [InsightStore];
/**
 * Runs from high to low so that neighbouring rows show where a grade or colour changes. The
 * numbers also serve as React keys, so each may appear only once.
 */
const scores = [99, 92, 86, 82, 77, 72, 67, 62, 55, 40, 12, 0];

export default function Scores({ light }: SectionProps) {
  // The defaults keep both values strings when there is no viewer, as the calls below use them
  // without a check.
  const { id = '', username = '' } = UserStore.getViewer() ?? {};
  useEffect(() => {
    InsightActionCreators.getLatestHealthScore(id, username);
  }, [id, username]);
  const score = useStores(stores, () => InsightStore.getHealthScore(id), [id]);
  const analysis = useStores(stores, () => InsightStore.getHealthScoreAnalysis(id), [id]);
  // Until a score has arrived this is an empty object, so the bars can spread it and read
  // placesCircadian without failing.
  const parts = score?.scoreBreakdown ?? {};
  // A fixed entry that replaces the missing list of the analysis, so the panel has one to show
  // whatever the account holds.
  const few = [{ type: 'Blood', message: 'Your last blood test is two years old', icon: 'glucose' }];

  // The bars helper is given the circadian part under a second, underscored key besides its own.
  // In the details panel an absent analysis is passed on as it is; only a present one is copied
  // and given the fixed missing list, which leaves the store's object unchanged.
  return (
    <>
      <Specimen name="renderHealthScoreBubble">
        <View style={[styles.row, styles.dark]}>
          {Helpers.renderHealthScoreBubble({ totalScore: score?.totalScore })}
          {Helpers.renderHealthScoreBubble({ totalScore: 71.4, lite: true })}
        </View>
        <View style={[styles.row, styles.dark]}>
          {Helpers.renderHealthScoreBubble({ totalScore: 52 }, true)}
          {Helpers.renderHealthScoreBubble({}, true)}
        </View>
      </Specimen>
      <Specimen name="renderHealthScoreBars">
        <View style={!light && styles.bars}>
          {Helpers.renderHealthScoreBars({ ...parts, places_circadian: parts.placesCircadian }, light)}
        </View>
      </Specimen>
      <Specimen name="Letters, words and colours">
        {scores.map((value) => (
          <View key={value} style={styles.row}>
            <Text style={[styles.word, { color: (light ? lightColors : colors).text }]}>{value}</Text>
            <Text style={[styles.word, { color: Helpers.getGradeColor(value) }]}>
              {Helpers.getScoreGrade(value, false)} / {Helpers.getScoreGrade(value, true)}
            </Text>
            <Text style={[styles.word, { color: Helpers.getHealthScoreColor(value) }]}>
              {Helpers.getOwlGrade(value, false)}
            </Text>
            <Text style={[styles.word, { color: Helpers.getTextScoreColor(value) }]}>
              {Helpers.getOwlGrade(value, true)}
            </Text>
          </View>
        ))}
      </Specimen>
      <Specimen name="renderHealthScoreDetails">
        <View style={styles.panel}>{Helpers.renderHealthScoreDetails(analysis && { ...analysis, missing: few })}</View>
      </Specimen>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  dark: { backgroundColor: colors.backgroundRaised, borderRadius: 12, paddingVertical: 8 },
  bars: { backgroundColor: colors.panel, borderRadius: 12, padding: 12 },
  word: { fontFamily: fonts.medium, fontSize: 14, width: 84 },
  panel: { backgroundColor: '#f4f6f8', borderRadius: 12 },
});
