/*
 * Shows the calories and macronutrients of an item for reading, with a line that credits whoever
 * analyzed it. The more calories the item has, the more of its macronutrients are shown.
 * `AnalystLines` decides whether there is anything to credit, and `creditOf` words the line.
 * Imported items get no button to change them.
 */
import { Text, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { defineSheet, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { MacroColumns, WideMacroBar } from '../insights/Macros';
import { fiberShare, isImported, LOW_CALORIE_COLOR, LOW_CALORIE_LIMIT, roundToWhole } from '../items';
import type { ViewerRoles } from '../mealState';
import { panelStyles } from './styles';

interface Props {
  item: FoodItem;
  roles: ViewerRoles;
  ownerName?: string;
}

/**
 * `onChange` is taken out so that the remaining props can go to `AnalystLines` as they are.
 */
export function ItemNutrients({ onChange, ...props }: Props & { onChange: () => void }) {
  const styles = useSheet(sheet);
  const { item } = props;
  // A missing value counts as 0 and reads as "Minimal calories". The bar needs more than 50 and
  // the columns more than 100: 50 calories show neither, 80 only the bar, 150 both.
  const calories = item.calories ?? 0;
  return (
    <View style={panelStyles.section}>
      {calories < LOW_CALORIE_LIMIT ? (
        <>
          <Text style={[styles.calories, styles.minimal]}>Minimal calories</Text>
          <Text style={styles.line}>This item can extend your fasting time, since it contains very few calories.</Text>
        </>
      ) : (
        <Text style={styles.calories}>{`${roundToWhole(calories)} calories`}</Text>
      )}
      {calories > 50 && <WideMacroBar food={item} fiberPercent={fiberShare(item)} />}
      {calories > 100 && <MacroColumns food={item} />}
      <AnalystLines {...props} />
      {!isImported(item) && (
        <Button small kind="secondary" label="Change nutrition details" onPress={onChange} style={styles.change} />
      )}
    </View>
  );
}

/**
 * The order of the checks matters. Imports come first, whoever their analyst is. After the second
 * check the analyst must be the item's owner, so the last line only has to choose between "You"
 * and the owner's name.
 */
function creditOf({ item, roles, ownerName }: Props): string {
  const { analyzedBy, analysisDuration, userId, caption } = item;
  if (isImported(item)) return `Imported from Apple Health / ${TextUtils.foodName(caption, true) ?? ''}`;
  if (analyzedBy !== userId) return `Analyzed by ${TextUtils.getCoachName(analyzedBy, !roles.staff)}`;
  // Only durations above 20 seconds are mentioned. A quicker analysis ends with an exclamation
  // mark: "You analyzed this item!"
  const took = (analysisDuration ?? 0) > 20 ? ` in ${TextUtils.durationFormat(analysisDuration)}` : '!';
  return `${roles.viewerId === analyzedBy ? 'You' : (ownerName ?? '')} analyzed this item${took}`;
}

function AnalystLines(props: Props) {
  const styles = useSheet(sheet);
  const { item, roles } = props;
  const { analyzedBy, userId, notes } = item;
  // The line about saved work appears only for analyses by someone other than the owner that took
  // more than 10 seconds. Viewers who are not nutritionists see 30 seconds added, so 60 is shown
  // to them as 90.
  const seconds = item.analysisDuration ?? 0;
  if (!notes && !analyzedBy) return null;
  // Notes are shown only to staff and to the analyst, and only when longer than 10 characters.
  return (
    <View style={styles.lines}>
      <Text style={styles.line}>{creditOf(props)}</Text>
      {analyzedBy !== userId && seconds > 10 && (
        <Text style={[styles.line, styles.saved]}>
          {`This saved you\u00a0${TextUtils.durationFormat(seconds + (roles.isNutritionist ? 0 : 30))} of work!`}
        </Text>
      )}
      {notes && notes.length > 10 && (roles.staff || roles.viewerId === analyzedBy) ? (
        <Text style={styles.notes}>{notes}</Text>
      ) : null}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  calories: { ...text.title, fontSize: 32, lineHeight: 38, textAlign: 'center' },
  minimal: { color: LOW_CALORIE_COLOR },
  change: { alignSelf: 'center' },
  lines: { gap: 2 },
  line: { ...text.detail, textAlign: 'center' },
  saved: { color: colors.good },
  notes: { ...text.caption, marginTop: 4, textAlign: 'center', color: colors.textMuted },
}));
