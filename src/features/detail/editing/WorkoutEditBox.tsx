/*
 * Lets the user change a workout's label, remove its added photo or delete the workout. The label
 * and the photo belong to the parent, which gets each change through a callback, while deletion
 * runs through useWorkoutDelete, whose deleting flag drives the busy state of the button. Notes
 * about the import and the heart rates appear only if the workout has that data.
 */
import { Text, View } from 'react-native';
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { NBSP } from '@/features/cards/entries/words';
import type { SportName } from '@/shared/activities';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button, Field } from '@/shared/ui';
import { useWorkoutDelete } from '../data/workout';
import { EditBox, type EditBoxProps } from './EditBox';

interface Props extends EditBoxProps {
  viewerId: string;
  sport: Partial<Sport>;
  type: SportName;
  label: string;
  /**
   * Called on each change of the text, not when the box closes. The field shows label, so the
   * parent must store the new text or the typing is lost.
   */
  onLabelChange: (label: string) => void;
  hasPhoto: boolean;
  onDeletePhoto: () => void;
}

export function WorkoutEditBox({
  viewerId,
  sport,
  type,
  label,
  onLabelChange,
  hasPhoto,
  onDeletePhoto,
  ...box
}: Props) {
  const styles = useSheet(sheet);
  const { deleting, deleteWorkout } = useWorkoutDelete(viewerId, sport, type);
  // The sport is partial, so each of these may be undefined. The heart rate note uses a ternary
  // because a count of 0 with && would put a bare number outside a Text, which React Native
  // rejects.
  const { createdTime, service, heartrates } = sport;
  return (
    <EditBox title={`Edit this ${type === 'bike' ? 'ride' : 'workout'}`} {...box}>
      <Field
        label="CUSTOMIZE WORKOUT LABEL FOR CARD"
        value={label}
        onChangeText={onLabelChange}
        autoCorrect
        returnKeyType="done"
      />
      {hasPhoto && (
        <View style={styles.photo}>
          <Text style={styles.added}>Photo added! 📷</Text>
          <Button label="Remove photo" small kind="secondary" onPress={onDeletePhoto} />
        </View>
      )}
      {createdTime && (
        <Text style={styles.note}>
          {`Imported from ${TextUtils.titleCase(service)} ${TextUtils.measureTimestamp(createdTime)} · `}
          {`${createdTime.format('h:mma')}${NBSP}on${NBSP}${createdTime.format('dddd, MMMM D')}`}
        </Text>
      )}
      {heartrates?.count && !heartrates.isAdded ? (
        <Text style={styles.note}>{`${heartrates.count} heart rates found during workout`}</Text>
      ) : null}
      <Button label="Delete this workout" kind="danger" busy={deleting} onPress={() => deleteWorkout()} />
    </EditBox>
  );
}

const sheet = defineSheet(({ text }) => ({
  photo: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  added: text.body,
  note: text.detail,
}));
