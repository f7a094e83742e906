/*
 * Supplies the frame of a tour slide, its small explanatory text and its main button. The frame
 * scrolls a head and the slide's own content, and puts an optional foot after the scrolling part
 * as a sibling, so the parent has to stack the two. Hint is used in that head, and is exported so
 * that slides can repeat the same text style elsewhere. All three components read one sheet.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { textColorOn } from '@/core/text/colors';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Page, Touchable, UnscaledText } from '@/shared/ui';

interface SlideProps {
  /**
   * 'logo.png' is special: it gets the larger style with rounded corners, while other pictures get
   * the plain icon style.
   */
  icon: PictureName;
  title: string;
  /**
   * Part of the head, so `untitled` hides it together with the title. An empty string adds no
   * element, and so no extra gap.
   */
  hint?: string;
  /** Makes the title invisible, but keeps its space. */
  untitled?: boolean;
  /** Below the content, and always visible, while the content scrolls. */
  foot?: ReactNode;
  children: ReactNode;
}

export function SlideLayout({ icon, title, hint, untitled, foot, children }: SlideProps) {
  const styles = useSheet(sheet);
  return (
    <>
      <Page contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        <View aria-hidden={untitled} style={[styles.head, untitled && styles.unseen]}>
          <Picture name={icon} style={icon === 'logo.png' ? styles.logo : styles.icon} />
          <UnscaledText role="heading" style={styles.title}>
            {title}
          </UnscaledText>
          {hint ? <Hint text={hint} /> : null}
        </View>
        {children}
      </Page>
      {foot ? <View style={styles.foot}>{foot}</View> : null}
    </>
  );
}

export function Hint({ text }: { text: string }) {
  const styles = useSheet(sheet);
  return <Text style={styles.hint}>{text}</Text>;
}

interface ButtonProps {
  label: string;
  subtext?: string;
  /**
   * Give solid colours as hex codes: a value that doesn't start with # gets white text, however
   * light it is.
   */
  color: string;
  onPress: () => void;
  /** Shown instead of the arrow. */
  sign?: ReactNode;
}

export function ContinueButton({ label, subtext, color, onPress, sign }: ButtonProps) {
  const styles = useSheet(sheet);
  // Colours that are not hex codes are transparent. They only darken the slide, so white text can be read on them.
  const ink = { color: color.startsWith('#') ? textColorOn(color, true) : '#fff' };
  // `label` is both drawn and handed to Touchable. Any falsy `sign`, not just a missing one, falls
  // back to the arrow.
  return (
    <Touchable
      label={label}
      onPress={onPress}
      pressedOpacity={0.75}
      style={[styles.button, { backgroundColor: color }]}
    >
      <View style={styles.words}>
        <Text style={[styles.label, ink]}>{label}</Text>
        {subtext ? <Text style={[styles.subtext, ink]}>{subtext}</Text> : null}
      </View>
      {sign || <Picture name="arrows/arrow_white.png" style={iconStyle(20)} />}
    </Touchable>
  );
}

/**
 * Keeps the content at most 480 wide and centred. At a window width of 800, each side gets (800 -
 * 480) / 2 = 160; at 390 the result is -45, so the minimum of 20 or 24 wins. It is computed once,
 * when the module loads, so a later change of the window doesn't alter it.
 */
const side = Math.max(ifSmall(20, 24), (getSizes().windowWidth - 480) / 2);

/**
 * `page` and `foot` share `side`, so their edges line up. `words` may shrink, which lets a long
 * label wrap instead of pushing the arrow out of the button.
 */
const sheet = defineSheet(({ text }) => ({
  page: {
    justifyContent: 'center',
    gap: ifSmall(12, 22),
    paddingHorizontal: side,
    paddingTop: ifSmall(22, 48),
    paddingBottom: 12,
  },
  head: { alignItems: 'center', gap: ifSmall(4, 10) },
  unseen: { opacity: 0 },
  logo: { width: ifSmall(56, 84), height: ifSmall(56, 84), marginBottom: 10, borderRadius: ifSmall(14, 22) },
  icon: iconStyle(ifSmall(28, 44)),
  title: { ...text.title, fontSize: ifSmall(20, 27), lineHeight: ifSmall(25, 33), textAlign: 'center' },
  hint: {
    ...text.detail,
    fontSize: ifSmall(13, 15),
    lineHeight: ifSmall(17, 21),
    textAlign: 'center',
    color: 'rgba(255,255,255,0.88)',
  },
  foot: { gap: ifSmall(4, 10), paddingHorizontal: side, paddingTop: 6, paddingBottom: ifSmall(12, 24) },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    minHeight: ifSmall(46, 56),
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: 30,
    // Needed because one of the buttons has nearly the same colour as its slide.
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.28)',
  },
  words: { flexShrink: 1, alignItems: 'center' },
  label: { ...text.label, fontFamily: bold, fontSize: ifSmall(17, 19), textAlign: 'center' },
  subtext: text.caption,
}));
