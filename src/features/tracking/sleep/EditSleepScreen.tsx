/*
 * Lets the user shift the start and end of a recorded night in small steps, then save or delete
 * it. The outer component checks that there is a viewer and a complete sleep, and `Editor` does
 * the rest. The times being edited live in one state object, while the `sleep` that was passed in
 * stays as it was, to tell what has changed. Saving takes one of two ways: a night with an
 * editable item is merged with its stored times and updated, any other is created as a new item.
 * `leaving` locks the screen from a successful or undecided write until it closes.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { type Outcome, unsentFailure } from '@/core/api';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { useAskBeforeLeaving } from '@/shared/hooks/useAskBeforeLeaving';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScreenProps } from '@/shared/navigation';
import { circle, defineSheet, GUTTER, ifSmall, useSheet } from '@/shared/styling';
import { BackButton, Button, Page, Screen, Touchable } from '@/shared/ui';
import { END_BEFORE_START_OBJECTION } from '../entry/checks';
import { beginEditing, moveStartOrEnd } from './editing';
import { formatTime, NightPreview } from './NightPreview';

/** In characters. A longer id belongs to a night that was computed from raw data, which cannot be edited. */
const LONGEST_ITEM_ID = 50;

/**
 * The route's parameter may lack its times. Here both are certain, so `Editor` needs no checks.
 */
type Sleep = ScreenProps<'EditSleep'>['sleep'] & { startTime: DateTime; endTime: DateTime };

export default function EditSleepScreen({ sleep }: ScreenProps<'EditSleep'>) {
  // Read once, so the viewer stays the same for as long as the screen is open.
  const [viewer] = useState(() => UserStore.getViewer());
  // Returns before `Editor` is rendered, because its hooks need both times from the first render
  // on.
  if (!viewer || !sleep?.startTime || !sleep.endTime) return null;
  return <Editor viewer={viewer} sleep={{ ...sleep, startTime: sleep.startTime, endTime: sleep.endTime }} />;
}

function Editor({ viewer, sleep }: { viewer: Viewer; sleep: Sleep }) {
  const [editing, setEditing] = useState(() => beginEditing(sleep.startTime, sleep.endTime));
  const [leaving, setLeaving] = useState(false);
  const write = useWriteRequest();
  const timers = useTimers();
  useDelayedFetches([
    [0, () => StepChunkActionCreators.fetchChunkedStepsForDay(viewer.id, editing.displayStart.dayKey())],
  ]);

  const { id, service, source, sleepType } = sleep;
  const { startTime, endTime } = editing;
  const username = viewer.username ?? '';
  const predicted = service === 'predicted';
  // Compares times instead of remembering presses: +5 followed by -5 counts as unchanged, and the
  // Save button goes away again.
  const changed = !startTime.isSame(sleep.startTime) || !endTime.isSame(sleep.endTime);
  const busy = write.busy || leaving;
  // Once the screen is leaving, the user is no longer asked about changes.
  const handleBack = useAskBeforeLeaving(changed && !leaving, write.busy);

  /**
   * Sends the start and the end together. If the user has changed only one of them, the other may have changed on another
   * device. So the stored times are fetched first.
   */
  async function edit(sleepId: string): Promise<Outcome> {
    // For a night from Monday evening to Tuesday morning, this asks for Monday to Wednesday.
    const [first, last] = [sleep.startTime, sleep.endTime.add(1, 'day')];
    const { fetchSmartSleepForDays } = SleepActionCreators;
    // Nothing has been sent at this point. Reporting it as lost keeps the screen open for another
    // try.
    if (!(await fetchSmartSleepForDays(viewer.id, username, first.dayKey(), last.dayKey(), true)))
      return { ok: false, reason: 'lost' };
    const items = SleepStore.getSleepItemsForDays(viewer.id, TextUtils.getDayRange(first, last));
    // If the item is not among the fetched ones, spreading undefined adds nothing and the times
    // from the opening remain.
    const stored = { ...sleep, ...items.find((item) => item.id === sleepId) };
    // A time that the user left alone is taken from the store. Say the night was opened as 23:00
    // to 7:00, the user moved the end to 7:15, and another device moved the start to 22:30: then
    // 22:30 to 7:15 is sent.
    const start = startTime.isSame(sleep.startTime) ? stored.startTime : startTime;
    const end = endTime.isSame(sleep.endTime) ? stored.endTime : endTime;
    // Checked again, because the merge can combine a start and an end that never stood together on
    // the screen.
    if (start.isAfter(end)) return unsentFailure(() => alert(END_BEFORE_START_OBJECTION.title));
    return SleepActionCreators.editSleepItem(viewer.id, username, sleepId, start, end);
  }

  function handleSavePress() {
    if (leaving) return;
    if (startTime.isAfter(endTime)) return alert(END_BEFORE_START_OBJECTION.title);
    // These nights have no item that could be edited, so their times are stored as a new sleep. An
    // id of exactly 50 characters still counts as editable.
    if (predicted || !id || id.length > LONGEST_ITEM_ID) {
      // A plain variable, because `finish` runs later and must see the new value. State read in
      // the same closure would still be the old one.
      let isStored = false;
      // If the response got lost, the sleep may be stored all the same. The fetched nights then show whether it is. Without
      // a network, the screen stays open, so that the user can save the times again.
      const finish = (hasFetched: boolean) => (isStored || hasFetched ? write.goBack() : setLeaving(false));
      return write.run(() => SleepActionCreators.createSleepItem(viewer.id, username, startTime, endTime, finish), {
        onStored() {
          isStored = true;
          setLeaving(true);
        },
        // After a refusal the user can go on editing at once. After a lost response the screen
        // stays locked until `finish` has decided.
        onFailed: ({ reason }) => setLeaving(reason === 'lost'),
      });
    }
    write.run(() => edit(id), {
      alert: 'Your sleep was not saved',
      onStored: write.goBack,
      // Only a refusal closes the screen. When the fetch or the response got lost, the edited
      // times stay for another try.
      onFailed: ({ reason }) => reason === 'refused' && write.goBack(),
    });
  }

  function handleDeletePress() {
    // Set before the request, so that Save and Delete are blocked at once and unsaved changes
    // raise no question on the way out.
    setLeaving(true);
    write.run(() => SleepActionCreators.deleteSleepItem(viewer.id, username, sleep), {
      alert: 'Your sleep was not deleted',
    });
    // Closes 800 ms after the press and does not wait for the response.
    timers.after(800, write.goBack);
  }

  // The same `false` that `Screen` gets for `light`. `TimeControl` is rendered inside that screen
  // and uses `useSheet` instead.
  const styles = sheet(false);
  return (
    <Screen light={false}>
      <View style={styles.bar}>
        {changed && service !== 'healthkit' ? (
          <Button label="Cancel" kind="secondary" small onPress={handleBack} />
        ) : (
          <BackButton onPress={handleBack} />
        )}
        {(changed || predicted) && (
          <Button label={`Save ${predicted ? 'sleep' : 'changes'}`} small busy={busy} onPress={handleSavePress} />
        )}
      </View>
      <Page>
        <View style={styles.titles}>
          <Text role="heading" style={styles.title}>
            {`Sleep on ${sleep.startTime.format('dddd')} ${sleep.startTime.hour() < 12 ? 'morning' : 'evening'}`}
          </Text>
          {sleepType === 'InBed' && <Text style={styles.quiet}>Saved as "In Bed" but not asleep</Text>}
        </View>
        <NightPreview viewer={viewer} {...editing} />
        <TimeControl
          title="When did you go to sleep?"
          name="Start"
          time={startTime}
          onAdjust={(minutes) => setEditing((before) => moveStartOrEnd(before, 'start', minutes))}
        />
        <TimeControl
          title="What time did you wake up?"
          name="End"
          time={endTime}
          onAdjust={(minutes) => setEditing((before) => moveStartOrEnd(before, 'end', minutes))}
        />
        <View style={styles.foot}>
          <Text style={styles.quiet}>
            {`From ${TextUtils.serviceName(service, true)} ${service === 'healthkit' && source ? `· ${source}` : ''}`}
          </Text>
          <Button label="Delete this sleep" kind="danger" small disabled={busy} onPress={handleDeletePress} />
        </View>
      </Page>
    </Screen>
  );
}

