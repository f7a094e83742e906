import { useEffect, useState } from 'react';
import { Animated, AppState, Easing, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { getSizes } from '@/core/screen/ScreenSizes';
import { inBrowser } from '@/platform/os';
import { useIsScreenFocused } from '@/shared/navigation';
import { fill, medium, textStyle } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';
import { MOMENTS, type Moment } from './dayMoments';

/** The side of the square that the dial fills, in the units of the drawing. */
const SIDE = 400;
const CENTRE = SIDE / 2;
const RINGS = [176, 160, 144];
const TICKS = 190;
const SECONDS_EACH = 4.2;
/** How long each `Moment` takes to fade in, and to fade out, as a fraction of the time for which it is shown. */
const FADE = 0.12;

function point(hour: number, radius: number): string {
  const angle = (hour / 24) * 2 * Math.PI - Math.PI / 2;
  return `${(CENTRE + radius * Math.cos(angle)).toFixed(1)} ${(CENTRE + radius * Math.sin(angle)).toFixed(1)}`;
}

function arc([from, to]: readonly [number, number], radius: number): string {
  return `M${point(from, radius)}A${radius} ${radius} 0 ${to - from > 12 ? 1 : 0} 1 ${point(to, radius)}`;
}

const ticks = Array.from({ length: 96 }, (_, quarter) => {
  const length = quarter % 24 === 0 ? 12 : quarter % 4 === 0 ? 7 : 3;
  return `M${point(quarter / 4, TICKS)}L${point(quarter / 4, TICKS - length)}`;
}).join('');

const everyArc = MOMENTS.flatMap((moment) => moment.spans.map((span) => arc(span, RINGS[moment.ring] ?? 0))).join('');

/**
 * The rotation of the hand. While "7.8 hours asleep" is shown, the hand sweeps over the hours of sleep on the dial. Then it
 * skips to the hours of the next `Moment`.
 */
const handTurns = (() => {
  const inputRange: number[] = [];
  const outputRange: string[] = [];
  let reached = Number.NEGATIVE_INFINITY;
  for (const [i, { spans }] of MOMENTS.entries()) {
    const hours = spans.flat();
    const from = Math.max(reached, Math.min(...hours));
    reached = Math.max(...hours);
    inputRange.push(i + FADE / 2, i + 1 - FADE / 2);
    outputRange.push(`${from * 15}deg`, `${reached * 15}deg`);
  }
  return { inputRange, outputRange };
})();

/**
 * The animation of the logged-out screen: a hand goes round a 24-hour dial and shows what a day was made of. As a vector
 * drawing it is sharp on every screen, and visible from the first frame.
 */
export function DayFilm() {
  const [reel] = useState(() => new Animated.Value(0));
  const isFocused = useIsScreenFocused();

  // Stops while another screen covers this one: in a browser, lists render no further rows while an animation runs.
  useEffect(() => {
    if (!isFocused) return;
    reel.setValue(0);
    const running = Animated.loop(
      Animated.timing(reel, {
        toValue: MOMENTS.length,
        duration: MOMENTS.length * SECONDS_EACH * 1000,
        easing: Easing.linear,
        useNativeDriver: !inBrowser,
      }),
    );
    running.start();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') running.stop();
      if (state !== 'active') return;
      // Without the reset, iOS and Android would from then on repeat only the part of the animation that was left, and
      // browsers would not continue at all.
      running.reset();
      running.start();
    });
    return () => {
      subscription.remove();
      running.stop();
    };
  }, [reel, isFocused]);

  const turn = reel.interpolate(handTurns);
  return (
    <View
      style={styles.film}
      pointerEvents="none"
      accessible
      accessibilityRole="image"
      accessibilityLabel="See what your days are made of"
    >
      <View style={styles.dial}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${SIDE} ${SIDE}`}>
          <Circle cx={CENTRE} cy={CENTRE} r={TICKS} fill="#020913" fillOpacity={0.7} />
          <Path d={ticks} stroke="#cde1ff" strokeOpacity={0.3} strokeWidth={1} />
          {RINGS.map((radius) => (
            <Circle
              key={radius}
              cx={CENTRE}
              cy={CENTRE}
              r={radius}
              fill="none"
              stroke="#cde1ff"
              strokeOpacity={0.07}
              strokeWidth={9}
            />
          ))}
          <Path d={everyArc} fill="none" stroke="#5b8db3" strokeOpacity={0.34} strokeWidth={9} strokeLinecap="round" />
        </Svg>
        {MOMENTS.map((moment, i) => (
          <MomentLayer key={moment.label} moment={moment} index={i} reel={reel} />
        ))}
        <Animated.View style={[styles.layer, { transform: [{ rotate: turn }] }]}>
          <Svg width="100%" height="100%" viewBox={`0 0 ${SIDE} ${SIDE}`}>
            <Path d={`M${point(0, 196)}L${point(0, 136)}`} stroke="#fff" strokeWidth={2} strokeLinecap="round" />
          </Svg>
        </Animated.View>
      </View>
      <Text style={styles.headline} allowFontScaling={false}>
        See what your days are made of
      </Text>
    </View>
  );
}

function MomentLayer({ moment, index, reel }: { moment: Moment; index: number; reel: Animated.Value }) {
  const opacity = reel.interpolate({
    inputRange: [index, index + FADE, index + 1 - FADE, index + 1],
    outputRange: [0, 1, 1, 0],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.layer, styles.moment, { opacity }]}>
      <View style={styles.layer}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${SIDE} ${SIDE}`}>
          {moment.spans.map((span) => (
            <Path
              key={span[0]}
              d={arc(span, RINGS[moment.ring] ?? 0)}
              fill="none"
              stroke={moment.color}
              strokeWidth={9}
              strokeLinecap="round"
            />
          ))}
        </Svg>
      </View>
      <Text style={styles.value} allowFontScaling={false}>
        {moment.value}
      </Text>
      <Text style={styles.label} allowFontScaling={false}>
        {moment.label}
      </Text>
    </Animated.View>
  );
}

const { windowWidth, windowHeight, ipx, bigPhone } = getSizes();
const height = windowHeight * (ipx ? 0.77 : 0.88);
const side = Math.min(windowWidth - 40, height * 0.58, 560);

const styles = StyleSheet.create({
  film: { position: 'absolute', top: ipx ? 42 : 8, left: 0, right: 0, height, alignItems: 'center' },
  dial: { width: side, height: side, marginTop: height * (ipx || bigPhone ? 0.1 : 0.04) },
  headline: {
    marginTop: side * 0.09,
    ...textStyle(medium, side * 0.068, colors.text, side * 0.09),
    textAlign: 'center',
  },
  layer: fill,
  moment: { alignItems: 'center', justifyContent: 'center' },
  value: textStyle(medium, side * 0.205, colors.text, side * 0.23),
  label: { fontFamily: fonts.regular, fontSize: Math.max(14, side * 0.05), color: colors.textSoft },
});
