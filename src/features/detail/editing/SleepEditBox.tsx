/*
 * Lists the sleep records of a night in an edit box, one row each, with buttons to change or
 * delete them. Editing pushes the EditSleep screen with the chosen record. Deleting sends a write
 * request and schedules a reload of the night, so the list changes through the items that the
 * parent passes in, not through local state. The rows hold no state either: they get their busy
 * flag and callbacks from the box.
 */
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { SleepItem } from '@/core/sleep/records';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { Viewer } from '@/core/user/records';
import { NBSP } from '@/features/cards/entries/words';
import { Haptics } from '@/platform/haptics';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { loadSleep } from '../data/plan';
import type { DetailSubject } from '../data/subject';
import { EditBox, type EditBoxProps } from './EditBox';

/**
 * When the user deletes a part of a night, the night is fetched again after this many milliseconds. The back end needs some
 * time to recompute it.
 */
const RELOAD_AFTER = 900;

interface Props extends EditBoxProps {
  subject: DetailSubject;
  viewer: Viewer;
  items?: readonly SleepItem[];
}

export function SleepEditBox({ subject, viewer, items, ...box }: Props) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  const timers = useTimers();
  const write = useWriteRequest();
  const onTap = useDoubleTapGuard();
  // Records whose id contains 'optimistic' are left out, so they can be neither edited nor deleted
  // here. A record without an id passes the filter, because the optional call gives undefined. If
  // nothing remains, the scroll view isn't rendered at all.
  const stored = (items ?? []).filter(({ id }) => !id?.includes('optimistic'));

  function handleEditSleep(sleep: SleepItem) {
    Haptics.l1();
    navigation.push('EditSleep', { sleep });
  }
  function handleDeleteSleep(item: SleepItem) {
    // The record's id is the key of the request, and the row asks isBusy with the same id. So only
    // the button of the record being deleted shows as busy; the two must stay in step.
    write.run(() => SleepActionCreators.deleteSleepItem(viewer.id, viewer.username ?? '', item), {
      key: item.id,
      alert: 'This sleep was not deleted',
    });
    timers.after(RELOAD_AFTER, () => loadSleep(subject, viewer, true));
  }

  return (
    <EditBox title="Edit Sleep" {...box}>
      {stored.length > 0 && (
        <ScrollView style={styles.list}>
          {stored.map((item) => (
            <SleepRow
              key={item.id}
              item={item}
              deleting={write.isBusy(item.id ?? '')}
              onEdit={() => handleEditSleep(item)}
              onDelete={() => onTap(() => handleDeleteSleep(item))}
            />
          ))}
        </ScrollView>
      )}
    </EditBox>
  );
}

/**
 * Keyed by the service of a record. Healthkit has no entry because SleepRow builds its text from
 * the record's source.
 */
const ORIGINS = createLookupTable({
  user: 'Saved from Dadez OV',
  oura: 'From Oura Ring',
  predicted: 'Automatically detected by AI',
});

interface RowProps {
  item: SleepItem;
  deleting: boolean;
  onEdit: () => void;
  onDelete: () => void;
}

function SleepRow({ item, deleting, onEdit, onDelete }: RowProps) {
  const styles = useSheet(sheet);
  const { startTime, endTime, service, source, sleepType, heartrates } = item;
  // Stays undefined when either time is missing. From 23:00 to 06:30 the difference is 27,000
  // seconds, which is the unit passed to durationFormat.
  const length = TextUtils.durationFormat(startTime && endTime?.diff(startTime, 'second'));
  // A healthkit record names the app that supplied it, or Apple Health if source is empty. The
  // note is skipped when no origin is found.
  const origin = service === 'healthkit' ? `From ${source || 'Apple Health'}` : ORIGINS.get(service);
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <Text style={styles.title}>{sleepType === 'InBed' ? `In bed for${NBSP}${length}` : `🌜Asleep ${length}`}</Text>
        {startTime && endTime && (
          <Text style={styles.times}>{`${startTime.format('h:mm a')}${NBSP}to ${endTime.format('h:mm a')}`}</Text>
        )}
        {origin && <Text style={styles.note}>{origin}</Text>}
        {heartrates?.avgHeartrate ? (
          <Text style={styles.note}>{`💕 ${heartrates.avgHeartrate} resting heart rate`}</Text>
        ) : null}
      </View>
      <View style={styles.buttons}>
        {(service === 'user' || service === 'quorvel') && (
          <Button label="Edit" small kind="secondary" onPress={onEdit} />
        )}
        {service === 'predicted' ? (
          <Button label="Adjust Sleep" small kind="secondary" onPress={onEdit} />
        ) : (
          <Button label="Delete" small kind="danger" busy={deleting} onPress={onDelete} />
        )}
      </View>
    </View>
  );
}

/**
 * The list takes at most 60% of the window height, for example 480 of 800, and scrolls beyond
 * that, which leaves room for the box's heading.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { maxHeight: 0.6 * getSizes().windowHeight, marginBottom: -12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  words: { flex: 1, gap: 2 },
  title: text.label,
  times: { ...text.detail, color: colors.textSoft },
  note: { ...text.caption, color: colors.textMuted },
  buttons: { gap: 8 },
}));
