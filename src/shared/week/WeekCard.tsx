/*
 * Draws one week as a dark card: a header with the dates, a map, a button for each day, and a
 * chart with labels beside it. The map and the chart are web pages whose URLs are built from the
 * username and the first day, while everything around them is native. Row labels and day buttons
 * are laid out separately from the chart page, so they fit it only through matching order and
 * measurements. Presses on a day go to `handleDayPress`; the web views let touches through to
 * whatever holds the card.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ApiClient, path } from '@/core/api';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { User } from '@/core/user/records';
import type { PictureName } from '@/pictures';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, iconStyle, ifSmall, medium, textStyle } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { AuthWebView } from '@/shared/webview';

/**
 * Also tints the gradients at the map's upper and lower edges, so that the map fades into the
 * card. Both uses need the same colour.
 */
const BACKGROUND = '#0f141a';
/**
 * Goes into the URL unchanged after the `?`, so its values must already be encoded.
 */
const MAP_QUERY = 'padding=16&cluster=smart&travel=all&opacity=0.88&label=circles&copy=left&beta=on';

/**
 * The labels of the chart's rows, from the top. The chart itself is a page of the website, with a row for each measure. The
 * temperature has a character of the weather font instead of an icon.
 */
const ROWS: readonly { letters: string; color: string; ink?: string; icon?: PictureName }[] = [
  { letters: 'TEMP', color: '#99920d', ink: '#000' },
  { letters: 'WORK', color: '#468c39', ink: '#000', icon: 'icons/icon_computer.png' },
  { letters: 'STEPS', color: '#2676b4', icon: 'icons/icon_steps.png' },
  { letters: 'SLEEP', color: '#5e2cba', icon: 'icons/icon_sleep.png' },
  { letters: 'HRV', color: '#a5226c', icon: 'icons/icon_heart.png' },
  { letters: 'REST', color: '#a5226c', icon: 'icons/icon_heart.png' },
];

/** Formats a week as "March 2–8" or "March 30–April 5". */
export const formatWeekDates = (start: DateTime, end: DateTime): string =>
  `${start.format('MMMM D')}–${end.format(start.month() === end.month() ? 'D' : 'MMMM D')}`;

export interface WeekCardProps {
  /**
   * The first day. Both web pages are addressed by it, and the chart also gets its day key as
   * `id`.
   */
  start: DateTime;
  /**
   * Affects only the dates in the header and the day buttons. The URLs of the map and the chart
   * don't contain it.
   */
  end: DateTime;
  title?: string;
  viewer: Pick<User, 'username'>;
  /** Called with the start of the day. */
  handleDayPress: (day: DateTime) => void;
  /** The factor by which the chart's texts are enlarged. */
  multiplier?: number;
  /** Rendered over the chart. The chart's width stands for the seven days, so `left: '50%'` is the middle of the week. */
  children?: ReactNode;
}

/**
 * A week: its map, its days, and a chart with a row for each measure. Always dark. The caller adds a frame and handles
 * presses on the card.
 */
export const WeekCard = memo(function WeekCard(props: WeekCardProps) {
  // `memo` compares props by identity, so a new `DateTime` for the same day, an inline handler or
  // inline children render the card again. The web views still get equal strings then, and don't
  // render again for that reason.
  const { start, end, title, viewer, handleDayPress, multiplier = 1, children } = props;
  const styles = sheet();
  const site = ApiClient.getWebviewBase() + path`${viewer.username}/`;
  // Becomes three segments of the path: March 2, 2020 gives `2020/03/02`.
  const first = start.format('YYYY/MM/DD');
  // Order decides what lies on top. In the map, the spot comes first and shows through the
  // transparent web view, and the two edge gradients come last. In the chart, `children` follow
  // the web view and share its parent, so their percentages refer to the chart without the labels.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text allowFontScaling={false} numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text allowFontScaling={false} style={styles.dates}>
            {formatWeekDates(start, end)}
          </Text>
        </View>
        <Text allowFontScaling={false} style={styles.view}>
          VIEW REPORT
        </Text>
        <Picture name="arrows/arrow_right.png" style={styles.arrow} />
      </View>
      <View style={styles.map}>
        <Picture name="gradients/gradient_spot.png" tint="#1b3048" style={fill} />
        <AuthWebView url={`${site}map_webview/${first}/7/?${MAP_QUERY}`} startInLoadingState />
        <Picture name="gradients/gradient_top.png" tint={BACKGROUND} style={[styles.vignette, { top: -1 }]} />
        <Picture name="gradients/gradient_bottom.png" tint={BACKGROUND} style={[styles.vignette, { bottom: -1 }]} />
      </View>
      <View style={styles.days}>
        {TextUtils.getDayRange(start, end).map(({ date, moment }) => (
          <DayButton key={date} day={moment} onPress={handleDayPress} />
        ))}
      </View>
      <View style={styles.stack}>
        <RowLabels />
        <View style={styles.page}>
          <AuthWebView
            url={`${site}stack_webview/${first}/6/?id=${start.dayKey()}&multiplier=${multiplier}`}
            startInLoadingState
          />
          {children}
        </View>
      </View>
    </View>
  );
});

