/*
 * Draws the parts of the data list: its title with the edit button, the rows, and the button for
 * more rows. ListRow turns each kind of row into the same Entry layout, and nights add a line for
 * each of their sleep items. Nothing here keeps state. Edit mode reaches a row as the presence of
 * `deletions`, which becomes an `onDelete` and so a Delete button on what can be deleted.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { Night, SleepItem } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { canBeDeleted, type DeleteHandlers } from '../useDeleteHandlers';
import { weightText } from './latestValues';
import type { DataRow } from './lists';

/**
 * Taken off TextUtils and called on their own, so these functions must not rely on `this`.
 */
const { durationFormat, getDuration, serviceName } = TextUtils;

/**
 * A missing time becomes an empty array, which flatMap drops together with its " to ". With both
 * times the result is like "10:30 PM to 6:15 AM", with one just that time, and with none an empty
 * string, which callers that test it do not draw.
 */
const between = ({ startTime, endTime }: Pick<SleepItem, 'startTime' | 'endTime'>) =>
  [startTime, endTime].flatMap((time) => time?.format('LT') ?? []).join(' to ');

interface TitleProps {
  title: string;
  editing: boolean;
  /**
   * Puts the button under the title instead of beside it.
   */
  toggleBelow?: boolean;
  /**
   * Left out for lists that cannot be edited, which hides the button.
   */
  onToggle?: () => void;
}

export function ListTitle({ title, editing, toggleBelow, onToggle }: TitleProps) {
  // `editing` only changes the label and colour of the button. The caller has to flip it in
  // `onToggle`.
  const styles = useSheet(sheet);
  return (
    <View style={[styles.header, toggleBelow && styles.stacked]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {onToggle && (
        <Button
          small
          kind="secondary"
          label={editing ? 'Done editing' : 'Edit'}
          onPress={onToggle}
          textStyle={editing ? styles.done : styles.edit}
        />
      )}
    </View>
  );
}

export function MoreButton({ label, onPress }: { label: string; onPress: () => void }) {
  // useSheet is a hook, so this call must stay where it runs on each render, not behind a
  // condition.
  return <Button kind="secondary" label={label} onPress={onPress} style={useSheet(sheet).more} />;
}

interface Props {
  row: DataRow;
  /**
   * Needed for the text of a weight and for the service that steps come from.
   */
  viewer: User;
  /** Passed only in edit mode, in which rows can be deleted. */
  deletions?: DeleteHandlers;
}

/**
 * A parent that builds a new `deletions` object on each render would defeat this memo while in
 * edit mode. Outside edit mode the prop is undefined and stays equal.
 */
export const ListRow = memo(function ListRow({ row, viewer, deletions }: Props) {
  switch (row.kind) {
    case 'weight': {
      const { time, pounds, fatPercent, service } = row.weight;
      // A missing or zero value is falsy and is filtered out below, so the " & " appears just when
      // both exist. A fat percentage of 21.46 reads "21.5%".
      const values = [pounds && weightText(pounds, viewer), fatPercent && `${fatPercent.toFixed(1)}%`];
      return (
        <Entry
          when={time.format('M/D/YYYY · LT')}
          value={values.filter(Boolean).join(' & ')}
          source={TextUtils.titleCase(service)}
          onDelete={deletions && (() => deletions.handleWeightDelete(row.weight))}
        />
      );
    }
    case 'meditation':
      // For the service 'x', `source` identifies a meditation and is turned into its title;
      // otherwise it is the name of a service. Deleting takes both edit mode and an entry that
      // canBeDeleted accepts, so some rows have no button while others do.
      return (
        <Entry
          when={row.entry.startTime.format('dddd, MMMM D')}
          value={durationFormat(getDuration(row.entry))}
          source={
            row.entry.service === 'x' ? TextUtils.getMeditationTitle(row.entry.source) : serviceName(row.entry.source)
          }
          detail={between(row.entry)}
          onDelete={
            deletions && canBeDeleted(row.entry) ? () => deletions.handleMeditationDelete(row.entry) : undefined
          }
        />
      );
    case 'steps':
      // The row's id is shown as its heading, so it must be readable text and not just a key. `||
      // 0` covers a count that formats to nothing. Steps get no `onDelete`, even in edit mode.
      return (
        <Entry
          when={row.id}
          value={`${TextUtils.numberFormat(row.count) || 0} steps`}
          source={serviceName(viewer.stepsService)}
        />
      );
    case 'night':
      // The handler is passed on unbound to a row, because it deletes one sleep item and a night
      // can hold several.
      return <NightEntry night={row.night} onDelete={deletions?.handleSleepDelete} />;
  }
});

interface EntryProps {
  when?: string;
  value: string;
  source?: string;
  detail?: string;
  onDelete?: () => void;
  children?: ReactNode;
}

/**
 * The non-breaking spaces tie "from" to the source, so a line does not end between them. An empty
 * source or detail draws nothing, and the children follow under the detail.
 */
function Entry({ when, value, source, detail, onDelete, children }: EntryProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.entry}>
      <View style={styles.words}>
        <Text style={styles.when}>{when}</Text>
        <Text style={styles.value}>
          {value}
          {source ? <Text style={styles.detail}>{` \u00a0from\u00a0${source}`}</Text> : null}
        </Text>
        {detail ? <Text style={styles.detail}>{detail}</Text> : null}
        {children}
      </View>
      {onDelete && <DeleteButton onPress={onDelete} />}
    </View>
  );
}

