/*
 * Lists recorded symptoms and injuries by day, and lets the user add or delete them. The records
 * of both kinds come mixed from one store through `useHistory`, and each row tells them apart by
 * whether a body part is set. The header buttons open one form with a different type, and a
 * deletion goes from the row through the shared tap guard to the action for its kind.
 */
import { Text, View } from 'react-native';
import type { Injury, Symptom } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { ScreenProps } from '@/shared/navigation';
import { defineSheet, GUTTER, ifSmall, square, useSheet } from '@/shared/styling';
import { Button, EmptyState, List, Screen, Spinner, Touchable } from '@/shared/ui';
import { IntensityPill } from '../IntensityPill';
import { PageHeading } from '../PageHeading';
import { DayHeading } from './DayHeading';
import { fetchSince, useHistory } from './useHistory';

const STORES = [TarrowStore];
const GREEN = '#0c3a2c';

/**
 * Turns the store's object into pairs of a day key and its records. Nothing here sorts them, so
 * the list shows the days in the order in which the object yields its keys.
 */
const readDays = (userId: string) => Object.entries(TarrowStore.getSymptomsAndInjuriesByDay(userId));

/**
 * The 700 days are counted back from the moment of the call, so a later refetch covers a range
 * that has moved on. The result is true only if the requests for both kinds succeed.
 */
const fetchAilments = (userId: string) => fetchSince(now().subtract(700, 'days'), userId, ['symptom', 'injury'], true);

export default function SicknessHistoryScreen({ navigation }: ScreenProps<'SicknessHistory'>) {
  const { entries: days, request } = useHistory(STORES, readDays, fetchAilments);
  // One guard serves the whole list: the rows get it as a prop instead of creating their own.
  const onTap = useDoubleTapGuard();
  const styles = sheet(false);
  const addButton = (label: string, type: string) => (
    <Button
      label={label}
      kind="secondary"
      onPress={() => navigation.push('SicknessAdd', { type })}
      style={styles.add}
      textStyle={styles.addText}
    />
  );
  return (
    <Screen background={GREEN} edges="top">
      <List
        data={days}
        empty={<EmptyState request={request} title="Nothing recorded yet" />}
        initialNumToRender={4}
        keyExtractor={([day]) => day}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <PageHeading emoji="💊" title="Sickness & Injuries" line="Keep track of things that go wrong with your body.">
            <View style={styles.buttons}>
              {addButton('FEELING SICK?', 'symptom')}
              {addButton('TRACK INJURY', 'injury')}
            </View>
          </PageHeading>
        }
        renderItem={({ item: [day, records = []] }) => (
          <>
            <DayHeading day={day} />
            {records.map((record) => (
              <AilmentRow key={record.id} record={record} onTap={onTap} />
            ))}
          </>
        )}
      />
    </Screen>
  );
}

/**
 * The intersection lets a row read both `bodyPart` and `kind` without a cast, but the type does
 * not tell which kind of record it holds.
 */
interface RowProps {
  record: Symptom & Injury;
  onTap: (press: () => void) => void;
}

function AilmentRow({ record: { id, bodyPart, kind, intensity, note }, onTap }: RowProps) {
  const styles = useSheet(sheet);
  const write = useWriteRequest();
  // With `||`, an empty body part also falls through to `kind`. A record with neither has no name
  // and gets no row; that return has to stay below the hooks, which must run in the same order on
  // each render.
  const name = TextUtils.titleCase(bodyPart || kind);
  if (!name) return null;
  // Only an explicit 0 means recovered. A missing intensity keeps the ordinary label and is drawn
  // as 1. With 0, a symptom named Headache reads "No Headache", while an injury named Knee stays
  // "Knee" and only its label changes.
  const recovered = intensity === 0;
  // Labels and delete action are chosen together by one test, so a row labelled as an injury
  // cannot call the action for symptoms.
  const [label, recoveredLabel, remove] = bodyPart
    ? ['INJURY 💥', 'RECOVERED 🎉', TarrowActionCreators.deleteInjury]
    : ['SYMPTOM 🤒', 'RECOVERED 😀', TarrowActionCreators.deleteSymptom];
  // The request is passed as a function, for `run` to start. Each row has its own `write`, so the
  // spinner replaces the cross of this row alone.
  const handleDelete = () =>
    write.run(() => remove(UserStore.getViewer()?.id ?? '', id), { alert: 'That was not deleted' });
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{recovered ? recoveredLabel : label}</Text>
      <View style={styles.middle}>
        <IntensityPill intensity={intensity ?? 1}>{recovered && !bodyPart ? `No ${name}` : name}</IntensityPill>
        {note ? <Text style={styles.note}>{note}</Text> : null}
      </View>
      <Touchable label={`Delete ${name}`} hitSlop={6} onPress={() => onTap(handleDelete)} style={styles.delete}>
        {write.busy ? <Spinner /> : <Text style={styles.cross}>×</Text>}
      </Touchable>
    </View>
  );
}

/**
 * `delete` is a 32-point box with the cross centred in it, and the row's right padding is 6 less
 * than the gutter, which brings that box nearer to the edge.
 */
const sheet = defineSheet(({ colors, text }) => ({
  list: { paddingBottom: 64 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 10, marginTop: 16 },
  add: { flex: 1, paddingHorizontal: 8, backgroundColor: 'rgba(255,255,255,0.14)' },
  addText: { fontSize: ifSmall(13, 15), letterSpacing: 0.6 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 6, paddingRight: GUTTER - 6 },
  label: {
    ...text.overline,
    width: '32%',
    fontSize: ifSmall(10, 12),
    letterSpacing: 0.4,
    lineHeight: 30,
    textAlign: 'right',
    color: colors.text,
    opacity: 0.8,
  },
  middle: { flex: 1, gap: 4 },
  note: { ...text.caption, color: colors.text, opacity: 0.7 },
  delete: { ...square(32), alignItems: 'center', justifyContent: 'center' },
  cross: { ...text.body, fontSize: 24, opacity: 0.7 },
}));
