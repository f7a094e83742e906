/*
 * Draws the picture backgrounds of cards. The three render functions take no arguments and differ
 * only in the picture they name, so a change to the shared helper reaches all of them.
 */
import { View } from 'react-native';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { StatCardStyles as styles } from '@/shared/statcard';

/** A picture over the whole card, behind everything else. */
const background = (picture: PictureName) => (
  <View style={styles.imageBackgroundView}>
    <Picture name={picture} style={styles.imageBackground} />
  </View>
);

export const renderHexBackground = () => background('backgrounds/hex.png');
export const renderHelixBackground = () => background('backgrounds/helix_bg1.jpg');
export const renderGlowBackground = () => background('backgrounds/glow.jpg');
