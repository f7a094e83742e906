import { memo } from 'react';
import { Text, View } from 'react-native';
import { isIos } from '@/platform/os';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { type Page, REPORT_PAGES } from './pages';

interface Props {
  active: Page;
  switchTo: (page: Page) => void;
  /** The system's font scale. */
  multiplier?: number;
  light?: boolean;
  /** The demo has no week and no month. */
  demo?: boolean;
}

/** The buttons for the reports, above the pages. */
export const ReportsTimeNav = memo(
  function ReportsTimeNav({ active, switchTo, multiplier = 1, light, demo }: Props) {
    const styles = sheet(light);
    return (
      <View role="tablist" style={styles.bar}>
        {REPORT_PAGES.slice(0, demo ? 2 : 4).map((page) => (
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
                page === active && styles.active,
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

const sheet = defineSheet(({ pick }) => ({
  bar: { flexDirection: 'row', justifyContent: 'space-around' },
  button: { height: 35, paddingTop: 8, paddingHorizontal: ifSmall(12, 14), borderRadius: 4 },
  pressed: { opacity: 0.88, backgroundColor: 'rgba(0,0,0,0.06)' },
  label: {
    fontFamily: fonts.medium,
    fontSize: ifSmall(11.5, 13.5),
    lineHeight: 18,
    color: pick(isIos ? 'rgba(205,225,255,0.56)' : 'rgba(255,255,255,0.8)', '#767e96'),
  },
  large: { fontFamily: fonts.bold, fontSize: ifSmall(12.5, 14.5) },
  huge: { fontSize: ifSmall(14.5, 16.5), color: pick('rgba(255,255,255,0.88)', '#767e96') },
  active: { color: pick(isIos ? 'rgba(255,255,255,0.9)' : 'rgba(255,255,255,1)', '#0f42ea') },
  month: { marginHorizontal: 6 },
}));
