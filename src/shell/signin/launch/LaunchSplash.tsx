import { useId } from 'react';
import { Text, View } from 'react-native';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { LaunchStyles as styles } from './LaunchStyles';
import { LogoMark } from './LogoMark';

/** The radii of the rings around the halo. Each ring is fainter than the one inside it. */
const RINGS = [92, 138, 196, 266];
const GLOW = 560;

/**
 * The logo in its halo, with the tagline. It has the same position on every launch screen, so that they look like one. As
 * it counts as a picture, its text ignores the system's font scale.
 */
export function LaunchSplash() {
  const glow = useId();
  return (
    <View style={styles.logoBlock} pointerEvents="none">
      <View style={styles.glow}>
        <Svg width={GLOW} height={GLOW} viewBox={`0 0 ${GLOW} ${GLOW}`}>
          <Defs>
            <RadialGradient id={glow} cx="50%" cy="50%" r="50%">
              <Stop offset="0" stopColor="#1c6ea6" stopOpacity={0.42} />
              <Stop offset="0.45" stopColor="#0f3f66" stopOpacity={0.16} />
              <Stop offset="1" stopColor="#000" stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Circle cx={GLOW / 2} cy={GLOW / 2} r={GLOW / 2} fill={`url(#${glow})`} />
          {RINGS.map((radius, i) => (
            <Circle
              key={radius}
              cx={GLOW / 2}
              cy={GLOW / 2}
              r={radius}
              fill="none"
              stroke="#cde1ff"
              strokeOpacity={0.1 - i * 0.022}
              strokeWidth={1}
              strokeDasharray={i % 2 ? '1 7' : undefined}
            />
          ))}
        </Svg>
      </View>
      <View style={styles.halo}>
        <LogoMark size={42} />
      </View>
      <View style={styles.tagline} accessible accessibilityRole="image" accessibilityLabel="Quorvel: your life as data">
        <Text style={styles.taglineName} allowFontScaling={false}>
          Quorvel
        </Text>
        <Text style={styles.taglineText} allowFontScaling={false}>
          Your life as data
        </Text>
      </View>
    </View>
  );
}
