/*
 * Builds the three cards that offer meditations or breathwork. Each render function passes its
 * title, pictures and shape to the same `Card`, and its own content as children. Two of them fill
 * the card with a list from the carousel, while the live class has just a button and a line of
 * text. Buttons open the `Content` screen through the `navigate` function from the props. They are
 * plain functions that return an element, so the caller picks one without adding a component.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { settings } from '@/settings';
import { Picture } from '@/shared/picture';
import { textShadow } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { renderBreathworkList, renderMeditationsList, type SessionProps } from './carousel';

export interface CardProps extends SessionProps {
  /** The card stands inside another box. */
  nested?: boolean;
}

/**
 * What differs from card to card. The children follow below the header, in the height that the
 * shape leaves.
 */
interface Frame {
  title: string;
  background: PictureName;
  /**
   * Drawn in white whatever its own colours are, because the style tints it.
   */
  icon: PictureName;
  /** The aspect ratio: width divided by height. */
  shape: number;
  nested?: boolean;
  children: ReactNode;
}

/**
 * Two boxes are needed: the inner one clips the picture to the round corners, and on iOS the same
 * clipping would cut off the shadow, so the outer one casts it. The height follows from the width,
 * not from the content, and content that doesn't fit is cut off.
 */
function Card({ title, background, icon, shape, nested, children }: Frame) {
  return (
    <View style={[styles.shadow, nested && styles.nested]}>
      <View style={[styles.card, { aspectRatio: shape }]}>
        <Picture name={background} fit="cover" style={StyleSheet.absoluteFill} />
        <View style={styles.header}>
          <View style={styles.badge}>
            <Picture name={icon} style={styles.icon} />
          </View>
          <Text style={styles.title}>{title}</Text>
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * A nested card is a little taller for its width: at 310 wide it is 200 high, instead of 189.
 */
export const renderAcross = (props: CardProps): ReactElement => (
  <Card
    title="Mindfulness & Meditations"
    background="coach/meditation.jpg"
    icon="coach/icon_meditation.png"
    shape={props.nested ? 1.55 : 1.64}
    nested={props.nested}
  >
    {renderMeditationsList(props)}
  </Card>
);

/**
 * The intro button is positioned absolutely, so it takes no room from the list. It comes after the
 * list in order to be drawn on top, in the corner beside the title.
 */
export function renderBreathwork(props: CardProps): ReactElement {
  // No slash is added in between, so the setting has to end with one.
  const video = `${settings.mediaStorage}content/breathwork/intro_before.mp4`;
  return (
    <Card
      title="Breathwork"
      background="coach/breathwork.jpg"
      icon="coach/icon_breathwork.png"
      shape={1.64}
      nested={props.nested}
    >
      {renderBreathworkList(props)}
      <Touchable
        label="Intro Video"
        style={[styles.pill, styles.intro]}
        onPress={() => props.navigate('Content', { video, title: 'Breathwork 101', tall: true })}
      >
        <Text style={styles.introText}>Intro Video</Text>
      </Touchable>
    </Card>
  );
}

/**
 * Takes only what it needs from the props, as it shows no list of sessions. That is also why its
 * shape is the flattest of the three.
 */
export function renderLiveBreathwork({ navigate, nested }: CardProps): ReactElement {
  // Asked for at each render, so the link follows the base address that the client has at that
  // time. The path needs a base that ends with a slash.
  const url = `${ApiClient.getWebviewBase()}x/breathwork/1/`;
  return (
    <Card
      title="Live Breathwork"
      background="coach/breathwork3.jpg"
      icon="coach/icon_breathwork2.png"
      shape={2.16}
      nested={nested}
    >
      <Touchable
        label="Sign up for the next session"
        style={[styles.pill, styles.signUp]}
        onPress={() => navigate('Content', { url, title: 'Add to Calendar', calendar: true })}
      >
        <Text style={styles.signUpText}>Sign up for the next session</Text>
      </Touchable>
      <Text style={styles.line}>{'Join the Quorvel community for a live\u00a0meditation & breathwork class'}</Text>
    </Card>
  );
}

/**
 * Read once, when the module loads, and before the styles that depend on it. A later change of the
 * screen size doesn't alter them.
 */
const { smallPhone } = getSizes();

const styles = StyleSheet.create({
  shadow: {
    marginHorizontal: 8,
    borderRadius: 28,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.3,
    shadowRadius: 12,
  },
  nested: { marginHorizontal: 0 },
  card: { width: '100%', borderRadius: 28, overflow: 'hidden', backgroundColor: 'rgba(10,20,34,0.8)' },
  header: { flexDirection: 'row', alignItems: 'center', padding: smallPhone ? 10 : 14 },
  badge: {
    width: 36,
    height: 36,
    borderRadius: 18,
    marginRight: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  icon: { width: 22, height: 22, tintColor: '#fff' },
  title: {
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 15 : 16,
    lineHeight: smallPhone ? 18 : 20,
    color: '#fff',
    textShadowColor: 'rgba(0,10,20,0.4)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  pill: { borderRadius: 20, backgroundColor: 'rgba(255,255,255,0.88)' },
  intro: { position: 'absolute', top: 18, right: 16, paddingHorizontal: 12, paddingVertical: 6 },
  introText: { fontFamily: fonts.medium, fontSize: 12, color: '#15303f' },
  signUp: { marginHorizontal: 24, marginTop: smallPhone ? 0 : 4, paddingVertical: smallPhone ? 7 : 11 },
  signUpText: { fontFamily: fonts.medium, fontSize: 14, color: '#15303f', textAlign: 'center' },
  line: {
    fontFamily: fonts.system,
    fontSize: 10,
    fontWeight: '500',
    color: 'rgba(255,255,255,0.9)',
    textAlign: 'center',
    marginTop: smallPhone ? 6 : 10,
    marginHorizontal: 16,
    ...textShadow(0.8),
  },
});
