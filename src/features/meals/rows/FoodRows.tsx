/*
 * Lists the items of one meal, and below them the way to add more. A skipped meal is an item too,
 * but appears as a card, while real food gets a `FoodRow`. Both kinds are deleted through
 * `handleDelete`, the one write made here; analysing, editing and drafting are passed up to the
 * parent.
 */
import { Fragment, type ReactNode, useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { isSkipped } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, useSheet } from '@/shared/styling';
import { Button, Card, Divider, Touchable } from '@/shared/ui';
import type { ViewerRoles } from '../mealState';
import { FoodRow } from './FoodRow';

interface Props {
  items: FoodItem[];
  roles: ViewerRoles;
  currentMeal: boolean;
  /**
   * The buttons for adding food. If this is the current meal, pressing "+" shows them. For an earlier meal, it calls
   * `onDraft`.
   */
  options: ReactNode;
  onDraft: () => void;
  onAnalyze: (id: string) => void;
  onEdit: (id: string) => void;
}

export function FoodRows({ items, roles, currentMeal, options, onDraft, onAnalyze, onEdit }: Props) {
  const styles = useSheet(sheet);
  // Nothing sets this back, so the options stay open after an item is added, for as long as the
  // component is mounted.
  const [revealed, setRevealed] = useState(false);
  const { run } = useWriteRequest();
  const { viewerId, self } = roles;

  // Memoised for the sake of `FoodRow`: a new function on each render would defeat its `memo`.
  const handleDelete = useCallback(
    (item: FoodItem) => {
      // `viewerId` can stand for the item's owner because the delete and cancel buttons appear on
      // the viewer's own meals. The item's id as `key` tells the deletions of different items
      // apart.
      const remove = () =>
        run(() => TarrowActionCreators.deleteFood(viewerId, item.id), {
          key: item.id,
          alert: 'This item was not deleted',
        });
      // Undoing "No food eaten" loses no data, so it happens at once. Real food is deleted after a
      // confirmation.
      if (isSkipped(item)) remove();
      else
        alert('Are you sure you want to delete this item?', TextUtils.foodName(item.caption) ?? '', [
          { text: 'Cancel', style: 'cancel' },
          { text: 'Delete Now', style: 'destructive', onPress: remove },
        ]);
    },
    [run, viewerId],
  );

  // The first item decides. An empty list has no "+" here, and a skipped meal must be cancelled
  // before food can be added.
  const takesMore = self && items[0] && !isSkipped(items[0]);
  // With two or more items a divider follows each of them, the last included, which sets the list
  // off from the "+". A single item has none. `options` and the "+" exclude each other through
  // `revealed`.
  return (
    <View>
      <View style={styles.marks}>
        <Picture name="arrows/arrow_down.png" style={styles.mark} />
        <Picture name="arrows/arrow_down.png" style={[styles.mark, styles.faint]} />
      </View>
      {items.map((item) => (
        <Fragment key={item.id}>
          {isSkipped(item) ? (
            <Card style={styles.skipped}>
              <Picture name="icons/icon_clock.png" style={styles.clock} />
              <Text style={styles.skippedText}>No food eaten</Text>
              {self && <Button small kind="secondary" label="Cancel" onPress={() => handleDelete(item)} />}
            </Card>
          ) : (
            <FoodRow item={item} roles={roles} onAnalyze={onAnalyze} onEdit={onEdit} onDelete={handleDelete} />
          )}
          {items.length > 1 && <Divider style={styles.divider} />}
        </Fragment>
      ))}
      {takesMore && revealed && options}
      {takesMore && !revealed && (
        <Touchable label="Add more food" onPress={currentMeal ? () => setRevealed(true) : onDraft} style={styles.more}>
          <Picture name="controls/add.png" style={styles.plus} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The negative margin slides the faint second arrow up over the first, so that the two read as one
 * mark.
 */
const sheet = defineSheet(({ colors, text }) => ({
  marks: { alignItems: 'center', paddingTop: 8 },
  mark: iconStyle(16, colors.textQuiet),
  faint: { marginTop: -9, opacity: 0.45 },
  skipped: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: GUTTER, marginVertical: 14 },
  clock: iconStyle(28, colors.textSoft),
  skippedText: { ...text.heading, flex: 1 },
  divider: { marginHorizontal: GUTTER },
  more: {
    ...circle(70),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    marginBottom: 8,
    backgroundColor: colors.selectedSoft,
  },
  plus: iconStyle(30, colors.selected),
}));
