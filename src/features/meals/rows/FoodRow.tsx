/*
 * Draws one food item in three groups: its description, its photo and the state of its analysis.
 * The `zoomed` state of `FoodRow` switches all three from columns to a stack, and also swaps the
 * short notes for `AnalysisNotes`. Whether the item counts as analysed decides the check mark, the
 * wording of the main button and whether a label can still be edited. The row writes nothing
 * itself: presses go to the callbacks, which get the id or, for a deletion, the whole item.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { RemoteImage } from '@/platform/RemoteImage';
import { MacroBar } from '@/shared/meals';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { TimeAgo } from '@/shared/ticking';
import { Button, Touchable } from '@/shared/ui';
import { fiberShare, isAnalyzed, isImported, LOW_CALORIE_COLOR, LOW_CALORIE_LIMIT } from '../items';
import type { ViewerRoles } from '../mealState';
import { isLowCalorie, MINIMAL_CALORIES_NOTE, notesOf, ratingText } from './rowNotes';

/**
 * The row is memoised, so the callbacks and `roles` should keep their identity between renders; a
 * new function renders every row again. `onDelete` takes the item because its handler also needs
 * the caption and whether the item is a skipped meal.
 */
interface Props {
  item: FoodItem;
  roles: ViewerRoles;
  onAnalyze: (id: string) => void;
  onEdit: (id: string) => void;
  onDelete: (item: FoodItem) => void;
}

/** The item's name, photo and nutrients, side by side. Pressing the photo enlarges it, and stacks the three. */
export const FoodRow = memo(function FoodRow({ item, roles, onAnalyze, onEdit, onDelete }: Props) {
  const styles = useSheet(sheet);
  // Belongs to this row, so several photos can be enlarged at the same time.
  const [zoomed, setZoomed] = useState(false);
  const { id, caption, imageUrl } = item;
  // Unknown calories count as 0. An analysed item without them, such as a glass of water,
  // therefore gets the check mark in the low-calorie colour.
  const calories = item.calories ?? 0;
  // In this row, a glass of water counts as analysed.
  const analyzed = isAnalyzed(item) || (item.water ?? 0) > 0;
  // The fallback is for the spoken labels, as in "Delete this item". `Description` shows no name
  // in that case.
  const name = TextUtils.foodName(caption) || 'this item';
  const rating = ratingText(item);
  // The label button goes away once an item is both analysed and captioned, and imported items
  // don't have it. An analysed item without a caption can thus still get one. Deleting is offered
  // on the viewer's own items while the photo is small. The main button calls `onAnalyze` in both
  // of its wordings. It is bright if the item still waits for its analysis and the viewer's roles
  // ask for it.
  return (
    <View style={[styles.row, zoomed && styles.zoomedRow]}>
      <View style={zoomed ? styles.centred : styles.left}>
        <Description item={item} zoomed={zoomed} />
        {!(analyzed && caption) && !isImported(item) && (
          <Button
            small
            kind="secondary"
            label={caption ? 'Rename' : 'Add label'}
            onPress={() => onEdit(id)}
            style={[styles.button, !caption && styles.outlined]}
            textStyle={styles.buttonText}
          />
        )}
      </View>

      <View style={zoomed ? styles.zoomedMiddle : styles.middle}>
        {imageUrl ? (
          <Touchable
            label={`Photo of ${name}`}
            aria-expanded={zoomed}
            onPress={() => setZoomed(!zoomed)}
            pressedOpacity={0.85}
          >
            <RemoteImage
              source={{ uri: imageUrl }}
              resizeMode={zoomed ? 'contain' : 'cover'}
              style={zoomed ? styles.zoomedPhoto : styles.photo}
            />
          </Touchable>
        ) : (
          <NoPhoto item={item} />
        )}
        {roles.self && !zoomed && (
          <Touchable label={`Delete ${name}`} hitSlop={10} onPress={() => onDelete(item)} style={styles.delete}>
            <Picture name="controls/close.png" style={iconStyle(14)} />
          </Touchable>
        )}
        {isLowCalorie(item) && <View style={styles.minimalBar} />}
        {calories > 40 && <MacroBar food={item} fiberPercent={fiberShare(item)} />}
      </View>

      <View style={zoomed ? styles.centred : styles.right}>
        {analyzed && (
          <Picture
            name="controls/check.png"
            accessibilityLabel="Analyzed"
            tint={calories < LOW_CALORIE_LIMIT ? LOW_CALORIE_COLOR : undefined}
            style={styles.check}
          />
        )}
        {zoomed
          ? analyzed && <AnalysisNotes item={item} roles={roles} />
          : notesOf(item).map((note) => (
              <Text key={note} style={[styles.note, note === MINIMAL_CALORIES_NOTE && styles.minimal]}>
                {note}
              </Text>
            ))}
        <Button
          small
          kind={!analyzed && roles.showAnalyzeButtonBright ? 'primary' : 'secondary'}
          label={analyzed ? 'View Details' : 'Analyze'}
          onPress={() => onAnalyze(id)}
          style={styles.button}
          textStyle={styles.buttonText}
        />
        {rating ? <Text style={styles.rating}>{rating}</Text> : null}
      </View>
    </View>
  );
});

/**
 * `replace` with a string changes the first space alone, so "5 minutes ago" may break before "ago"
 * but not after the number. Being outside the component, the function stays the same for `TimeAgo`
 * on every render.
 */
const added = (time?: DateTime | null): string => `Added ${TextUtils.measureTimestamp(time).replace(' ', '\u00a0')}`;

/**
 * Text is aligned towards the photo in the row, and centred once the groups are stacked.
 */
