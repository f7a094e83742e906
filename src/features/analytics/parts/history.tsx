/*
 * Renders the history lists of the analytics: a title with an optional Edit button, and rows for
 * meditations and for weight or body fat readings. The two exported rows turn an entry into a
 * graphic, titles and detail lines, and `HistoryRow` lays these out in the same way for both. Edit
 * mode lives in the parent, which shows it through `editing` and by passing `handleDelete` to the
 * rows.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { MindfulnessEntry, Weight } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import { defineSheet, iconStyle, ifSmall, square, textSize, useSheet } from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import type { DayPress } from '../usePressHandlers';
import { panelStyle } from './Panel';

interface TitleProps {
  text: string;
  editing: boolean;
  /** Missing if the rows cannot be deleted. */
  handleEditTogglePress?: () => void;
}

export const HistoryTitle = memo(function HistoryTitle({ text, editing, handleEditTogglePress }: TitleProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.heading}>
        {text}
      </Text>
      {handleEditTogglePress && (
        <Button small label="Edit" kind={editing ? 'primary' : 'secondary'} onPress={handleEditTogglePress} />
      )}
    </View>
  );
});

interface RowProps {
  graphic: ReactNode;
  /**
   * Each string is also the React key of its text, so the strings within `titles`, and those
   * within `lines`, must differ from one another.
   */
  titles: readonly string[];
  lines: readonly string[];
  onPress: () => void;
  onDelete?: () => void;
}

/**
 * The Delete button sits beside the touchable entry and not inside it, so that deleting does not
 * also count as a press on the entry.
 */
function HistoryRow({ graphic, titles, lines, onPress, onDelete }: RowProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.row}>
      <Touchable label={[...titles, ...lines].join(', ')} onPress={onPress} style={styles.entry}>
        {graphic}
        <View style={styles.words}>
          {titles.map((line) => (
            <FittedText key={line} style={styles.title}>
              {line}
            </FittedText>
          ))}
          {lines.map((line) => (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
      </Touchable>
      {onDelete && <Button small label="Delete" onPress={onDelete} style={styles.delete} />}
    </View>
  );
}

/**
 * The row gives the whole entry back to `handleDelete`, so one handler can serve the full list.
 */
interface EntryProps<T> {
  entry: T;
  handleDayPress: DayPress;
  /** Passed only in edit mode. */
  handleDelete?: (entry: T) => void;
}

export const MeditationHistoryRow = memo(function MeditationHistoryRow(props: EntryProps<MindfulnessEntry>) {
  const { entry, handleDayPress, handleDelete } = props;
  const { service, source, startTime } = entry;
  const styles = useSheet(sheet);
  // For service 'x', `source` is a key from which the title and the thumbnail are looked up. For
  // others, `source` is itself the name to show.
  const isGuided = service === 'x';
  const name = isGuided ? TextUtils.getMeditationTitle(source) : source;
  const uri = isGuided ? TextUtils.getMeditationThumbUrl(source) : TextUtils.getMeditationAppUrl(source);
  // A source "Bell" gives "with Bell". If the name is missing, `origin` stays falsy and
  // `filter(Boolean)` drops it, which leaves the duration alone in the title.
  const origin = name === 'App' ? 'added in app' : name && `with ${name}`;
  const when = `On ${startTime.format('dddd, MMMM D')} at ${startTime.format('h:mm a')}`;
  return (
    <HistoryRow
      graphic={<RemoteImage alt="" source={{ uri }} style={styles.thumb} />}
      titles={[[TextUtils.durationFormat(TextUtils.getDuration(entry)), origin].filter(Boolean).join(' ')]}
      lines={isGuided ? ['In Quorvel app', when] : [when]}
      onPress={() => handleDayPress(startTime)}
      onDelete={handleDelete && (() => handleDelete(entry))}
    />
  );
});

/** `lastPounds` is the weight that the body fat is a percentage of, or 0 if no weight is known. */
export const WeightHistoryRow = memo(function WeightHistoryRow(props: EntryProps<Weight> & { lastPounds: number }) {
  const { entry, lastPounds, handleDayPress, handleDelete } = props;
  const { pounds, fatPercent, time, service } = entry;
  const styles = useSheet(sheet);
  // Needs both the percentage and a known weight: 21 percent of 180 pounds gives " ≈ 37.8 pounds".
  // With `lastPounds` 0 the percentage is shown without a mass.
  const fatMass = fatPercent && lastPounds ? ` ≈ ${((lastPounds * fatPercent) / 100).toFixed(1)} pounds` : '';
  // A reading may hold a weight, a percentage or both. A missing or zero value stays falsy here,
  // and the `flatMap` below replaces it with an empty list, so it adds no title. With 180 pounds
  // and 21 percent the row gets two titles, "180.0 pounds" and "21.0% bodyfat" with the mass.
  const values = [pounds && `${pounds.toFixed(1)} pounds`, fatPercent && `${fatPercent.toFixed(1)}% bodyfat${fatMass}`];
  const details = [time.format('MMMM D, h:mm a'), service && `From ${TextUtils.serviceName(service)}`];
  // The percentage decides the icon, so a reading with both values gets the percent icon.
  // `onDelete` stays undefined without `handleDelete`, which hides the button.
  return (
    <HistoryRow
      graphic={
        <Picture
          name={fatPercent ? 'icons/icon_percent.png' : 'icons/icon_scale.png'}
          style={fatPercent ? styles.percent : styles.scale}
        />
      }
      titles={values.flatMap((value) => value || [])}
      lines={[details.filter(Boolean).join(' · ')]}
      onPress={() => handleDayPress(time)}
      onDelete={handleDelete && (() => handleDelete(entry))}
    />
  );
});

/**
 * `flex: 1` on `heading` and `entry` lets them take the free width, which pushes the Edit and
 * Delete buttons to the right edge.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  heading: { ...text.heading, ...ifSmall(textSize(20, 24), textSize(24, 28)), flex: 1 },
  row: { ...panelStyle, flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 3, padding: 12 },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  title: { ...text.label, ...ifSmall(textSize(13, 17), textSize(16, 21)) },
  line: { ...text.caption, color: colors.textMuted },
  delete: { backgroundColor: '#ff2d59' },
  thumb: { ...square(48), borderRadius: 10 },
  scale: iconStyle(28, '#1b5afb'),
  percent: iconStyle(28, '#f8b224'),
}));
