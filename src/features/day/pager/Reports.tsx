import { memo, useEffect, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { now } from '@/core/time';
import { appState } from '@/platform/appState';
import { Haptics } from '@/platform/haptics';
import { inBrowser, isIos } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';
import { Picture } from '@/shared/picture';
import { defineSheet, ifSmall } from '@/shared/styling';
import { DayReport } from '../report/DayReport';
import type { CommonReportProps } from '../report/types';
import { type Page, REPORT_PAGES } from './pages';
import { ReportsTimeNav } from './ReportsTimeNav';

const { windowWidth, bigPhone, smallPhone, ipx } = getSizes();

/** Today's report and yesterday's, side by side. */
export const Reports = memo(function Reports(props: CommonReportProps) {
  const { light, multiplier } = props;
  const styles = sheet(light);
  const timers = useTimers();
  const scroller = useRef<ScrollView>(null);
  const [active, setActive] = useState<Page>('today');
  const shown = useRef(active);
  const [offsetValue] = useState(() => new Animated.Value(0));

  const [handleActiveSwitch] = useState(() => (page: Page) => {
    scroller.current?.scrollTo({ x: REPORT_PAGES.indexOf(page) * windowWidth, animated: true });
  });
  useEffect(() => {
    // On Android, the pages are measured slightly later. Scrolling has to wait for that.
    if (isIos) handleActiveSwitch('today');
    else timers.after(10, () => handleActiveSwitch('today'));
  }, [handleActiveSwitch, timers]);

  const [handleScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { x: offsetValue } } }], {
      useNativeDriver: !inBrowser,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const page = REPORT_PAGES[Math.round(nativeEvent.contentOffset.x / windowWidth)];
        if (!page) console.log('unknown slide');
        else if (page !== shown.current) {
          shown.current = page;
          setActive(page);
          Haptics.l1();
        }
      },
    }),
  );

  const today = now().startOf('day');
  const pages = [
    { title: 'today', date: today },
    { title: 'yesterday', date: today.subtract(1, 'day') },
  ] as const;
  return (
    <View style={styles.pager}>
      <Animated.ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        style={styles.pages}
        contentContainerStyle={styles.row}
      >
        {pages.map(({ title, date }) => (
          // After midnight, the pages show other days. The key remounts their reports.
          <View key={`${title}${date.dayKey()}`} style={styles.page}>
            <DayReport {...props} title={title} date={date} dateString={date.dayKey()} />
          </View>
        ))}
      </Animated.ScrollView>
      <View pointerEvents="box-none" style={styles.bar}>
        <Picture name="gradients/gradient_top.png" style={styles.shade} />
        <ReportsTimeNav active={active} switchTo={handleActiveSwitch} multiplier={multiplier} light={light} demo />
        <Animated.View
          pointerEvents="none"
          style={[styles.marker, { transform: [{ translateX: offsetValue.interpolate(MARKER_WAY) }] }]}
        >
          <Picture name="arrows/arrow-up.png" style={styles.triangle} />
        </Animated.View>
      </View>
    </View>
  );
}, isSame);

/** The pager doesn't re-render while it is off screen or the app is in the background. */
function isSame(before: CommonReportProps, after: CommonReportProps): boolean {
  if (before.light !== after.light) return false;
  return !(appState.isActive() && (before.isFocused || after.isFocused) && after.showing);
}

/** The marker is under "TODAY" on the first page, and under "YESTERDAY" on the second. */
const MARKER_WAY = {
  inputRange: [0, windowWidth],
  outputRange: [0.25 * windowWidth, 0.7 * windowWidth],
  extrapolate: 'clamp' as const,
};
const LEFT = 24;

const sheet = defineSheet(({ pick }) => ({
  pager: { flex: 1 },
  pages: { position: 'absolute', top: 24, bottom: 0, left: 0, right: 0 },
  // In browsers, the pages would otherwise grow as tall as their reports, which could then not be scrolled.
  row: { height: '100%' },
  page: { width: windowWidth, height: '100%' },
  bar: { position: 'absolute', left: LEFT, right: 12, top: smallPhone ? 0 : ipx ? 9 : 4 },
  shade: {
    position: 'absolute',
    top: 24,
    left: -LEFT,
    width: windowWidth,
    height: bigPhone || ipx ? 42 : 32,
    tintColor: pick('#000', '#fff'),
  },
  marker: { position: 'absolute', left: -LEFT, top: ifSmall(30, 36) },
  triangle: { width: 10, height: 10, opacity: 0.88, tintColor: pick('#fff', '#302bf9') },
}));
