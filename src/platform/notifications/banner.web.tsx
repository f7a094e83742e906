/*
 * Shows a notification as a banner at the top of the page, one at a time. `remove` holds the
 * function that takes the current layer away. Replacing, pressing and dismissing a banner all go
 * through `hide`, which calls that function and forgets it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { showLayer } from '../frame/layer.web';

interface Props {
  title: string;
  body: string;
  onPress: () => void;
  onClose: () => void;
}

function Banner({ title, body, onPress, onClose }: Props) {
  const [hovered, setHovered] = useState(false);
  return (
    <View style={styles.banner} role="alert">
      <Pressable
        role="button"
        accessibilityLabel={title}
        onPress={onPress}
        onHoverIn={() => setHovered(true)}
        onHoverOut={() => setHovered(false)}
        style={[styles.texts, hovered && styles.hovered]}
      >
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        {body ? (
          <Text style={styles.body} numberOfLines={3}>
            {body}
          </Text>
        ) : null}
      </Pressable>
      <Pressable role="button" accessibilityLabel="Dismiss" onPress={onClose} style={styles.close}>
        <Text style={styles.cross}>×</Text>
      </Pressable>
    </View>
  );
}

let remove: (() => void) | undefined;

/**
 * Does nothing if no banner is shown, so it can be called repeatedly.
 */
function hide(): void {
  remove?.();
  remove = undefined;
}

/**
 * Shows a banner until the user presses or dismisses it, or until another one replaces it. Returns a function that hides
 * it.
 */
export function showBanner({ title, body }: { title: string; body: string }, onPress: () => void): () => void {
  hide();
  // Hides the banner before calling `onPress`. In the other order, a banner shown by `onPress`
  // would be removed at once.
  const handlePress = () => {
    hide();
    onPress();
  };
  const banner = <Banner title={title} body={body} onPress={handlePress} onClose={hide} />;
  remove = showLayer(banner, 'top:10px;left:10px;right:10px;z-index:900');
  return hide;
}

/**
 * With margins of 10 on both sides, the banner fills the width of pages up to 500 pixels, and is
 * centred at 480 on wider ones. It slides in from 120% of its own height above its place: with a
 * single title line it is 50 high (28 padding, 20 text, 2 border) and starts 60 higher, which also
 * covers the top margin of 10.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 480,
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.18)',
    backgroundColor: '#101c29',
    boxShadow: '0 16px 40px rgba(0,0,0,0.55)',
    animationKeyframes: [{ '0%': { transform: 'translateY(-120%)' }, '100%': { transform: 'translateY(0)' } }],
    animationDuration: '260ms',
  } as object,
  texts: { flex: 1, paddingVertical: 14, paddingLeft: 16 },
  hovered: { opacity: 0.85 },
  title: { fontFamily: 'DINPro-Medium', fontSize: 16, lineHeight: 20, color: '#fff' },
  body: { marginTop: 3, fontFamily: 'DINPro-Regular', fontSize: 14, lineHeight: 19, color: '#a9c0cf' },
  close: { width: 48, alignItems: 'center', justifyContent: 'center' },
  cross: { fontSize: 22, lineHeight: 26, color: '#91c9e6' },
});