function NightEntry({ night, onDelete }: { night: Night; onDelete?: (item: SleepItem) => void }) {
  const styles = useSheet(sheet);
  const source = night.service === 'user' ? 'Dadez OV' : serviceName(night.service);
  // Entry gets no `onDelete` here, since a night as a whole cannot be deleted. Each item below has
  // its own button. Items without an id use their index as key.
  return (
    <Entry
      when={night.endTime?.format('dddd, MMMM D')}
      value={`Slept ${durationFormat(night.duration)} total with\u00a0${source}`}
    >
      {night.items?.map((item, index) => (
        <View key={item.id ?? index} style={styles.stretch}>
          <View style={styles.words}>
            <Text style={styles.length}>{durationFormat(getDuration(item))}</Text>
            <Text style={[styles.detail, item.sleepType === 'InBed' && styles.awake]}>
              {[item.sleepType, item.startTime?.format('MMMM D')].filter(Boolean).join(' · ')}
            </Text>
            <Text style={styles.detail}>{between(item)}</Text>
          </View>
          {onDelete && <DeleteButton onPress={() => onDelete(item)} />}
        </View>
      ))}
    </Entry>
  );
}

function DeleteButton({ onPress }: { onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Button small kind="plain" label="Delete" onPress={onPress} style={styles.delete} textStyle={styles.deleteText} />
  );
}

/**
 * The row layout shared by the title, the entries and the items of a night. `words` takes the free
 * width, which pushes the Delete button to the right edge.
 */
const across = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;

/**
 * `stacked` is applied after `header` and turns its row into a column. `awake` overrides the
 * colour of `detail` for items of the type InBed.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { ...across, marginHorizontal: GUTTER, paddingVertical: 16 },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  title: { ...text.heading, flexGrow: 1, flexShrink: 1 },
  edit: { color: '#ff5932' },
  done: { color: '#5cd57b' },
  more: { marginHorizontal: GUTTER, marginTop: 16 },
  entry: { ...across, marginHorizontal: GUTTER, paddingVertical: 12, borderTopWidth: 1, borderColor: colors.hairline },
  words: { flex: 1 },
  when: { ...text.caption, color: colors.textSoft },
  value: { ...text.label, marginTop: 2 },
  detail: { ...text.caption, color: colors.textMuted },
  stretch: { ...across, marginTop: 10, marginLeft: 8, paddingLeft: 12, borderLeftWidth: 2, borderColor: colors.panel },
  length: { ...text.detail, color: colors.text },
  awake: { color: '#ffff12' },
  delete: { borderWidth: 1, borderColor: '#c81851' },
  deleteText: { color: '#ed145b' },
}));
