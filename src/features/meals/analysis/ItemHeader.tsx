/*
 * Shows the item's name, time and photo at the top of its page, in light colours whatever the
 * scheme around it. Below the time is either a button to edit the details or, for an imported
 * item, the source of its data. The slanted strip takes the colour of the content below, so the
 * header seems to run into it.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { RemoteImage } from '@/platform/RemoteImage';
import { SlantView } from '@/shared/image';
import { defineSheet, ifSmall, ThemeProvider } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { isImported } from '../items';
import { PADDING } from './styles';

interface Props {
  item: FoodItem;
  /** Whether the photo is large. Nutritionists need a large photo to estimate the amounts of food. */
  large: boolean;
  /** The background colour of the content below the header. */
  ground: string;
  /** The back button covers the header's corner, so the texts are lower. */
  underBack: boolean;
  /**
   * Imported items have no button for this, so it is not called for them.
   */
  onEdit: () => void;
}

export function ItemHeader({ item, large, ground, underBack, onEdit }: Props) {
  // The `ThemeProvider` below affects only the components inside it, not this one, so the sheet is
  // asked for its variant directly.
  const styles = sheet(true);
  const { caption, imageUrl, time } = item;
  // Can be empty. The title then reads "Unlabeled" in a quiet colour, while the label of the
  // button depends on the raw caption.
  const name = TextUtils.foodName(caption);
  // A large photo takes 70% of the width. On a screen 400 wide that leaves 120 for the words, or
  // 104 after the narrow padding of 8 on each side. Without an image the words keep the full
  // width, even if `large` is set.
  const narrow = large && Boolean(imageUrl);
  return (
    <ThemeProvider light>
      <View style={styles.header}>
        <View style={[styles.words, underBack && styles.lowered, narrow && styles.narrowWords]}>
          <Text
            role="heading"
            style={[styles.title, (narrow || (name ?? '').length > 30) && styles.longTitle, !name && styles.unlabeled]}
          >
            {name || 'Unlabeled'}
          </Text>
          <Text style={styles.detail}>{`At ${time.format('h:mm a')}`}</Text>
          {isImported(item) ? (
            <Text style={styles.detail}>{`Data from ${TextUtils.foodName(caption, true) ?? ''}`}</Text>
          ) : (
            <Button
              small
              kind="secondary"
              label={caption ? 'Edit Details' : 'Add description'}
              onPress={onEdit}
              style={styles.edit}
              textStyle={styles.editText}
            />
          )}
        </View>
        {imageUrl ? (
          <RemoteImage source={{ uri: imageUrl }} resizeMode="cover" style={large ? styles.largePhoto : styles.photo} />
        ) : null}
        <SlantView height={22} color={ground} style={styles.slant} />
      </View>
    </ThemeProvider>
  );
}

/**
 * The bottom padding of 36 keeps the words above the slant, which is 22 high. The slant sits one
 * unit below the edge so that no line of the header's background shows under it.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { flexDirection: 'row', marginBottom: 14, backgroundColor: colors.background },
  words: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: 4,
    padding: PADDING,
    paddingTop: 20,
    paddingBottom: 36,
  },
  lowered: { paddingTop: 50 },
  narrowWords: { paddingHorizontal: 8 },
  title: { ...text.heading, maxWidth: '100%', fontSize: ifSmall(16, 21), lineHeight: ifSmall(20, 25) },
  longTitle: { fontSize: ifSmall(14, 16), lineHeight: 20 },
  unlabeled: { color: colors.textQuiet },
  detail: { ...text.caption, color: colors.textMuted },
  edit: { marginTop: 6, paddingHorizontal: ifSmall(8, 12), backgroundColor: colors.selectedSoft },
  editText: { fontSize: ifSmall(12, 14), lineHeight: 16, color: colors.selected },
  photo: { width: ifSmall(160, 188), minHeight: 210 },
  largePhoto: { width: '70%', height: 0.92 * getSizes().windowWidth },
  slant: { position: 'absolute', left: 0, bottom: -1 },
}));
