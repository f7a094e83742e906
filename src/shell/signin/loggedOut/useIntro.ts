import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { inBrowser } from '@/platform/os';

function run(progress: Animated.Value, duration: number, delay: number) {
  const easing = Easing.out(Easing.exp);
  return Animated.timing(progress, { toValue: 1, duration, delay, easing, useNativeDriver: !inBrowser });
}

function rising(progress: Animated.Value) {
  const along = (outputRange: number[]) =>
    progress.interpolate({ inputRange: [0, 0.4, 1], outputRange, extrapolate: 'clamp' });
  return { opacity: along([0, 0, 1]), transform: [{ translateY: along([12, 12, 0]) }] };
}

function prepare() {
  const launch = new Animated.Value(0);
  const header = new Animated.Value(0);
  const content = new Animated.Value(0);
  return {
    start: () => Animated.parallel([run(launch, 1440, 280), run(header, 1920, 480), run(content, 1440, 720)]).start(),
    splash: {
      opacity: launch.interpolate({ inputRange: [0, 1], outputRange: [1, 0], extrapolate: 'clamp' }),
      transform: [{ translateY: launch.interpolate({ inputRange: [0, 1], outputRange: [0, -12] }) }],
    },
    background: {
      opacity: launch.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0, 1], extrapolate: 'clamp' }),
    },
    /** Fades in after the splash has faded out, because both have text in the same place. */
    film: {
      opacity: launch.interpolate({ inputRange: [0, 0.93, 1], outputRange: [0, 0, 1], extrapolate: 'clamp' }),
    },
    header: rising(header),
    content: rising(content),
  };
}

export type Intro = ReturnType<typeof prepare>;

/** Fades the splash out and the page in, as soon as it is known that nobody is signed in. */
export function useIntro(ready: boolean): Intro {
  const [intro] = useState(prepare);
  useEffect(() => {
    if (ready) intro.start();
  }, [ready, intro]);
  return intro;
}
