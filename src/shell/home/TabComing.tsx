/*
 * Fills a tab with a placeholder: an icon in a round halo over a tinted glow, and a sentence that
 * the tab is coming. The tab only selects the icon and the start of the sentence, while `light`
 * selects the colors.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import type { HomeTab } from '@/shared/home';
import { Picture } from '@/shared/picture';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';

/**
 * Each `line` must end in "is" or "are", because the component appends "moving in here soon." on a
 * second line. As a `Record` over `HomeTab`, the table fails the type check if a tab is left out.
 */
const COMING: Record<HomeTab, { icon: PictureName; line: string }> = {
  academy: { icon: 'nav/life_icon.png', line: 'Your life at a glance is' },
  reports: { icon: 'nav/reports_icon.png', line: 'Your daily reports are' },
  places: { icon: 'nav/places_icon.png', line: 'The places of your life are' },
  insights: { icon: 'nav/hex_icon.png', line: 'Your health score is' },
  food: { icon: 'nav/food_icon.png', line: 'Your meals are' },
  coaching: { icon: 'nav/coach_icon.png', line: 'Your coach is' },
};

/** Keeps the place of a tab that has no screen yet. */
export function TabComing({ tab, light }: { tab: HomeTab; light: boolean }) {
  const styles = sheet(light);
  const { icon, line } = COMING[tab];
  return (
    <View style={styles.room}>
      <Picture name="gradients/gradient_radial_top.png" style={styles.glow} />
      <View style={styles.halo}>
        <Picture name={icon} style={styles.icon} />
      </View>
      <Text style={styles.line}>{`${line}\nmoving in here soon.`}</Text>
    </View>
  );
}

/**
 * The circle and its icon are both derived from this size. At 124, the radius is 62 and the icon
 * is about 52 wide; at 96, they are 48 and about 40.
 */
const HALO = ifSmall(96, 124);

const sheet = defineSheet(({ colors, pick }) => ({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 36 },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: '70%', tintColor: pick('#123450', '#bfe3f7') },
  halo: {
    width: HALO,
    height: HALO,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HALO / 2,
    borderWidth: 1,
    borderColor: pick('rgba(145,201,230,0.28)', 'rgba(44,106,140,0.2)'),
    backgroundColor: pick('rgba(12,30,48,0.72)', 'rgba(255,255,255,0.8)'),
  },
  icon: { width: HALO * 0.42, height: HALO * 0.42, tintColor: colors.selected },
  line: {
    marginTop: 26,
    fontFamily: fonts.regular,
    fontSize: ifSmall(17, 20),
    lineHeight: ifSmall(23, 27),
    textAlign: 'center',
    color: colors.textSoft,
  },
}));
