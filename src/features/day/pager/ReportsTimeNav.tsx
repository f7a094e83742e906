import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { isIos } from '@/platform/os';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { PAGES, type Page } from './pages';

interface Props {
  active: Page;
  switchTo: (page: Page) => void;
  /** Of the system's text size. */
  multiplier?: number;
  light?: boolean;
  /** Without the week and the month. */
  demo?: boolean;
}

/** The way to each report, over the top of the pages. */
export const ReportsTimeNav = memo(
  function ReportsTimeNav({ active, switchTo, multiplier = 1, light, demo }: Props) {
    return (
      <View role="tablist" style={styles.bar}>
        {PAGES.slice(0, demo ? 2 : 4).map((page) => (
          <Touchable
            key={page}
            role="tab"
            aria-selected={page === active}
            label={page.toUpperCase()}
            onPress={() => switchTo(page)}
            style={styles.button}
            pressedStyle={styles.pressed}
          >
            <Text
              allowFontScaling={false}
              style={[
                styles.label,
                multiplier >= 1.2 && styles.large,
                multiplier >= 1.4 && styles.huge,
                light && styles.light,
                page === active && (light ? styles.activeLight : styles.active),
                page === 'month' && styles.month,
              ]}
            >
              {page.toUpperCase()}
            </Text>
          </Touchable>
        ))}
      </View>
    );
  },
  (before, after) => before.active === after.active && before.light === after.light,
);

const { smallPhone } = getSizes();
const step = (small: number, other: number) => (smallPhone ? small : other);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-around' },
  button: { height: 35, paddingTop: 8, paddingHorizontal: step(12, 14), borderRadius: 4 },
  pressed: { opacity: 0.88, backgroundColor: 'rgba(0,0,0,0.06)' },
  label: {
    fontFamily: fonts.medium,
    fontSize: step(11.5, 13.5),
    lineHeight: 18,
    color: isIos ? 'rgba(205,225,255,0.56)' : 'rgba(255,255,255,0.8)',
  },
  large: { fontFamily: fonts.bold, fontSize: step(12.5, 14.5) },
  huge: { fontSize: step(14.5, 16.5), color: 'rgba(255,255,255,0.88)' },
  light: { color: '#767e96' },
  active: { color: isIos ? 'rgba(255,255,255,0.9)' : 'rgba(255,255,255,1)' },
  activeLight: { color: '#0f42ea' },
  month: { marginHorizontal: 6 },
});
