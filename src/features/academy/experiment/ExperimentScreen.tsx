/*
 * Shows one experiment, of the viewer or of another user, from its running days to its review.
 * What is drawn comes from `buildExperimentState`, which is worked out again when the user store
 * changes or a minute has passed. Writes go to the server through the panels, the review form and
 * the cancel button. After a saved entry, note or review the experiments are fetched again, and
 * the new data reaches the page through the store.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useRequest } from '@/shared/hooks/useRequest';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { FallbackImage } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { circle, defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { useClock } from '@/shared/ticking';
import { Button, EmptyState, Page, Screen, ScreenHeader } from '@/shared/ui';
import { cancelReminders, fetchExperiments } from '../labs/experiments';
import { HabitHeader, HabitInstructions } from '../labs/habit';
import { MetricsBox } from '../labs/MetricsBox';
import { changedMetrics } from '../labs/metrics';
import { rowStyle } from '../parts';
import { ExperimentDayStrip } from './ExperimentDayStrip';
import { ExperimentJournal } from './ExperimentJournal';
import { buildExperimentState, type ExperimentState } from './experimentState';
import { LogPanel, NotePanel } from './panels';
import { ExperimentReviewCard, ExperimentReviewForm } from './review';

/**
 * Kept outside the component so that the hook gets the same array in each render.
 */
const STORES = [UserStore];

