/*
 * Rebuilds the app's stat cards from the shared styles, first as small swatches of each colour
 * class and then as three full cards for heart rate, weight and an empty day. Card supplies the
 * background, gradient and watermarks for a colour, and the content goes in as children. The
 * figures and dates are fixed samples, except for the weight chart, which is a web page loaded for
 * the viewer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';
import { Picture } from '@/shared/picture';
import { S, StatCardStyles as styles } from '@/shared/statcard';
import { AuthWebView } from '@/shared/webview';
import { Specimen } from './Specimen';

/**
 * "as const" keeps the exact names, so the style keys built from them can be type-checked: "Red"
 * gives backgroundCardRed and backgroundGradientRed. A new class needs both of those styles and an
 * entry in rings.
 */
const classes = ['Dark', 'Green', 'Yellow', 'Orange', 'Red', 'Black', 'Bright', 'White', 'Light'] as const;
type ColorClass = (typeof classes)[number];
/**
 * Ring styles do not follow the class names, and four colours share lightRings, so the pairs are
 * written out by hand.
 */
const rings = {
  Dark: styles.darkRings,
  Green: styles.lightRings,
  Yellow: styles.lightRings,
  Orange: styles.lightRings,
  Red: styles.lightRings,
  Black: styles.blackRings,
  Bright: styles.blueRings,
  White: styles.superWhiteRings,
  Light: styles.whiteRings,
};

/**
 * Order matters, as later siblings are painted over earlier ones: the gradient lies under the
 * content, and the watermarks come after it. Without children it is a bare background, which is
 * how the swatches use it.
 */
function Card({ color, children }: { color: ColorClass; children?: ReactNode }) {
  return (
    <View style={[styles.container, styles.backgroundCard, styles[`backgroundCard${color}`]]}>
      <View style={styles.backgroundGradient}>
        <Picture
          name="gradients/gradient_radial_dirty.png"
          style={[styles.backgroundGradientImage, styles[`backgroundGradient${color}`]]}
        />
      </View>
      {children}
      <Picture name="watermark_rings.png" style={[styles.watermarkRings, rings[color]]} />
      <Picture name="watermark.png" style={styles.watermarkG} />
    </View>
  );
}

/**
 * Swatches and full cards go through the same Card, so a change to a colour class shows in both.
 * The web view's address is websiteBase followed directly by the username, with no slash added,
 * and base=dark is passed along to go with the Dark card around it.
 */
export default function Cards() {
  return (
    <View style={local.list}>
      <View style={local.classes}>
        <Specimen name="Colour classes">
          <View style={local.swatches}>
            {classes.map((color) => (
              <View key={color} style={local.swatch}>
                <View style={local.small}>
                  <Card color={color} />
                </View>
              </View>
            ))}
          </View>
        </Specimen>
      </View>
      <Card color="Red">
        <View style={styles.heartLatest}>
          <Picture name="icons/icon_heart.png" style={styles.heartLatestIcon} />
          <Text style={styles.heartBigNumber}>64</Text>
          <Text style={styles.heartBpmLabel}>bpm</Text>
          <Text style={styles.heartTimestamp}>5 min ago</Text>
          <Text style={styles.heartSource}>from Oura</Text>
        </View>
        <View style={styles.heartRange}>
          <Extreme label="MIN –" bpm={47} at="4:12 AM" />
          <Extreme label="MAX +" bpm={162} at="7:40 AM" />
        </View>
      </Card>
      <Card color="Dark">
        <View style={[styles.topTitle, styles.weightTopTitle, styles.topTitleWithBorder]}>
          <Picture name="icons/icon_scale.png" style={styles.weightIconImage} />
          <Text style={[styles.h1, styles.lightText]}>Bodyweight</Text>
          <Text style={[styles.h3, styles.h3smaller, styles.lightText]}>POUNDS OVER PAST MONTH</Text>
        </View>
        <View style={styles.weightWebviewContainerShorter}>
          <AuthWebView
            url={`${settings.websiteBase}${UserStore.getViewer()?.username}/weight_webview/30/?base=dark`}
            startInLoadingState
            style={styles.webview}
          />
        </View>
        <View style={styles.weightTimeTicks}>
          {['Dec 3', 'Dec 11', 'Dec 18', 'Now'].map((label) => (
            <View key={label} style={styles.weightTimeTick}>
              <Picture name="arrows/arrow-up.png" style={styles.weightTimeArrowImage} />
              <Text style={styles.weightTimeTickText}>{label}</Text>
            </View>
          ))}
        </View>
      </Card>
      <Card color="Black">
        <View style={[styles.container, styles.emptyStateInfo]}>
          <View style={styles.emptyStateIcon}>
            <Picture name="icons/icon_steps.png" style={styles.emptyStateIconImage} />
          </View>
          <View style={styles.emptyStateTextArea}>
            <Text style={styles.emptyStateTitleText}>No steps synced</Text>
            <Text style={styles.emptyStateInfoText}>You don’t have any step data for this day.</Text>
            <View style={styles.emptyStateActionButton}>
              <Text style={styles.emptyStateActionButtonText}>Refresh</Text>
            </View>
          </View>
        </View>
      </Card>
    </View>
  );
}

/**
 * The side is picked from the label's first letters: "MIN –" takes heartMin, and any label that
 * does not start with MIN takes heartMax. Changing the wording of the label can therefore change
 * the style.
 */
function Extreme({ label, bpm, at }: { label: string; bpm: number; at: string }) {
  return (
    <View style={label.startsWith('MIN') ? styles.heartMin : styles.heartMax}>
      <Text style={styles.heartRangeLabel}>{label}</Text>
      <View style={styles.heartRangeValue}>
        <Text style={styles.heartMediumNumber}>{bpm}</Text>
        <Text style={styles.heartRangeBpmLabel}>bpm</Text>
      </View>
      <Text style={styles.heartRangeTimestamp}>at {at}</Text>
    </View>
  );
}

/**
 * The list reaches 14 beyond its parent on both sides, and classes takes those 14 back, so only
 * the full cards are wider. A transform does not change the room a view takes in layout, so each
 * swatch has a fixed size and cuts off the rest. Scaling by 112 / S turns a length of S into 112,
 * and the top left origin keeps the shrunken card in the swatch's corner instead of its middle.
 */
const local = StyleSheet.create({
  list: { gap: 16, marginHorizontal: -14 },
  classes: { marginHorizontal: 14 },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  swatch: { width: 112, height: 112, overflow: 'hidden', borderRadius: 8 },
  small: { transform: [{ scale: 112 / S }], transformOrigin: 'top left' },
});
