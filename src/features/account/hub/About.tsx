/*
 * Renders the block that closes the account screen: a logo over animated rings, two paragraphs and
 * a row of links to social profiles. It takes no props and holds no state, so AccountScreen starts
 * and stops the animation simply by mounting and unmounting it.
 */
import { Text, View } from 'react-native';
import { ApiClient } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { followUs } from '@/shared/follow';
import { Picture } from '@/shared/picture';
import { defineSheet, fill, square, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';

/**
 * Built once when the module loads, so each render hands the web view the same address.
 */
const RINGS = ApiClient.quorvelUri('logo_webview/', { autostart: 'on', rings: 'on', color: 'light' });

export function About() {
  const styles = useSheet(sheet);
  // The rings come before the picture, so the logo of 50 points is drawn on top of the web view
  // that fills the square of 120.
  return (
    <View style={styles.about}>
      <View style={styles.logo}>
        <View style={styles.rings}>
          <AuthWebView lasting url={RINGS} scrollable={false} bounces={false} />
        </View>
        <Picture name="watermark.png" style={square(50)} />
      </View>
      <Text role="heading" style={styles.title}>
        Know your days, and make them better
      </Text>
      <Text style={styles.paragraph}>
        Quorvel is built by a small team of coaches, engineers and designers. We make tools to track your life and be
        healthier.
      </Text>
      <Text style={styles.paragraph}>
        Looking after your health should not feel like a chore. Our aim is to notice early what helps you and what harms
        you.
      </Text>
      <Text style={styles.follow}>Follow us online</Text>
      <View style={styles.links}>
        <IconActionButton image="logos/instagram.jpg" text="Instagram" onPress={() => followUs('instagram')} />
        <IconActionButton image="logos/twitter.png" text="Twitter" onPress={() => followUs('twitter')} />
      </View>
    </View>
  );
}

/**
 * The caption ignores the system's font scale, so large text settings can't widen the columns of
 * the row. Screen readers get the same text through the label.
 */
function IconActionButton({ image, text, onPress }: { image: PictureName; text: string; onPress: () => void }) {
  const styles = useSheet(sheet);
  return (
    <Touchable
      role="link"
      label={text}
      underlay="rgba(0,0,0,0.1)"
      pressedOpacity={0.7}
      onPress={onPress}
      style={styles.link}
    >
      <Picture name={image} style={styles.linkImage} />
      <Text allowFontScaling={false} style={styles.linkText}>
        {text}
      </Text>
    </Touchable>
  );
}

/**
 * For a link on a big phone, the logo and padding need 42 + 2 × 14 = 70 points, so the minimum
 * width of 88 decides until the caption is wider than 60. With the smaller padding of 8, that
 * limit is 72.
 */
const sheet = defineSheet(({ colors, text }) => ({
  about: { alignItems: 'center', gap: 10, paddingTop: 12 },
  logo: { ...square(120), alignItems: 'center', justifyContent: 'center' },
  rings: { ...fill, opacity: 0.4 },
  title: { ...text.heading, textAlign: 'center' },
  paragraph: { ...text.detail, maxWidth: 320, textAlign: 'center' },
  follow: { ...text.overline, marginTop: 18 },
  links: { flexDirection: 'row' },
  link: { alignItems: 'center', gap: 6, minWidth: 88, padding: getSizes().bigPhone ? 14 : 8, borderRadius: 12 },
  linkImage: { ...square(42), borderRadius: 10 },
  linkText: { ...text.caption, fontSize: 12, color: colors.textMuted },
}));
