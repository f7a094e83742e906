/*
 * Provides the rounded card and the heading from which boxes of the food tab are built. FoodBox
 * paints a glow first and its children over it, and FoodBoxHeader goes among those children. Both
 * read the same sheet, and BOX_MARGIN is exported so that cards with their own frame can line up
 * with these.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import {
  bold,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  regular,
  square,
  textStyle,
  useSheet,
} from '@/shared/styling';

/**
 * Worked out once, when the module loads, and then the same for every card.
 */
export const BOX_MARGIN = ifSmall(4, getSizes().bigPhone ? 12 : 8);

/** A card of the food tab's list. */
export function FoodBox({ children }: { children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.box}>
      <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
      {children}
    </View>
  );
}

interface HeaderProps {
  title: string;
  subtitle: string;
  icon?: PictureName;
  tw: boolean;
}

/**
 * With tw false the heading is reduced: the subtitle is dropped, the title takes the quieter style
 * and the icon shrinks from 36 to 32. The icon's cell stays 42 wide, so the title starts at the
 * same place either way.
 */
export function FoodBoxHeader({ title, subtitle, icon = 'icons/icon_food.png', tw }: HeaderProps) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.header}>
      <View style={styles.cell}>
        <Picture name={icon} style={[styles.icon, !tw && square(32)]} />
      </View>
      <View style={styles.titles}>
        <Text role="heading" style={tw ? styles.title : styles.quietTitle}>
          {title}
        </Text>
        {tw && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
    </View>
  );
}

const sheet = defineSheet(({ colors, pick }) => ({
  box: {
    minHeight: 50,
    gap: 10,
    marginHorizontal: BOX_MARGIN,
    marginTop: 16,
    padding: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: pick('#0a131e', colors.backgroundRaised),
  },
  glow: { ...fill, height: 240, tintColor: pick('#1b3650', '#dcebf7') },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 4 },
  cell: { ...square(42), alignItems: 'center', justifyContent: 'center' },
  icon: { ...iconStyle(36, colors.textSoft), opacity: 0.65 },
  titles: { flex: 1, gap: 2 },
  title: textStyle(bold, ifSmall(15, 18), colors.text),
  quietTitle: { ...textStyle(medium, ifSmall(14, 16), colors.text), opacity: 0.8 },
  subtitle: textStyle(regular, ifSmall(10, 12), colors.textMuted),
}));
