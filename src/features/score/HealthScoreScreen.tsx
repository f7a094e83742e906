/*
 * Shows the user's score with a verdict and the details behind it, or an empty state when there is
 * none. The figures come from the stores, or in demo mode from the demo data, and one builder puts
 * both into the same shape. While a score is expected but not in the store, the screen asks for
 * it, and the arrival of the data in the store redraws the screen. Outside demo mode, a section of
 * questions below can be unfolded.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { TextUtils } from '@/core/text/TextUtils';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { DemoFlag } from '@/settings';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { type DemoDataModule, useDemoData } from '@/shared/hooks/useDemoData';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import type { ScreenProps } from '@/shared/navigation';
import { bold, defineSheet, ifSmall, medium, regular, system, textStyle } from '@/shared/styling';
import { Button, EmptyState, Page, Screen, ScreenHeader } from '@/shared/ui';
import { describeScore, SCORE_FAQ } from './explanations';

const STORES = [InsightStore, UserStore];

/**
 * Gathers all that the screen draws from. In demo mode the stores are not read at all, and strict
 * grades and the age are fixed, so that verdicts stay in general words.
 */
function buildHealthScoreScreenState(demo: boolean, sets: DemoDataModule | undefined) {
  // The demo data may still be undefined. Spreading undefined adds nothing, so the score is then
  // missing and the state counts as waiting.
  if (demo) return { ...sets?.DemoHealthScoreData, strict: false, ageYear: undefined, waiting: !sets };
  const viewer = UserStore.getViewer();
  const { id = '', ageYear } = viewer ?? {};
  // The wait ends as soon as the store has marked the score as fetched, even if no score came with
  // it. A user who is not expected to have a score never waits, and sees the plain empty state at
  // once.
  return {
    score: InsightStore.getHealthScore(id),
    scoreAnalysis: InsightStore.getHealthScoreAnalysis(id),
    strict: UserHelpers.hasStrictGrades(UserStore.getAttributesForUser(id)),
    ageYear,
    waiting: UserHelpers.hasHealthscore(viewer) && !InsightStore.getScoreFetched(id),
  };
}

/** Explains the score, and what raises and lowers it. The health tab has usually fetched it already. */
export default function HealthScoreScreen({ demo = DemoFlag, navigation }: ScreenProps<'HealthScore'>) {
  const styles = sheet(true);
  const sets = useDemoData(demo);
  const build = () => buildHealthScoreScreenState(demo, sets);
  // The builder closes over the demo flag and the demo data, which are no stores. Both are listed
  // as dependencies so that the state is built anew when the demo data arrives.
  const { score, scoreAnalysis, strict, ageYear, waiting } = useStableStores(STORES, build, [demo, sets]);
  // Reads the viewer when the request runs, not when the screen is drawn. Without a viewer it
  // gives false and sends nothing.
  const request = useRequest(async () => {
    const viewer = UserStore.getViewer();
    return viewer !== null && InsightActionCreators.getLatestHealthScore(viewer.id, viewer.username ?? '');
  });
  // Covers users who get here before the score was fetched. Demo mode also waits at first, but for
  // its own data, so it must not trigger a request.
  useDelayedFetches([[0, request.refetch]], { when: waiting && !demo });
  const total = score?.totalScore;
  // A total of 0 counts as no score, just like a missing one: there is no verdict, and the empty
  // state takes the place of the bubble and the details.
  const verdict = total ? describeScore({ total, accuracy: scoreAnalysis?.accuracy, strict, ageYear }) : undefined;
  const totalScore = TextUtils.getRoundedHealthScoreNumber(score, scoreAnalysis, strict);
  return (
    <Screen light background="#fff">
      <Page>
        <ScreenHeader />
        {verdict && (
          <>
            <View style={styles.header}>
              {HealthScoreHelpers.renderHealthScoreBubble({ totalScore }, true)}
              <Text role="heading" style={[styles.verdict, { color: verdict.color }]}>
                {verdict.text}
              </Text>
            </View>
            {HealthScoreHelpers.renderHealthScoreDetails(scoreAnalysis)}
          </>
        )}
        {!verdict && (
          <EmptyState
            request={waiting ? request : undefined}
            icon="icons/icon_hex.png"
            title="No Health Score yet"
            message="Track your steps, sleep, mood and exercise for a week to unlock your Health Score!"
          />
        )}
        {!demo && <Questions onBack={() => navigation.goBack()} />}
      </Page>
    </Screen>
  );
}

/**
 * Starts folded, as a single button. Once unfolded it stays so until the screen is left: the
 * button at its end goes back to the previous screen and does not fold the answers.
 */
function Questions({ onBack }: { onBack: () => void }) {
  const styles = sheet(true);
  const [showHealthScoreFooter, setShowHealthScoreFooter] = useState(false);
  if (!showHealthScoreFooter) {
    const unfold = () => setShowHealthScoreFooter(true);
    return <Button kind="plain" label="Learn More about Health Score" onPress={unfold} style={styles.unfold} />;
  }
  // The first string of each entry is the question and the rest are its paragraphs. The texts
  // serve as React keys, so questions must differ from each other, as must the paragraphs within
  // one answer.
  return (
    <View style={styles.questions}>
      <Text role="heading" style={styles.questionsTitle}>
        Frequently asked questions
      </Text>
      {SCORE_FAQ.map(([question, ...paragraphs]) => (
        <View key={question} style={styles.entry}>
          <Text style={styles.question}>{question}</Text>
          {paragraphs.map((paragraph) => (
            <Text key={paragraph} style={styles.answer}>
              {paragraph}
            </Text>
          ))}
        </View>
      ))}
      <Button kind="plain" label="Back" onPress={onBack} style={styles.leave} textStyle={styles.leaveText} />
    </View>
  );
}

const sheet = defineSheet(({ colors }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: ifSmall(16, 24), marginBottom: 8 },
  verdict: { ...textStyle(medium, ifSmall(15, 18), '#333', ifSmall(18, 22)), flex: 1 },
  unfold: { marginVertical: 24 },
  questions: { gap: 28, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 48 },
  questionsTitle: textStyle(regular, 24, colors.textQuiet),
  entry: { gap: 8 },
  question: textStyle(bold, 18, '#1b50d6'),
  answer: textStyle(system, 13, 'rgba(0,0,0,0.6)', 19),
  leave: { borderWidth: 2, borderColor: '#cbe1f1' },
  leaveText: { color: '#088af9' },
}));
