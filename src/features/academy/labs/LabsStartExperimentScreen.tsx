/*
 * Offers a single habit as a two-week experiment, with its facts at the top, its instructions
 * below and a button to start. The habit and its benefit are looked up in `UserStore` by the ids
 * from navigation, and the facts appear once the habit is found. Starting sends one write; when it
 * has been stored, the user gets a confirmation and is taken back.
 */
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { Benefit, Habit } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Button, Page, Screen } from '@/shared/ui';
import { Hero } from '../parts';

const STORES = [UserStore];
/**
 * Used for the screen and for the edge of the hero, which have to match for the hero to run into
 * the page.
 */
const GROUND = '#141e2e';

/**
 * Gathers the store's data for both ids. The ids are also passed as the hook's dependencies,
 * because a change of either one changes the result without any change in the store.
 */
const buildStartExperimentState = (habitId: string, benefitId: string) => ({
  userId: UserStore.getViewer()?.id ?? '',
  benefit: UserStore.getBenefitById(benefitId),
  habit: UserStore.getHabitById(habitId),
});

/**
 * Starts an experiment of two weeks, without reminders. Fetches nothing, because the screens before it have fetched its
 * data.
 */
export default function LabsStartExperimentScreen({ habitId, benefitId }: ScreenProps<'LabsStartExperiment'>) {
  const styles = sheet();
  const { userId, benefit, habit } = useStableStores(STORES, () => buildStartExperimentState(habitId, benefitId), [
    habitId,
    benefitId,
  ]);
  useOnOpened(() => analytics.logEvent('Habit_Screen'));

  const write = useWriteRequest();
  const start = () => {
    // The range covers whole days. A press on 1 March at 09:30 gives 1 March 00:00 to the last
    // moment of 15 March. The facts state the length as a fixed text, so a change here needs a
    // change there.
    const [first, last] = [now().startOf('day'), now().add(14, 'days').endOf('day')];
    write.run(
      () =>
        UserActionCreators.startExperiment(
          userId,
          habitId,
          first.toUtcText(),
          last.toUtcText(),
          'To be more healthy',
          1,
        ),
      {
        alert: 'Your experiment was not saved',
        // The confirmation and the way back concern only this screen, so they can sit in
        // `onStored`, which does not run once the screen has closed. The one-week screen passes a
        // callback to `startExperiment` instead, because its reminders must be scheduled
        // regardless.
        onStored() {
          alert('Experiment started!');
          write.goBack();
        },
      },
    );
  };

  return (
    <Screen background={GROUND} edges="none">
      <Page>
        <Hero ground="#000" glow="#1d3f60" edge={GROUND} style={styles.header}>
          {habit && <Facts habit={habit} benefit={benefit} />}
        </Hero>
        <View style={styles.body}>
          <Text style={styles.heading}>Instructions</Text>
          <Text style={styles.text}>{habit?.instructions}</Text>
          <Text style={styles.heading}>Research Protocol</Text>
          <Text style={styles.others}>2 other people are testing this</Text>
          <Button
            label={write.busy ? 'Starting...' : 'Start this experiment'}
            disabled={!habit}
            busy={write.busy}
            onPress={start}
            style={styles.start}
            textStyle={styles.startText}
          />
        </View>
      </Page>
    </Screen>
  );
}

/**
 * Lays out the habit and its benefit as pairs of label and value, in the order of the array.
 */
function Facts({ habit, benefit }: { habit: Habit; benefit: Benefit }) {
  const styles = useSheet(sheet);
  // Each label also serves as the React key, so no two may be equal. "Duration" is the habit's own
  // time in seconds, made readable by `durationFormat`, while "Length" is that of the whole
  // experiment. `String` lets `parseInt` accept a number as well as a text.
  const facts = [
    ['Variable', habit.title],
    ['Science', habit.description],
    ['Goal', TextUtils.getBenefitInfo(benefit.slug)],
    ['Metrics', benefit.metrics],
    ['Duration', TextUtils.durationFormat(Number.parseInt(String(habit.duration), 10))],
    ['Frequency', TextUtils.titleCase(habit.frequency)],
    ['Length', '2 weeks'],
  ];
  return (
    <>
      <Text role="heading" style={styles.title}>
        Join the experiment
      </Text>
      {facts.map(([label, value]) => (
        <View key={label} style={styles.fact}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </>
  );
}

/**
 * The fixed label width lines up the values: each starts 90 from the left of its row, after 76 of
 * label and 14 of gap, and wraps within its own column.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { minHeight: 64, paddingTop: 18, paddingHorizontal: GUTTER },
  title: { ...text.value, fontSize: 21, marginBottom: 16 },
  fact: { flexDirection: 'row', alignSelf: 'stretch', gap: 14 },
  label: { ...text.detail, width: 76, textAlign: 'right' },
  value: { ...text.detail, flex: 1, color: colors.text },
  body: { gap: 12, padding: GUTTER, paddingBottom: 64 },
  heading: text.heading,
  text: { ...text.body, marginBottom: 12 },
  others: { ...text.detail, marginTop: 16, textAlign: 'center', color: '#14a5a0' },
  start: { backgroundColor: '#0c7d79' },
  startText: { color: colors.text },
}));
