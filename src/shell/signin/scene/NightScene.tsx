import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, RadialGradient, Rect, Stop } from 'react-native-svg';

/**
 * The side of the square drawing. The drawing is centred and scaled until it covers the window. What lies outside the
 * window is cut off.
 */
const SIDE = 1000;
const EARTH = { x: 500, y: 1790, radius: 1060 };
const GLOW = 1.22;
/** The position of the horizon, as a fraction of the square's height. */
export const HORIZON = (EARTH.y - EARTH.radius) / SIDE;

/** The stars are placed by a formula, not at random, so that every screen shows the same sky. */
const stars = Array.from({ length: 90 }, (_, i) => {
  const y = ((i * i * 37.7 + i * 91) % 700) + 10;
  return {
    x: (i * 617.3) % SIDE,
    y,
    size: 0.7 + ((i * 7) % 5) * 0.28,
    // Stars fade towards the bright horizon.
    light: (0.18 + ((i * 11) % 7) * 0.08) * (1 - y / 720),
  };
});

interface Props {
  /** Opacity of the scene; forms dim it. */
  strength?: number;
  /** How much higher than usual the horizon is, in thousandths of the height. */
  lift?: number;
}

/** The background of the sign-in screens: the edge of the earth at night, shortly before sunrise. */
export const NightScene = memo(function NightScene({ strength = 1, lift = 0 }: Props) {
  // Each night scene needs gradient ids of its own. In a browser all screens share one document, so the same id could refer
  // to the gradient of a hidden screen, which paints nothing.
  const id = useId();
  return (
    <View style={[StyleSheet.absoluteFill, { opacity: strength }]} pointerEvents="none" aria-hidden>
      <Svg width="100%" height="100%" viewBox={`0 ${lift} ${SIDE} ${SIDE}`} preserveAspectRatio="xMidYMid slice">
        <Defs>
          <LinearGradient id={`sky${id}`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#01040a" />
            <Stop offset="0.5" stopColor="#04111f" />
            <Stop offset="0.78" stopColor="#0a3352" />
          </LinearGradient>
          <RadialGradient id={`glow${id}`} cx="50%" cy="50%" r="50%">
            <Stop offset={0.985 / GLOW} stopColor="#d5f3ff" stopOpacity={0.95} />
            <Stop offset={1.004 / GLOW} stopColor="#6fd3ff" stopOpacity={0.75} />
            <Stop offset={1.022 / GLOW} stopColor="#1f8fd0" stopOpacity={0.42} />
            <Stop offset={1.08 / GLOW} stopColor="#0f5384" stopOpacity={0.2} />
            <Stop offset={1} stopColor="#0a3352" stopOpacity={0} />
          </RadialGradient>
          <RadialGradient id={`earth${id}`} cx="50%" cy="50%" r="50%">
            <Stop offset="0.9" stopColor="#01060c" />
            <Stop offset="0.975" stopColor="#031220" />
            <Stop offset="1" stopColor="#0c3a5c" />
          </RadialGradient>
        </Defs>
        <Rect width={SIDE} height={SIDE} fill={`url(#sky${id})`} />
        <G fill="#dbeeff">
          {stars.map((star) => (
            <Circle key={star.x} cx={star.x} cy={star.y} r={star.size} fillOpacity={star.light} />
          ))}
        </G>
        <Circle cx={EARTH.x} cy={EARTH.y} r={EARTH.radius * GLOW} fill={`url(#glow${id})`} />
        <Circle cx={EARTH.x} cy={EARTH.y} r={EARTH.radius} fill={`url(#earth${id})`} />
      </Svg>
    </View>
  );
});
