/*
 * Draws the header of the coach tab in one of two forms. With `yourCoach` set it shows a dial
 * around the member's photo, with area buttons and a chat button; without it, a welcome text and a
 * wide chat button. Presses go through `links`, which the parent supplies. The styles are built
 * once with fixed colours, so `light` reaches just the slanted frame.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { FittedText } from '@/platform/FittedText';
import { useInsets } from '@/platform/insets';
import { Avatar, FallbackImage } from '@/shared/image';
import { Picture } from '@/shared/picture';
import {
  bold,
  centred,
  circle,
  fill,
  GUTTER,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  square,
  textStyle,
  useTheme,
} from '@/shared/styling';
import { HEADER_HEIGHT, SLANT_HEIGHT, SlantedHeader } from '@/shared/tabFrame';
import { colors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { Badge } from '../Badge';
import type { CoachTabLinks } from './links';

/** Limited, because on a tablet the square would become larger than the header. */
const SQUARE = Math.min(0.82 * getSizes().windowWidth, 400);

/**
 * `SQUARE` is 82% of the window width up to 400: a width of 390 gives 319.8, and from about 488 on
 * it stays at 400. The dial is a multiple of it, so both scale together. Both are computed when
 * the module loads and do not follow a later change of the window.
 */
const DIAL = ifSmall(0.98, 1.08) * SQUARE;

/**
 * `section` is what `links.area` receives and also the React key, so it must be unique. The
 * negative offsets push the buttons 10 points beyond the square.
 */
const AREAS = [
  { label: 'Meditation', section: 'mental', icon: 'icons/icon_heart.png', place: { top: '25%', left: -10 } },
  { label: 'Bodyfat', section: 'metabolic', icon: 'icons/icon_core.png', place: { top: '60%', left: -10 } },
  { label: 'Sleep', section: 'sleep', icon: 'icons/icon_sleep.png', place: { top: '30%', right: -10 } },
  { label: 'Muscle', section: 'strength', icon: 'icons/icon_gym.png', place: { top: '65%', right: -10 } },
] as const;

/**
 * `yourCoach` picks the form of the header. `selectedAI` matters in the form with the dial alone,
 * where it turns the coach's chat into the general one.
 */
interface Props {
  photoUrl?: string;
  yourCoach: string | false;
  selectedAI: boolean;
  unreadChats: number;
  links: CoachTabLinks;
}

/**
 * Accessible label of the chat buttons: "Human Chat, 3 unread", or the name alone for 0.
 */
const chatLabel = (name: string, unread: number) => (unread ? `${name}, ${unread} unread` : name);

/**
 * `memo` compares props by identity, so the parent must keep passing the same `links` object, or
 * the header is drawn again whenever the parent is.
 */
export const CoachHeader = memo(function CoachHeader(props: Props) {
  const { light } = useTheme();
  // The inset is added to both the top padding and the minimum height, so the room for the content
  // does not shrink. The rings start below the inset too and end above the slant, which centres
  // them on the area of the content.
  const { top } = useInsets();
  return (
    <SlantedHeader light={light} style={[styles.frame, { paddingTop: top, minHeight: HEADER_HEIGHT + top }]}>
      <Picture name="gradients/gradient_top.png" tint="#000" style={styles.shade} />
      <View style={[styles.rings, { top }]}>
        {!props.yourCoach && <Picture name="header/rings1.png" style={[styles.dial, styles.faint]} />}
        <Picture name="watermark_rings.png" style={styles.outerRings} />
      </View>
      {props.yourCoach ? <Circle {...props} /> : <Welcome {...props} />}
    </SlantedHeader>
  );
});

/**
 * The photo is keyed by its address, so a new address mounts a fresh image component instead of
 * updating the old one.
 */
function Circle({ photoUrl, yourCoach, selectedAI, unreadChats, links }: Props) {
  // With the AI selected, `coach` is undefined although `yourCoach` is set. The logo, the button's
  // content and the pill's size all follow `coach`, so they switch together to the general Human
  // Chat.
  const coach = yourCoach && !selectedAI ? yourCoach : undefined;
  const name = TextUtils.getCoachName(coach, true);
  return (
    <View style={styles.square}>
      <Picture name="header/rings1.png" style={styles.dial} />
      <Picture name={coach ? 'coach/logo_x.png' : 'coach/logotype.png'} style={coach ? styles.logo : styles.logotype} />
      <FallbackImage key={photoUrl} source={{ uri: photoUrl }} style={styles.member} />
      {AREAS.map(({ label, section, icon, place }) => (
        <Touchable key={section} label={label} onPress={() => links.area(section)} style={[styles.area, place]}>
          <View style={styles.disc}>
            <Picture name={icon} style={iconStyle(26)} />
          </View>
          <Text allowFontScaling={false} style={styles.areaLabel}>
            {label}
          </Text>
        </Touchable>
      ))}
      <Touchable
        label={chatLabel(coach ? `Chat with ${name || 'your coach'}` : 'Human Chat', unreadChats)}
        onPress={links.chat}
        style={[styles.pill, coach ? styles.coachPill : styles.humanPill]}
      >
        {coach ? (
          <>
            <FittedText allowFontScaling={false} style={styles.coachName}>
              {name}
            </FittedText>
            <Avatar uri={TextUtils.getCoachAvatar(coach)} size={42} />
            <Picture name="icons/icon_chat.png" style={iconStyle(28, paleBlue(0.55))} />
          </>
        ) : (
          <>
            <Picture name="icons/icon_chat.png" style={iconStyle(18)} />
            <Text allowFontScaling={false} style={styles.pillText}>
              Human Chat
            </Text>
          </>
        )}
        <Badge count={unreadChats} style={styles.pillBadge} />
      </Touchable>
    </View>
  );
}

