/*
 * Draws the logo as an open white ring with a gradient-filled tail painted over its gap, both in a
 * square of 42 units that `size` scales.
 */
import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

/** The logo: a full dial that forms the letter Q. */
export function LogoMark({ size }: { size: number }) {
  // Gives each logo its own gradient id, so that several can be shown at once.
  const tail = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 42 42">
      <Defs>
        <LinearGradient id={tail} x1="24" y1="22" x2="40" y2="40" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#8fe0ff" />
          <Stop offset="1" stopColor="#29befc" />
        </LinearGradient>
      </Defs>
      <Path d="M27.26 34.26A16 16 0 1 1 35.22 24.94" fill="none" stroke="#fff" strokeWidth={4.6} />
      <Path d="M24.5 21H30.2L40 40H33.6Z" fill={`url(#${tail})`} />
    </Svg>
  );
}
