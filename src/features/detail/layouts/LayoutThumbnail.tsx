/*
 * Draws the entries of the layout strip: a thumbnail with a title for a layout, and a header that
 * introduces a pod of layouts. Both are memoized and report a press through the same callback, the
 * thumbnail with its own slug and item id, the header with the pod's landing layout. A thumbnail's
 * picture is stacked from optional layers. The sizes come from the phone's dimensions and from the
 * widths shared with the strip's position module.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { RemoteImage } from '@/platform/RemoteImage';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  ifSmall,
  medium,
  regular,
  square,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import type { Palette } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { type LayoutEntry, type LayoutPod, type LayoutPodType, pictureOf, type Thumbnail } from './entries';
import { ENTRY_WIDTHS } from './position';

/**
 * The id tells apart entries that share a slug but belong to different items. A pod header leaves
 * it out.
 */
export type OnLayoutPress = (slug: LayoutKey, id?: string) => void;

/**
 * React keeps the key for itself and doesn't hand it to the component, so it is dropped from the
 * props.
 */
interface Props extends Omit<LayoutEntry, 'key'> {
  selected: boolean;
  onLayoutPress: OnLayoutPress;
}

/**
 * The spoken label includes the description only where it is also drawn, so a small entry is
 * announced by its title alone. Memoization helps only if the parent passes a stable
 * onLayoutPress.
 */
export const LayoutThumbnail = memo(function LayoutThumbnail(props: Props) {
  const { slug, itemId, title, description, small, selected, onLayoutPress } = props;
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  // Marks titles that need the longTitle font size. 'Productivity' has 12 characters and counts as
  // long, 'Leaderboard' has 11 and doesn't. A full-size entry with an item id is never marked.
  const long = title.length > 11 && (small || !itemId);
  return (
    <Touchable
      label={small || !description ? title : `${title}: ${description}`}
      role="tab"
      aria-selected={selected}
      underlay={colors.pressed}
      onPress={() => onLayoutPress(slug, itemId)}
      style={[styles.entry, small && styles.smallEntry, selected && styles.selected]}
    >
      <View style={[styles.frame, small && styles.smallFrame]}>
        <Layers {...props} />
        {(slug === 'helix' || slug === 'helix_weight') && <Text style={styles.helix}>HELIX</Text>}
      </View>
      <Text
        numberOfLines={small ? 2 : 1}
        style={[styles.title, small && styles.smallTitle, long && styles.longTitle, selected && styles.selectedTitle]}
      >
        {title}
      </Text>
      {!small && (
        <Text numberOfLines={3} style={[styles.description, selected && styles.selectedDescription]}>
          {description}
        </Text>
      )}
    </Touchable>
  );
});

/**
 * The order of the children is the order of painting. An added photo covers the base picture, the
 * shade darkens both, and the mark, avatar and figure stay readable on top. Moving the shade down
 * would dim them as well. A blurred photo gets a radius of 5, and any other look leaves it sharp.
 */
function Layers({ image, photo, photoLook, mark, avatar, figure }: Thumbnail) {
  const styles = useSheet(sheet);
  return (
    <>
      <Picture name={pictureOf(image)} style={fill} fit="cover" />
      {photo ? (
        <RemoteImage
          source={{ uri: photo }}
          resizeMode="cover"
          blurRadius={photoLook === 'blurred' ? 5 : 0}
          style={fill}
        />
      ) : null}
      {photoLook === 'darkened' && <View style={styles.shade} />}
      {mark && <Picture name={pictureOf(mark)} style={styles.mark} />}
      {avatar ? <RemoteImage source={{ uri: avatar }} style={styles.avatar} /> : null}
      {figure ? <Text style={styles.figure}>{figure}</Text> : null}
    </>
  );
}

/**
 * Names palette colors instead of holding values, so that the tint follows the theme. A type that
 * isn't listed gets 'good'.
 */
const POD_TINTS: Partial<Record<LayoutPodType, keyof Palette>> = {
  weight: 'fair',
  digital: 'selected',
  places: 'selected',
};

