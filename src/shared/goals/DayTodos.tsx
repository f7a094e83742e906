/*
 * Shows the tasks of one day as a list of checkboxes. The props apart from the theme go to
 * dayChecklist, which turns them into items, and each item brings its own label, state and
 * handler.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import { type ChecklistInput, type ChecklistItem, dayChecklist } from './dayChecklist';
import { todoSheet } from './styles';

/**
 * The memo compares each prop by identity, so a date or object rebuilt by the parent renders the
 * list again.
 */
export const DayTodos = memo(function DayTodos({ light, ...input }: ChecklistInput & { light?: boolean }) {
  return (
    <View style={todoSheet(light).list}>
      {dayChecklist(input).map((item) => (
        <Item key={item.key} item={item} light={light} />
      ))}
    </View>
  );
});

/**
 * An item without a handler is disabled, but still shows whether it is done.
 */
function Item({ item: { label, done, onPress }, light }: { item: ChecklistItem; light?: boolean }) {
  const styles = todoSheet(light);
  return (
    <Touchable
      role="checkbox"
      aria-checked={done}
      label={label}
      disabled={!onPress}
      onPress={onPress}
      style={styles.item}
    >
      <View style={[styles.box, done && styles.boxDone]}>
        {done ? <Picture name="check.png" style={styles.tick} /> : null}
      </View>
      <FittedText style={[styles.label, done && styles.labelDone]}>{label}</FittedText>
    </Touchable>
  );
}
