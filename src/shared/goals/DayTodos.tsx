import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { type ChecklistInput, type ChecklistItem, dayChecklist } from './dayChecklist';
import { todoStyles as styles, todoColors } from './styles';

export const DayTodos = memo(function DayTodos({ light, ...input }: ChecklistInput & { light?: boolean }) {
  return (
    <View style={styles.list}>
      {dayChecklist(input).map((item) => (
        <Item key={item.key} item={item} light={light} />
      ))}
    </View>
  );
});

function Item({ item: { label, done, onPress }, light }: { item: ChecklistItem; light?: boolean }) {
  const look = light ? todoColors.light : todoColors.dark;
  return (
    <Pressable
      role="checkbox"
      aria-checked={done}
      accessibilityLabel={label}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.item, pressed && styles.pressed]}
    >
      <View style={[styles.box, { borderColor: look.box }, done && styles.boxDone]}>
        {done ? <Picture name="check.png" style={styles.tick} /> : null}
      </View>
      <FittedText style={[styles.label, { color: done ? look.done : look.label }]}>{label}</FittedText>
    </Pressable>
  );
}