/**
 * Pressing the header selects the pod's landing layout. The header is never marked as selected
 * itself, since the thumbnail of that layout shows the selection.
 */
export const LayoutPodHeader = memo(function LayoutPodHeader(
  props: Omit<LayoutPod, 'key'> & { onLayoutPress: OnLayoutPress },
) {
  const { type, image, title, description, landing, onLayoutPress } = props;
  const styles = useSheet(sheet);
  const { colors } = useTheme();
  return (
    <View style={styles.pod}>
      <Touchable
        label={`${title}: ${description}`}
        role="tab"
        aria-selected={false}
        onPress={() => onLayoutPress(landing)}
        style={styles.podBlock}
      >
        <Picture name={image} tint={colors[POD_TINTS[type] ?? 'good']} style={styles.podIcon} />
        <Text style={styles.podTitle}>{title.toUpperCase()}</Text>
        <Text style={styles.podDescription}>{description}</Text>
      </Touchable>
      <Picture name="arrows/arrow_right.png" tint={colors.textQuiet} style={styles.arrow} />
    </View>
  );
});

const { bigPhone, shortPhone } = getSizes();
/** On a short phone, there is only room for the entry's text, so the picture has no height. */
const frameOf = (side: number) => ({ width: side, height: shortPhone ? 0 : side });

/**
 * In an entry, width and right margin add up to ENTRY_WIDTHS.plain, so 108 must be changed in both
 * places. The top padding is chosen in order: none on a short phone, 24 on a big one, and
 * otherwise a value from ifSmall. The colors written as literals here don't change with the theme.
 */
const sheet = defineSheet(({ colors }) => ({
  entry: {
    width: 108,
    marginRight: ENTRY_WIDTHS.plain - 108,
    alignItems: 'center',
    paddingTop: shortPhone ? 0 : bigPhone ? 24 : ifSmall(9, 12),
    paddingBottom: ifSmall(4, 10),
    borderRadius: 14,
  },
  smallEntry: { width: ENTRY_WIDTHS.small, marginRight: 2, justifyContent: 'center' },
  selected: { backgroundColor: colors.panelSoft },
  frame: {
    ...frameOf(ifSmall(38, 58)),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: ifSmall(4, 8),
    borderRadius: 6,
    overflow: 'hidden',
  },
  smallFrame: frameOf(bigPhone ? 48 : ifSmall(34, 40)),
  shade: { ...fill, backgroundColor: 'rgba(0,0,0,0.4)' },
  mark: square(ifSmall(24, 36)),
  avatar: circle(ifSmall(32, 42)),
  figure: { ...textStyle(bold, ifSmall(9, 12), '#4fe3ff'), position: 'absolute', bottom: ifSmall(-1, 0) },
  helix: {
    ...textStyle(bold, ifSmall(7, 9), colors.selected),
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    letterSpacing: 1,
    textAlign: 'center',
    backgroundColor: 'rgba(0,10,20,0.6)',
  },
  title: { ...textStyle(medium, ifSmall(13, 15), '#c3d5e2', ifSmall(16, 19)), textAlign: 'center' },
  smallTitle: { fontSize: ifSmall(11, 13), lineHeight: 16, minHeight: 32 },
  longTitle: { fontSize: ifSmall(12.5, 13) },
  selectedTitle: { color: colors.text },
  description: {
    ...textStyle(regular, ifSmall(11, 12), '#7b93a1'),
    marginTop: 2,
    paddingHorizontal: 5,
    textAlign: 'center',
  },
  selectedDescription: { color: colors.textSoft },

  pod: { width: ENTRY_WIDTHS.pod, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  podBlock: { alignItems: 'flex-end', gap: 2, paddingVertical: 10 },
  podIcon: { ...square(bigPhone ? 42 : 38), marginBottom: 4 },
  podTitle: { ...textStyle(bold, 13, colors.text), letterSpacing: 0.8 },
  podDescription: { ...textStyle(regular, 12, colors.textMuted), maxWidth: 100, textAlign: 'right' },
  arrow: { ...square(20), marginLeft: 6 },
}));
