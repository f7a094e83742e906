/*
 * Shows the ways to log something for a meal as a column of large buttons, and chooses from the
 * props which of them appear. The button for adding food is always there and leaves the work to
 * the caller through `onDraft`. The batch and camera buttons navigate to other screens, while the
 * skip button stores an entry directly through `adding`. `Option` draws each row, in stronger
 * colors if it is the primary one.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ifSmall, square, useSheet, useTheme } from '@/shared/styling';
import { Spinner, Touchable } from '@/shared/ui';
import type { MealSlot } from '../neighbours';
import { skippedMealTime } from './times';
import type { FoodAdder } from './useAddFood';

interface Props extends MealSlot {
  /**
   * Decides between the camera, which is offered for the current meal only, and the batch upload,
   * which is offered for other meals only.
   */
  currentMeal: boolean;
  /**
   * Once the meal has food, "Add your food" is no longer highlighted.
   */
  hasItems: boolean;
  /**
   * The caller decides this; it isn't checked against `hasItems` here.
   */
  skippable: boolean;
  /** The owner's preferred way of logging food. */
  fts?: string;
  adding: FoodAdder;
  onDraft: () => void;
}

/**
 * For example, a past meal without items whose owner has "batch" as `fts` gets a highlighted "Add
 * your food", then "Batch Upload", and the skip button if `skippable` is set.
 */
export function EntryOptions({ date, meal, currentMeal, hasItems, skippable, fts, adding, onDraft }: Props) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  // With another value, or none, the batch button is left out.
  const logsByBatch = fts === 'batch' || fts === 'batch_upload';
  // The batch screen gets the day after the meal as its `end`, so a meal on May 3 passes May 4. A
  // skipped meal is stored as an ordinary entry with the caption "Skipped" and a fixed hour: 8 for
  // breakfast, 19 for dinner and 12 otherwise.
  return (
    <View style={styles.options}>
      <Option
        title="Add your food"
        subtitle="Upload photo or just add text"
        icon="icons/icon_photos.png"
        sign={currentMeal ? undefined : 'controls/add.png'}
        primary={!currentMeal && !hasItems}
        onPress={onDraft}
      />
      {logsByBatch && !currentMeal && (
        <Option
          title="Batch Upload"
          subtitle="Upload all your food photos"
          icon="icons/icon_photos.png"
          sign="controls/add.png"
          onPress={() => navigation.navigate('FoodBatch', { end: date.add(1, 'day') })}
        />
      )}
      {currentMeal && (
        <Option
          title="Take food photo"
          subtitle="If you are about to eat"
          icon="icons/icon_camera.png"
          onPress={() =>
            navigation.navigate('Camera', { food: true, meal, date, fromMeal: true, dateString: date.dayKey() })
          }
        />
      )}
      {skippable && (
        <Option
          title="Didn’t eat anything?"
          subtitle="Set as skipped to keep your streak"
          icon="icons/icon_clock.png"
          sign="controls/close.png"
          busy={adding.saving}
          onPress={() => adding.add({ caption: 'Skipped', time: skippedMealTime({ date, meal }) })}
        />
      )}
    </View>
  );
}

interface OptionProps {
  title: string;
  subtitle: string;
  icon: PictureName;
  /**
   * The small picture at the right end. Without it, that end stays empty unless the row is busy.
   */
  sign?: PictureName;
  primary?: boolean;
  /**
   * Shows a spinner in place of `sign`.
   */
  busy?: boolean;
  onPress: () => void;
}

function Option({ title, subtitle, icon, sign, primary, busy, onPress }: OptionProps) {
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  // Undefined for an ordinary row, so that the icon and the sign each fall back to their own
  // color. In a primary row, both take the color that is meant for a selected background.
  const ink = primary ? colors.onSelected : undefined;
  return (
    <Touchable label={title} onPress={onPress} style={[styles.option, primary && styles.primary]}>
      <View style={[styles.thumbnail, primary && styles.primaryThumbnail]}>
        <Picture name={icon} tint={ink ?? colors.selected} style={styles.icon} />
      </View>
      <View style={styles.words}>
        <Text style={[styles.title, primary && styles.onPrimary]}>{title}</Text>
        <Text style={[styles.subtitle, primary && styles.onPrimary]}>{subtitle}</Text>
      </View>
      {busy ? <Spinner /> : sign && <Picture name={sign} tint={ink ?? colors.textQuiet} style={styles.sign} />}
    </Touchable>
  );
}

/**
 * The primary styles come after the ordinary ones in the style arrays, so they override only the
 * colors and leave the layout alone.
 */
const sheet = defineSheet(({ colors, text }) => ({
  options: { gap: 12, paddingHorizontal: GUTTER, paddingVertical: 18 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: ifSmall(12, 16),
    borderRadius: 18,
    backgroundColor: colors.card,
  },
  primary: { backgroundColor: colors.selected },
  thumbnail: {
    ...square(ifSmall(44, 52)),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.selectedSoft,
  },
  primaryThumbnail: { backgroundColor: 'rgba(255,255,255,0.25)' },
  icon: square(28),
  words: { flex: 1, gap: 2 },
  title: { ...text.heading, fontSize: ifSmall(17, 19) },
  subtitle: { ...text.detail, fontSize: 14, lineHeight: 18 },
  onPrimary: { color: colors.onSelected },
  sign: square(22),
}));