interface ControlProps {
  title: string;
  /** Tells the buttons of the start from those of the end, for screen readers. */
  name: string;
  time: DateTime;
  /**
   * Gets a signed difference, not a new time. The caller applies it to the latest state, so quick
   * presses add up.
   */
  onAdjust: (minutes: number) => void;
}

/**
 * Keeps no state of its own: the time shown comes back through `time` after each press.
 */
function TimeControl({ title, name, time, onAdjust }: ControlProps) {
  const styles = useSheet(sheet);
  const button = (minutes: number) => {
    // Negative numbers bring their own sign, only the plus has to be added. With the name in
    // front, the labels become "Start +15" or "End -5".
    const text = minutes > 0 ? `+${minutes}` : String(minutes);
    return (
      <Touchable
        label={`${name} ${text}`}
        onPress={() => onAdjust(minutes)}
        style={[styles.step, Math.abs(minutes) > 5 && styles.largeStep]}
      >
        <Text style={styles.stepText}>{text}</Text>
      </Touchable>
    );
  };
  return (
    <View style={styles.control}>
      <Text style={styles.quiet}>{title}</Text>
      <View style={styles.steps}>
        {button(-15)}
        {button(-5)}
        <Text style={styles.time}>{formatTime(time)}</Text>
        {button(5)}
        {button(15)}
      </View>
    </View>
  );
}

/**
 * `largeStep` repeats the circle with a bigger size. It comes after `step` in the button's style
 * list, so its values win for the steps of 15 minutes.
 */
const sheet = defineSheet(({ colors, text }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 64,
    paddingHorizontal: GUTTER,
  },
  titles: { alignItems: 'center', gap: 4, marginBottom: ifSmall(12, 22), paddingHorizontal: GUTTER },
  title: { ...text.title, fontSize: ifSmall(20, 24), textAlign: 'center' },
  quiet: { ...text.detail, textAlign: 'center' },
  control: { gap: 8, marginTop: 24, paddingHorizontal: GUTTER },
  steps: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  step: {
    ...circle(ifSmall(36, 42)),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.panelSoft,
  },
  largeStep: { ...circle(ifSmall(44, 54)), backgroundColor: colors.panel },
  stepText: { ...text.label, fontSize: ifSmall(14, 16) },
  time: { ...text.value, flex: 1, fontSize: ifSmall(20, 27), lineHeight: 34, textAlign: 'center' },
  foot: { alignItems: 'center', gap: 12, paddingVertical: 28 },
}));
