/*
 * Draws the key button for the password field and passes each press on to its caller, which does
 * the lookup.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { Touchable } from '@/shared/ui';
import { PLACEHOLDER, loginEmailStyles as styles } from './styles';

/** Fills the form from the person's password manager. */
export function PasswordKey({ onPress }: { onPress: () => void }) {
  // With hitSlop the icon answers touches in an area of 24 + 2 * 10 = 44 each way.
  return (
    <Touchable label="Use a saved login" onPress={onPress} hitSlop={10} style={styles.key}>
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" stroke={PLACEHOLDER} strokeWidth={2}>
        <Circle cx={7.5} cy={15.5} r={4.5} />
        <Path d="M10.8 12.2L20 3M16 7l3 3" strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Touchable>
  );
}