export default function ExperimentScreen({ id, userId }: ScreenProps<'LabsExperiment'>) {
  const styles = sheet();
  // Re-renders every minute, because the experiment may end while the screen is open, and can then be reviewed.
  const present = useClock(true, 60_000);
  // `present` is a dependency because the state compares times with the current one, and no store
  // reports that time has passed. Without it, `ended` could stay false until some other change.
  const state = useStableStores(STORES, () => buildExperimentState(id), [id, present]);
  const { viewer, experiment, isSelf, isCurrent, ended, review } = state;
  const { habit } = experiment;
  // One value for both panels, so they can't be open together.
  const [panel, setPanel] = useState<'log' | 'note'>();
  // Bridges the time between saving a review and its arrival in the store. Meanwhile the form is
  // hidden, so the review can't be sent twice, and so are the changes. Both the review card and
  // the changes appear once the review is there.
  const [savedReview, setSavedReview] = useState(false);

  // Loads the experiments of the given user or, without one, of the viewer.
  const request = useRequest(() => fetchExperiments(userId || viewer?.id || '', 100, true));
  const refetch = request.refetch;
  // The owner is fetched only for a screen opened with a `userId`, and only if the store doesn't
  // have that user yet.
  useDelayedFetches([
    [0, () => UserActionCreators.fetchBenefits()],
    [0, refetch],
    [0, () => userId && !UserStore.getUserById(userId).id && UserActionCreators.getUserById(userId)],
  ]);
  useOnOpened(() => analytics.logEvent('LabsExperiment', { habit: habit?.title ?? '' }));

  const write = useWriteRequest();
  const cancel = () => {
    const viewerId = viewer?.id ?? '';
    // This device has reminders only for the viewer's latest experiment, so they are cancelled only with that one.
    const reminded = UserStore.getExperiments(viewerId).at(-1)?.id === id;
    write.run(() => UserActionCreators.cancelExperiment(viewerId, id, reminded ? cancelReminders : undefined), {
      alert: 'Your experiment was not cancelled',
      // The screen is left only after the cancellation is stored. The write belongs to this
      // screen, so the way back goes through it as well.
      onStored() {
        alert('Experiment cancelled!');
        write.goBack();
      },
    });
  };

  // The store gives an experiment without an id while it is unknown, which is the case before the
  // fetch has brought it as well as when it doesn't exist. `EmptyState` gets the request for that
  // reason. This return has to stay below the hooks, since React needs the same hooks in each
  // render.
  if (!experiment.id)
    return (
      <Screen>
        <ScreenHeader />
        <EmptyState request={request} icon="icons/icon_labs.png" title="This experiment no longer exists" />
      </Screen>
    );

  const closePanel = () => setPanel(undefined);
  // Shared by both panels. They call it after the write was stored, so the refetch can already
  // bring the new entry.
  const handleJournalSaved = () => {
    refetch();
    closePanel();
  };
  const handleReviewSaved = () => {
    refetch();
    setSavedReview(true);
  };
  // Drawn below the warning of a neglected experiment and at the foot of a current one. Where both
  // are shown, they share one write and are busy together.
  const cancelButton = <Button kind="danger" label="Cancel Experiment" busy={write.busy} onPress={cancel} />;
  // Placed below the review card or, before there is a review, above the form, so the user sees
  // the changes while judging the experiment.
  const changes = (
    <MetricsBox photo={state.user.photoUrl} title="Changes since you started" metrics={changedMetrics(experiment)} />
  );

  // The journal and instructions disappear when the experiment has ended, and the form takes their
  // place, but only for the owner. The panels are left out until the habit has a title, which a
  // log entry stores. After that they stay mounted while closed.
  return (
    <Screen background={colors.background} edges="none">
      <Page>
        <HabitHeader habit={habit} isCreated isCurrent={isCurrent} needsRating={ended && !review} />
        <View style={styles.body}>
          {!isSelf && state.user.id ? <GuestLine owner={state.user} days={state.days} /> : null}
          <ExperimentDayStrip days={state.days} endTime={experiment.endTime} ended={ended} guest={state.guest} />
          {state.neglected && (
            <View style={styles.neglected}>
              <Text style={styles.warning}>
                If you haven’t been able to do the habit consistently, you should cancel the experiment now and try
                again later to make sure you get accurate data.
              </Text>
              {cancelButton}
            </View>
          )}
          {!ended && (
            <>
              <HabitInstructions habit={habit} />
              <ExperimentJournal items={state.items} onLog={() => setPanel('log')} onNote={() => setPanel('note')} />
            </>
          )}
          {ended && review?.id ? <ExperimentReviewCard review={review} success={Boolean(experiment.success)} /> : null}
          {(review || !savedReview) && changes}
          {ended && isSelf && !review && !savedReview && (
            <ExperimentReviewForm experiment={experiment} benefit={state.benefit} onSaved={handleReviewSaved} />
          )}
          {isCurrent && cancelButton}
        </View>
      </Page>
      {habit?.title ? (
        <>
          <LogPanel
            experimentId={id}
            habit={habit}
            open={panel === 'log'}
            offerYesterday={state.missedYesterday}
            onClose={closePanel}
            onSaved={handleJournalSaved}
          />
          <NotePanel
            experimentId={id}
            habit={habit}
            open={panel === 'note'}
            onClose={closePanel}
            onSaved={handleJournalSaved}
          />
        </>
      ) : null}
    </Screen>
  );
}

/**
 * Shown only if the owner is another user whom the store knows. With no days, the dates stay
 * blank.
 */
function GuestLine({ owner, days }: { owner: User; days: ExperimentState['days'] }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.guest}>
      <FallbackImage source={{ uri: owner.photoUrl }} style={styles.photo} />
      <View style={styles.texts}>
        <Text style={styles.label}>Viewing experiment for {owner.firstName}</Text>
        <Text style={styles.detail}>
          {days[0]?.moment.format('MMMM D')} to {days.at(-1)?.moment.format('MMMM D')}
        </Text>
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  body: { gap: 32, paddingHorizontal: GUTTER, paddingTop: 20, paddingBottom: 120 },
  guest: rowStyle(12),
  photo: circle(40),
  texts: { flex: 1 },
  label: text.label,
  detail: text.detail,
  neglected: { gap: 14 },
  warning: { ...text.detail, textAlign: 'center', color: colors.fair },
}));