function Description({ item, zoomed }: { item: FoodItem; zoomed: boolean }) {
  const styles = useSheet(sheet);
  const { caption, visit, imageUrl, time, createdTime, calories, rating } = item;
  const side = zoomed ? styles.centredText : styles.leftText;
  const name = TextUtils.foodName(caption);
  // Names of more than 28 characters get smaller type. With a photo the time reads "Eaten at",
  // without one just "Around". Enlarging the photo hides both the time and the "Added" line, and
  // the latter also disappears once the item has calories or a rating.
  return (
    <>
      {name ? <Text style={[styles.label, name.length > 28 && styles.longLabel, side]}>{name}</Text> : null}
      {visit?.name ? <Text numberOfLines={3} style={[styles.place, side]}>{`at ${visit.name}`}</Text> : null}
      {!zoomed && (
        <Text style={[styles.detail, side]}>{`${imageUrl ? 'Eaten at' : 'Around'} ${time.format('h:mm\u00a0a')}`}</Text>
      )}
      {isImported(item) && (
        <Text style={[styles.detail, side]}>{`with ${TextUtils.foodName(caption, true) ?? ''}`}</Text>
      )}
      {!zoomed && !calories && !rating && createdTime && (
        <Text style={[styles.added, side]}>
          <TimeAgo time={createdTime} text={added} />
        </Text>
      )}
    </>
  );
}

function NoPhoto({ item }: { item: FoodItem }) {
  const styles = useSheet(sheet);
  // The second argument asks for the same part of the caption that `Description` puts after
  // "with".
  const source = TextUtils.foodName(item.caption, true);
  // For an imported item the later style wins, so the box is 110 high instead of 160.
  return (
    <View style={[styles.noPhoto, isImported(item) && styles.imported]}>
      <Picture name="icons/icon_food_hollow.png" style={styles.cutlery} />
      {source ? <Text style={[styles.detail, styles.centredText]}>{source}</Text> : null}
    </View>
  );
}

/**
 * Shown for analysed items with an enlarged photo. Nutritionists see who did the analysis and how
 * long it took. The notes are limited to staff and the analyst who did it.
 */
function AnalysisNotes({ item, roles }: { item: FoodItem; roles: ViewerRoles }) {
  const styles = useSheet(sheet);
  const { analyzedBy, analysisDuration, notes } = item;
  // A missing duration and anything up to 2 read "instantly"; 3 is the first whole number that is
  // written out.
  const took = (analysisDuration ?? 0) > 2 ? `in ${TextUtils.durationFormat(analysisDuration)}` : 'instantly';
  return (
    <>
      {roles.isNutritionist && (
        <Text style={styles.note}>{`Analyzed by ${TextUtils.getCoachName(analyzedBy, true)} ${took}`}</Text>
      )}
      {notes && (roles.staff || roles.viewerId === analyzedBy) ? (
        <Text style={[styles.detail, styles.centredText]}>{notes}</Text>
      ) : null}
    </>
  );
}

/**
 * Read once when the module loads, so a later change of the window's width doesn't alter the
 * styles below. A width of 400 gives an enlarged photo 320 wide and about 440 high.
 */
const { windowWidth } = getSizes();

/**
 * The outer columns share what the middle one leaves. At its greatest width of 135, a photo with
 * the ratio 6 / 7 is 157.5 high, close to the 160 of the box without a photo. The delete button is
 * positioned absolutely, so it lies over the photo and takes no room in the column.
 */
const sheet = defineSheet(({ colors, text }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ifSmall(8, 12),
    paddingHorizontal: ifSmall(6, 10),
    paddingVertical: 18,
  },
  zoomedRow: { flexDirection: 'column', gap: 14 },
  left: { flex: 1, alignItems: 'flex-end', gap: 3 },
  right: { flex: 1, alignItems: 'flex-start', gap: 3 },
  centred: { alignItems: 'center', gap: 4, paddingHorizontal: 20 },
  middle: { width: '38%', maxWidth: 135, gap: 8 },
  zoomedMiddle: { width: 0.8 * windowWidth, gap: 8 },
  leftText: { maxWidth: '100%', textAlign: 'right' },
  centredText: { textAlign: 'center' },
  label: { ...text.label, fontSize: ifSmall(15, 17), lineHeight: ifSmall(18, 21) },
  longLabel: { fontSize: ifSmall(13, 14), lineHeight: 17 },
  place: { ...text.caption, color: colors.textSoft },
  detail: { ...text.caption, color: colors.textMuted },
  added: { ...text.caption, fontSize: 12 },
  photo: { width: '100%', aspectRatio: 6 / 7, borderRadius: 14, backgroundColor: colors.card },
  zoomedPhoto: { width: '100%', height: 1.1 * windowWidth },
  noPhoto: {
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: colors.card,
  },
  imported: { height: 110 },
  cutlery: iconStyle(40, colors.textQuiet),
  delete: {
    ...circle(26),
    position: 'absolute',
    top: 6,
    right: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(4,14,24,0.55)',
  },
  minimalBar: { height: 4, borderRadius: 2, opacity: 0.6, backgroundColor: LOW_CALORIE_COLOR },
  check: iconStyle(20, colors.good),
  note: { ...text.caption, color: colors.textSoft },
  minimal: { color: LOW_CALORIE_COLOR },
  rating: { ...text.caption, marginTop: 4, fontSize: 12, color: colors.textMuted },
  button: { minHeight: 32, marginTop: 6, paddingHorizontal: ifSmall(8, 12) },
  buttonText: { fontSize: ifSmall(12, 14) },
  outlined: { borderWidth: 1, borderColor: colors.selected },
}));