/**
 * An empty `photoUrl` hides the avatar, whereas an undefined one still draws it, without an
 * address.
 */
function Welcome({ photoUrl, unreadChats, links }: Props) {
  // Shown just for a count above 0: 1 gives "1 NEW MESSAGE" and 3 gives "3 NEW MESSAGES".
  const news = `${unreadChats} NEW MESSAGE${unreadChats > 1 ? 'S' : ''}`;
  return (
    <View style={styles.welcome}>
      <View style={styles.columns}>
        <Picture name="icons/icon_chat.png" style={iconStyle(ifSmall(52, 68), paleBlue(0.4))} />
        <View style={styles.grow}>
          <Text role="heading" style={styles.title}>
            Let’s get set up!
          </Text>
          <Text style={styles.text}>
            Welcome to Quorvel X! The next step is to choose your coach and set up your tracking. Send us a message if
            you have any questions.
          </Text>
        </View>
      </View>
      <Touchable label={chatLabel('Human Chat', unreadChats)} onPress={links.chat} style={styles.wide}>
        <Picture name="gradients/gradient_radial_top.png" style={styles.wideGlow} />
        {photoUrl !== '' && <Avatar uri={photoUrl} size={ifSmall(30, 42)} />}
        <View style={styles.grow}>
          <Text style={styles.wideTitle}>Human Chat</Text>
          <Text style={styles.wideSubtitle}>{unreadChats > 0 ? news : 'FOR COACHING & SUPPORT'}</Text>
        </View>
        <Picture name="arrows/arrow_white.png" style={square(22)} />
        <Badge count={unreadChats} size={24} style={styles.wideBadge} />
      </Touchable>
    </View>
  );
}

/**
 * Shared by the pill and the wide button, which spread it into their own styles.
 */
const outlined = { borderWidth: 1, borderColor: colors.hairline };
/** Keeps the content above the slanted lower edge of the header. */
const FOOT = SLANT_HEIGHT / 2;

/**
 * Some sizes depend on each other. `coachPill` must hold a name of 42, an avatar of 42, an icon of
 * 28 and two gaps of 6, together 124 of its 140. `wide` has a radius of half its height of 74, and
 * its glow repeats that radius.
 */
const styles = StyleSheet.create({
  frame: { justifyContent: 'center', paddingBottom: FOOT, backgroundColor: '#0d2440' },
  shade: { ...fill, opacity: 0.75 },
  rings: { ...fill, ...centred, bottom: FOOT },
  // Moved down a little, because the centre of the dial is slightly above the middle of the picture.
  dial: { position: 'absolute', ...square(DIAL), opacity: 0.5, transform: [{ translateY: 0.02 * DIAL }] },
  faint: { opacity: 0.07 },
  outerRings: { position: 'absolute', ...square(1.9 * SQUARE), opacity: 0.04 },

  square: { ...square(SQUARE), ...centred, alignSelf: 'center', marginTop: 8 },
  logo: { position: 'absolute', top: 0, ...square(60) },
  logotype: { position: 'absolute', top: 8, width: 150, height: 30 },
  member: { ...circle(100), borderWidth: 2, borderColor: paleBlue(0.7) },
  area: { position: 'absolute', width: 68, alignItems: 'center', gap: 5 },
  disc: { ...circle(50), ...centred, backgroundColor: '#1487e0' },
  areaLabel: textStyle(medium, 13),
  pill: {
    ...centred,
    ...outlined,
    position: 'absolute',
    flexDirection: 'row',
    gap: 6,
    borderRadius: 26,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  coachPill: { top: '76%', width: 140, height: 52 },
  humanPill: { top: '80%', width: 120, height: 40 },
  coachName: { ...textStyle(medium, 12), width: 42, textAlign: 'right' },
  pillText: textStyle(medium, 14),
  pillBadge: { top: -6, right: -3 },

  welcome: { gap: ifSmall(18, 28), paddingHorizontal: GUTTER, paddingVertical: 28 },
  columns: { flexDirection: 'row', alignItems: 'center', gap: ifSmall(14, 20), paddingHorizontal: 4 },
  grow: { flex: 1 },
  title: textStyle(bold, ifSmall(23, 28)),
  text: { ...textStyle(regular, ifSmall(14, 15), paleBlue(0.85), ifSmall(19, 21)), marginTop: 6 },
  wide: {
    ...outlined,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 74,
    paddingHorizontal: 18,
    borderRadius: 37,
    backgroundColor: '#050b14',
  },
  wideGlow: { ...fill, borderRadius: 37, opacity: 0.5 },
  wideTitle: textStyle(medium, 19),
  wideSubtitle: { ...textStyle(medium, 11, colors.textSoft), marginTop: 2, letterSpacing: 1.1 },
  wideBadge: { top: -6, right: 8 },
});
