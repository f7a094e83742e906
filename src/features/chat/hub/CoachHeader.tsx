/*
 * Draws the top of a coaching screen: a title, four tappable circles, connecting lines, a hexagon
 * and a back button. Without an area, the circles, the lines and the hexagon's icon are left out,
 * and the title falls back to "Coach" over a green hexagon. A press on a circle hands its section
 * to the parent through `onSection`, while the back button uses the navigation directly. Circles
 * and lines are separate rows that line up only because both use the same order, side padding and
 * quarter-width columns.
 */
import { Text, View } from 'react-native';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { windowSize } from '@/platform/window';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import {
  bold,
  centred,
  circle,
  defineSheet,
  fill,
  GUTTER,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  square,
  textStyle,
} from '@/shared/styling';
import { IconButton, Touchable } from '@/shared/ui';
import type { CoachingArea } from './coachingAreas';

/**
 * From left to right, and also the picture file names. The index decides which style a line gets,
 * so the order must match that of the area's circles.
 */
const LINES = ['line1', 'line2', 'line3b', 'line4'] as const;
/**
 * The hexagon moves up by 116, so it starts 130 - 116 = 14 below the top of this strip. Inner
 * lines span from 52 above that top to 52 below it, outer ones from 12 above to 92 below. All of
 * them thus end lower than the hexagon's top edge. The 116 is not derived from this height, so
 * change both together.
 */
const BAND = 130;
/** These icons have no margin inside their square, so they are drawn smaller than the others. */
const FULL_ICONS: readonly PictureName[] = ['icons/icon_heart_big.png', 'icons/icon_food.png'];
/**
 * Assumes exactly four places, counted from 0. Circles and lines both use it, so that a lowered
 * circle gets the matching line.
 */
const isOuter = (place: number) => place === 0 || place === 3;

/** Four kinds of data in an arc, from which lines lead down to the area's hexagon. */
export function CoachHeader({ area, onSection }: { area?: CoachingArea; onSection: (section: string) => void }) {
  const styles = sheet();
  const navigation = useNavigation();
  return (
    <View>
      <Text role="heading" style={styles.title}>
        {area?.title ?? 'Coach'}
      </Text>
      {area && (
        <>
          <View style={styles.circles}>
            {area.circles.map(([label, icon, section], place) => {
              const outer = isOuter(place);
              // The label is also the React key, so labels must be unique within an area.
              return (
                <Touchable
                  key={label}
                  label={label}
                  onPress={() => onSection(section)}
                  style={[styles.item, outer && styles.outer]}
                >
                  <Text numberOfLines={1} style={[styles.label, !outer && styles.innerLabel]}>
                    {label}
                  </Text>
                  <View style={styles.circle}>
                    <Picture name="gradients/gradient_top.png" tint="rgba(50,90,130,0.4)" style={styles.filling} />
                    <Picture name={icon} style={FULL_ICONS.includes(icon) ? styles.smallIcon : styles.icon} />
                  </View>
                </Touchable>
              );
            })}
          </View>
          <View style={styles.band}>
            {LINES.map((line, place) => (
              <Picture
                key={line}
                name={`healthscore/${line}.png`}
                tint="rgba(80,108,150,0.28)"
                style={isOuter(place) ? styles.outerLine : styles.line}
              />
            ))}
          </View>
        </>
      )}
      <View style={[styles.hexagon, area && styles.pulledUp]}>
        <Picture name="insights/hex.png" tint={area?.color ?? '#3cd185'} style={styles.filling} />
        {area && <FittedText style={styles.word}>{area.word}</FittedText>}
        {area && <Picture name={area.icon} style={styles.areaIcon} />}
        <Text style={styles.word}>COACH</Text>
      </View>
      <IconButton
        label="Back"
        icon="arrows/arrow_left.png"
        tint="rgba(255,255,255,0.64)"
        hitSlop={12}
        onPress={() => navigation.goBack()}
        style={styles.back}
      />
    </View>
  );
}

const sheet = defineSheet(() => {
  // Sizes follow the window: at a width of 400, a circle measures 64, the outer circles sit 52
  // lower, and the hexagon measures 232. An outer line takes up 32% - 2 × 3.5% = 25% of the row,
  // as much as an inner one, so the four still fill it exactly.
  const { width } = windowSize();
  return {
    title: { ...textStyle(bold, 18), paddingVertical: 21, textAlign: 'center' },
    back: { position: 'absolute', top: 12, left: GUTTER },
    circles: { zIndex: 1, flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: '2%' },
    item: { flex: 1, alignItems: 'center', gap: 8 },
    outer: { marginTop: width * 0.13 },
    label: textStyle(medium, 15, paleBlue(0.8)),
    innerLabel: { fontSize: 14 },
    circle: { ...circle(width * 0.16), ...centred, overflow: 'hidden', backgroundColor: '#11171d' },
    filling: { ...fill, width: '100%', height: '100%' },
    icon: iconStyle(ifSmall(32, 38), paleBlue(0.65)),
    smallIcon: iconStyle(26, paleBlue(0.65)),
    band: { height: BAND, flexDirection: 'row', paddingHorizontal: '2%', pointerEvents: 'none' },
    line: { width: '25%', height: BAND * 0.8, marginTop: -BAND * 0.4 },
    // The outer circles are lower and further from the hexagon. So their lines start lower, and are wider.
    outerLine: { width: '32%', height: BAND * 0.8, marginTop: -12, marginHorizontal: '-3.5%' },
    hexagon: { ...square(width * 0.58), ...centred, alignSelf: 'center', pointerEvents: 'none' },
    pulledUp: { marginTop: -116 },
    word: {
      ...textStyle(bold, ifSmall(13, 15.5), 'rgba(255,255,255,0.88)'),
      letterSpacing: ifSmall(2, 2.5),
      textAlign: 'center',
    },
    areaIcon: iconStyle(width * 0.58 * 0.42, 'rgba(255,255,255,0.92)'),
  };
});
