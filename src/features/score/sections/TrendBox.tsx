/*
 * Draws one chart as a card: a web page with a native header over it and, for some graphs, a
 * button to a guide. The address of the page depends on the viewer, the period and the graph. The
 * page posts its summary to `storeMessage`, which writes it to the map the parent passed in and
 * then forces a redraw, and the next render reads it back under the same key. `openGuide` is
 * shared with the shortcuts of a section, so both open guides in the same way.
 */
import { memo, useCallback, useReducer } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import type { Viewer } from '@/core/user/records';
import type { HomeTabProps } from '@/shared/home';
import { Picture } from '@/shared/picture';
import {
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  square,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { AuthWebView, trendAddress } from '@/shared/webview';
import { Glow } from '../Glow';
import type { Trend } from './sections';

/**
 * Leads from a graph to the slug of its guide. The two often match but don't have to: `calories`
 * opens `tdee` and `runs` opens `cardio`. A graph that is not listed, such as `steps`, gets no
 * guide button.
 */
const GUIDES = createLookupTable({
  sleep: 'sleep',
  hrv: 'hrv',
  alcohol: 'alcohol',
  fiber: 'fiber',
  protein: 'protein',
  calories: 'tdee',
  fasting: 'fasting_tips',
  bodyfat: 'bodyfat_1',
  workouts: 'resistance',
  runs: 'cardio',
  glucose: 'glucose',
});

export interface TrendBoxProps {
  trend: Trend;
  viewer: Viewer;
  /**
   * Part of the page's address and of the key of its summary, so another period loads another page
   * and looks up another summary.
   */
  daysToGoBack: number;
  /**
   * The summaries of the charts, such as "7h on average". Each chart is a web page, which sends its summary to the app. The
   * tab keeps the summaries, so that a chart that is opened again shows its own at once.
   */
  trendMessages: Map<string, string>;
  demo: boolean;
  navigate: HomeTabProps['navigate'];
}

/**
 * The same helper supplies both values: with `true` as second argument its result is used as the
 * address, without it as the title.
 */
export function openGuide(navigate: HomeTabProps['navigate'], slug: string, from: string): void {
  navigate('Content', { url: TextUtils.getGuideInfo(slug, true), title: TextUtils.getGuideInfo(slug), from });
}

/** A web page that draws a chart, below a title and the summary that the page sends to the app. */
export const TrendBox = memo(function TrendBox(props: TrendBoxProps) {
  const { trend, viewer, daysToGoBack, trendMessages, demo, navigate } = props;
  // The defaults apply only to fields that are undefined, so the picture of the graph is looked up
  // only if the trend names no icon.
  const { graph, tint = paleBlue(0.6), small, icon = TextUtils.getDataImage(graph) } = trend;
  const styles = useSheet(sheet);
  // The count itself is not used. The map is changed in place, which React can't notice, so a new
  // state is what makes this memoized component render again and show the summary.
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  // The graph `sleep` over 30 days gives `trend-sleep-30`. Two sections that show the same graph,
  // as sleep and heart do with `hrv`, share one summary. The viewer is not in the key, so a map
  // must hold the summaries of one viewer.
  const key = `trend-${graph}-${daysToGoBack}`;
  const storeMessage = useCallback(
    (message: unknown) => {
      // The page can post anything. Values that aren't text, empty text and the word that
      // JavaScript makes of an undefined value are dropped, so a summary stored earlier stays
      // visible.
      if (typeof message !== 'string' || !message || message === 'undefined') return;
      trendMessages.set(key, message);
      redraw();
    },
    [key, trendMessages],
  );

  const url = trendAddress({ username: viewer.username, days: daysToGoBack, query: { type: graph, bento: 'true' } });
  // Without an address there is no card at all, not even a title. This return has to stay below
  // the hooks, because React needs the same hooks to run on each render.
  if (!url) return null;
  // A title from the section wins over the category's name. Titles of more than 12 characters get
  // the smaller style: "STRESS LEVELS" has 13 and is drawn small, "TOTAL TIME" has 10 and is not.
  const title = (trend.title ?? TextUtils.getCategoryDisplayName(graph)).toUpperCase();
  const summary = trendMessages.get(key);
  const guide = GUIDES.get(graph);
  const guideTitle = TextUtils.getGuideInfo(guide);
  return (
    <View style={styles.card}>
      <Glow tint={tint} opacity={0.12} />
      <View style={styles.chart}>
        {/* Remounts for each period, so that a late message of the old page is not taken for one of the new page. */}
        <AuthWebView
          key={url}
          url={url}
          demo={demo}
          startInLoadingState
          automaticallyAdjustContentInsets={false}
          onMessage={storeMessage}
        />
      </View>
      <View style={styles.header}>
        <View style={styles.iconRoom}>
          <Picture name={icon} style={iconStyle(small ? 24 : 32, tint)} />
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={title.length > 12 ? styles.titleLong : styles.title}>
            {title}
          </Text>
          {summary ? (
            <Text numberOfLines={1} style={styles.summary}>
              {summary}
            </Text>
          ) : null}
        </View>
      </View>
      {guide && guideTitle ? (
        <Touchable
          label={guideTitle}
          hitSlop={8}
          onPress={() => openGuide(navigate, guide, 'trend')}
          style={styles.guide}
        >
          <Text style={styles.guideText}>{guideTitle}</Text>
        </Touchable>
      ) : null}
    </View>
  );
});

/**
 * Measured once when the module loads, so the cards keep their size if the window changes later. A
 * window 400 wide gives cards of 256 by about 237.
 */
const WIDTH = 0.64 * getSizes().windowWidth;

/**
 * The chart starts 42 below the top of the card, while the header is at least 50 high. They
 * overlap a little, and the header is drawn on top because it comes later in the card.
 */
const sheet = defineSheet(() => ({
  card: { width: WIDTH, height: WIDTH / 1.08, borderRadius: 16, overflow: 'hidden', backgroundColor: '#12161f' },
  chart: { ...fill, top: 42, bottom: 4 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 50, paddingHorizontal: 10 },
  iconRoom: { ...square(32), alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
  title: { ...textStyle(medium, ifSmall(13, 15), '#fff', 18), letterSpacing: ifSmall(1, 2.5) },
  titleLong: { ...textStyle(regular, 12, '#fff', 18), letterSpacing: ifSmall(0.2, 1.2) },
  summary: textStyle(regular, ifSmall(11, 12), paleBlue(0.7)),
  guide: {
    position: 'absolute',
    left: 8,
    bottom: 8,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: paleBlue(0.14),
    backgroundColor: '#05070b',
  },
  guideText: textStyle(medium, 11, paleBlue(0.88)),
}));