/**
 * Passes its own day to the shared handler. A future day is only dimmed and can still be pressed.
 */
function DayButton({ day, onPress }: { day: DateTime; onPress: (day: DateTime) => void }) {
  const styles = sheet();
  // Today at midnight is not after itself, so today stays bright and tomorrow is the first dimmed
  // day. This is worked out on rendering, so a card left open past midnight keeps its look until
  // it renders again.
  const future = day.isAfter(now().startOf('day'));
  return (
    <Touchable
      label={day.format('dddd, MMMM D')}
      onPress={() => onPress(day)}
      style={[styles.day, future && styles.future]}
    >
      <Text allowFontScaling={false} style={styles.dayNumber}>
        {day.format('DD')}
      </Text>
      <Text allowFontScaling={false} style={styles.weekday}>
        {day.format('ddd').toUpperCase()}
      </Text>
      <Picture name="arrows/arrow-down.png" style={styles.dayArrow} />
    </Touchable>
  );
}

/**
 * The labels share the column's height equally: six in 400 points get about 67 each, margins
 * included. A row added to or removed from `ROWS` therefore shifts all the others against the
 * chart. The letters stand below one another, so the accessibility label supplies the whole word.
 */
function RowLabels() {
  const styles = sheet();
  return (
    <View style={styles.labels}>
      {ROWS.map(({ letters, color, ink = '#fff', icon }) => (
        <View key={letters} style={[styles.label, { backgroundColor: color }]}>
          {icon ? (
            <Picture name={icon} tint={ink} style={styles.labelIcon} />
          ) : (
            <Text allowFontScaling={false} style={[styles.glyph, { color: ink }]}>
              {'\uf00d'}
            </Text>
          )}
          <Text allowFontScaling={false} accessibilityLabel={letters} style={[styles.letters, { color: ink }]}>
            {[...letters].join('\n')}
          </Text>
        </View>
      ))}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => {
  // The map takes 28% of the window's height, for example 224 of 800 points. The chart's height
  // has just two steps, 440 and 400.
  const { windowHeight, ipx, bigPhone } = getSizes();
  // The day buttons must span the same width as the chart below. Their left margin is 8 + 18 + 4 =
  // 30, which equals the stack's margin, the labels' width and the stack's gap together; on the
  // right, both end 8 from the card's edge. Whoever changes the stack's gap has to change the 4 in
  // `days` too. In a card 380 wide, 342 remain, so each of seven days gets about 49.
  const [edge, labelWidth] = [8, 18];
  return {
    card: { borderRadius: 24, overflow: 'hidden', backgroundColor: BACKGROUND, paddingBottom: 14 },
    header: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 18, paddingBottom: 4 },
    titles: { flex: 1 },
    title: textStyle(bold, ifSmall(18, 22)),
    dates: { ...text.detail, color: colors.textSoft },
    view: { ...text.overline, fontSize: 11, color: colors.selected },
    arrow: iconStyle(14, colors.selected),
    map: { height: 0.28 * windowHeight },
    vignette: { position: 'absolute', left: 0, right: 0, height: 36 },
    days: { flexDirection: 'row', marginLeft: edge + labelWidth + 4, marginRight: edge },
    day: { flex: 1, alignItems: 'center', paddingVertical: 6 },
    future: { opacity: 0.3 },
    dayNumber: textStyle(bold, ifSmall(16, 19)),
    weekday: { ...textStyle(medium, 10, colors.textSoft), letterSpacing: 0.6 },
    dayArrow: { ...iconStyle(9, colors.textQuiet), marginTop: 2 },
    stack: { flexDirection: 'row', gap: 4, height: ipx || bigPhone ? 440 : 400, marginHorizontal: edge },
    page: { flex: 1 },
    labels: { width: labelWidth },
    label: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2, marginVertical: 2, borderRadius: 9 },
    labelIcon: iconStyle(11),
    glyph: textStyle(fonts.weather, 9, '#fff', 12),
    letters: { ...textStyle(bold, 8, '#fff', 8), textAlign: 'center' },
  };
});
