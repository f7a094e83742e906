/*
 * Draws a single element of a composed card, chosen by its slug. `DodedodezElement` looks the slug
 * up in `DRAWINGS` and passes the data and the background on to the drawing found there. Most
 * drawings are built from a few shared shapes: `Titles`, `Figure`, `RouteMap` and `Panel`. `inkOn`
 * adapts the text of the first two to the background. Drawings whose main value is missing, such
 * as a route without points, render nothing.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { path } from '@/core/api';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { TextUtils } from '@/core/text/TextUtils';
import { distanceWithLongUnit } from '@/features/cards/entries/words';
import type { PictureName } from '@/pictures';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { settings } from '@/settings';
import { Picture } from '@/shared/picture';
import { bold, dropShadow, fill, iconStyle, medium, system, textShadow, textStyle } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { AuthWebView } from '@/shared/webview';
import { EnlargedWebPage } from './DodedodezBackground';
import { BASE_WIDTH, type Background, type ElementSlug, isFood } from './design';
import type { ComposerData } from './useComposerData';

interface Props {
  data: ComposerData;
  background?: Background;
}

/**
 * Colours for small text. Foods have no entry, because `inkOn` deals with them before it looks
 * here.
 */
const ACCENTS: Partial<Record<Background, string>> = {
  dark_map: '#1494e4',
  satellite: '#43fa83',
  light_map: '#dfffea',
  photo: 'rgba(255,255,255,0.9)',
};

/** Returns text styles that are readable on a background. */
function inkOn(background?: Background): { large?: TextStyle; small: TextStyle } {
  // Food backgrounds get dark small text and a fainter shadow under the large text.
  if (isFood(background)) return { large: { textShadowColor: 'rgba(0,0,0,0.1)' }, small: { color: '#39515c' } };
  // An undefined `large` leaves the shadow of the base style as it is; over a photo it is replaced
  // by a wider, darker one. A missing background, or one without an accent, falls back to the pale
  // blue.
  return {
    large: background === 'photo' ? { textShadowColor: 'rgba(0,0,0,0.4)', textShadowRadius: 8 } : undefined,
    small: { color: (background && ACCENTS[background]) ?? 'rgba(235,245,255,0.88)', ...textShadow(0.2) },
  };
}

function Watermark({ background }: Props) {
  const tint = background === 'dark_map' ? 'rgba(75,140,180,0.5)' : 'rgba(255,255,255,0.55)';
  return (
    <>
      <Picture name="watermark.png" tint={isFood(background) ? '#39515c' : undefined} style={styles.mark} />
      <Picture name="watermark_rings.png" tint={tint} fit="contain" style={fill} />
    </>
  );
}

function Titles({ title, subtitle, background }: { title?: string; subtitle?: string; background?: Background }) {
  // The ink comes after the base style in each array below, so its colours and shadows win.
  const ink = inkOn(background);
  return (
    <View style={styles.column}>
      <FittedText numberOfLines={2} style={[styles.big, ink.large]}>
        {title}
      </FittedText>
      <Text style={[styles.small, ink.small]}>{subtitle}</Text>
    </View>
  );
}

interface FigureProps {
  /**
   * The value first, then its unit. Further words are ignored.
   */
  words: readonly (string | undefined)[];
  background?: Background;
  glyph?: string;
}

/** A value over its unit. Renders nothing for a text without a separate unit, such as "200m". */
function Figure({ words: [value, label], background, glyph }: FigureProps) {
  const ink = inkOn(background);
  // Tests for undefined, not for an empty text: the weather passes an empty summary, and its
  // temperature must still appear.
  if (label === undefined) return null;
  return (
    <View style={styles.column}>
      {glyph && <Text style={styles.glyph}>{glyph}</Text>}
      <Text style={[styles.value, ink.large]}>{value}</Text>
      <Text style={[styles.label, ink.small]}>{label.toUpperCase()}</Text>
    </View>
  );
}

function Country({ data: { location }, background }: Props) {
  if (!location.country) return null;
  // A country without a known code keeps its name and merely loses the flag.
  const code = PlacesHelpers.getCountryCodes().get(location.country);
  return (
    <View style={styles.countryRow}>
      {code && (
        <RemoteImage source={{ uri: `${settings.mediaHost}images/places/flags/${code}.png` }} style={styles.flag} />
      )}
      <FittedText style={[styles.country, inkOn(background).large]}>{location.country}</FittedText>
    </View>
  );
}

/**
 * Added to the end of the page's query. The plain line adds nothing, so no tiles are requested for
 * it.
 */
const GROUNDS = {
  line: '',
  satellite: `&tiles=${settings.serviceSatelliteTiles}&opacity=0.98`,
  light: `&light=true&tiles=${settings.lightMapTiles}&opacity=0.92`,
  dark: `&tiles=${settings.darkMapTiles}&opacity=0.92`,
};

function RouteMap({ data: { points, viewer }, ground }: Props & { ground: keyof typeof GROUNDS }) {
  // The whole route is passed in the URL, so its points are thinned out first.
  const list = TextUtils.samplePoints(points).map(({ lat, lon }) => `[${lat?.toFixed(5)},${lon?.toFixed(5)}],`);
  // Each point has become a text with five decimals, which keeps the URL short: a latitude of
  // 48.1234567 and a longitude of 2.5 give "[48.12346,2.50000],".
  if (!list.length) return null;
  const page = path`${viewer.username ?? ''}/point-draw/`;
  const url = `${settings.websiteBase}${page}?color=ffffff&padding=2&points=[${list.join('')}]${GROUNDS[ground]}`;
  const map = <AuthWebView url={url} startInLoadingState />;
  // The line is drawn without a frame and fills its element.
  if (ground === 'line') return <View style={fill}>{map}</View>;
  // Two views are needed, because on iOS a view that clips its content also clips its own shadow.
  // The outer one casts the shadow, and the inner one rounds the corners.
  return (
    <View style={[styles.map, ground === 'satellite' && styles.deepShadow]}>
      <View style={styles.mapClip}>{map}</View>
    </View>
  );
}

interface PanelProps {
  icon: PictureName;
  heading: string;
  background?: Background;
  children: ReactNode;
}

function Panel({ icon, heading, background, children }: PanelProps) {
  // The panel is shaded over every background but the dark map, and stays clear if none is chosen.
  return (
    <View style={[styles.panel, background && background !== 'dark_map' && styles.shaded]}>
      <View style={styles.headingRow}>
        <Picture name={icon} style={styles.headingIcon} />
        <Text style={styles.heading}>{heading}</Text>
      </View>
      {children}
    </View>
  );
}

function Music({ data: { songs }, background }: Props) {
  // Cuts to six songs first and then drops those without a cover, so fewer than six may remain.
  // With 10 songs, two of the first six lacking art, four covers appear under a heading that still
  // counts 10.
  const withArt = songs.slice(0, 6).filter(({ art }) => art);
  // An artist's name of up to 11 characters, or a missing one, leaves room for two lines of the
  // song's title. From 12 characters on, the title gets one line.
  return (
    <Panel icon="icons/icon_music.png" heading={`LISTENED TO ${songs.length} SONGS`} background={background}>
      <View style={styles.songs}>
        {withArt.map(({ id, art, artist, name }) => (
          <View key={id} style={styles.song}>
            <RemoteImage source={{ uri: art }} style={styles.art} />
            <Text numberOfLines={2} style={styles.artist}>
              {TextUtils.songNameFormat(artist)}
            </Text>
            <Text numberOfLines={(artist?.length ?? 0) < 12 ? 2 : 1} style={styles.songTitle}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </Panel>
  );
}

function Heart({ data: { heart, sport }, background }: Props) {
  // Without a maximum the number is left blank, and the rest of the heading stays.
  const heading = `HEART RATE REACHED ${heart.maxHeartrate?.bpm ?? ''} BPM`;
  return (
    <Panel icon="icons/icon_heart.png" heading={heading} background={background}>
      <View style={styles.band}>
        <EnlargedWebPage page={path`heartsport_webview/${sport.id ?? ''}/?base=dark`} />
      </View>
    </Panel>
  );
}

/**
 * Makes a drawing from a function that picks the words, so that a plain figure needs one line in
 * the table below. Texts such as "12 min" are split at the space into value and unit, while
 * calories come with a fixed unit and lose their decimals: 312.8 becomes "312".
 */
const figure =
  (wordsOf: (data: ComposerData) => FigureProps['words']) =>
  ({ data, background }: Props) => <Figure words={wordsOf(data)} background={background} />;

/**
 * The record type demands an entry for every slug, so a new element doesn't compile until it has a
 * drawing. The entries are created once with the module; a function made during rendering would be
 * a new component each time, and its web page would load again.
 */
const DRAWINGS: Record<ElementSlug, (props: Props) => ReactNode> = {
  watermark: Watermark,
  basics: ({ data, background }) => <Titles title={data.title} subtitle={data.subtitle} background={background} />,
  // Within the United States the state is shown under the city, elsewhere the country.
  city: ({ data: { city, location }, background }) => (
    <Titles
      title={city}
      subtitle={location.country === 'United States' ? location.state : location.country}
      background={background}
    />
  ),
  country: Country,
  distance: figure(({ sport, viewer }) => distanceWithLongUnit(sport.meters, viewer).split(/\s/)),
  duration: figure(({ sport }) => TextUtils.durationFormat(sport.duration).split(/\s/)),
  pace: figure(({ sport, viewer }) => [
    TextUtils.formattedPace(sport.meters, sport.duration, ':', viewer),
    TextUtils.runPaceUnits(viewer),
  ]),
  calories: figure(({ calories }) => [String(Math.trunc(calories)), 'CALORIES']),
  weather: ({ data: { weather, viewer }, background }) => (
    <Figure
      glyph={TextUtils.weatherIcon(weather)}
      words={[TextUtils.temperatureFormat(weather, viewer), weather?.summary ?? '']}
      background={background}
    />
  ),
  mapline: (props) => <RouteMap {...props} ground="line" />,
  satellite: (props) => <RouteMap {...props} ground="satellite" />,
  lightmap: (props) => <RouteMap {...props} ground="light" />,
  darkmap: (props) => <RouteMap {...props} ground="dark" />,
  music: Music,
  heart: Heart,
};

/**
 * Props are compared shallowly, so `data` has to keep its identity between renders for the memo to
 * help. A different slug brings a different component and therefore remounts the drawing.
 */
export const DodedodezElement = memo(function DodedodezElement({ slug, ...props }: Props & { slug: ElementSlug }) {
  const Drawing = DRAWINGS[slug];
  return <Drawing {...props} />;
});

const lifted = textShadow(0.3, 1, 5);

/**
 * Most text sizes are fractions of `BASE_WIDTH`, so they follow the width for which cards are
 * designed. A song takes at most a quarter of the row: two covers leave half of it empty, and six
 * share it evenly.
 */
const styles = StyleSheet.create({
  mark: { width: '44%', height: '44%' },
  column: { alignSelf: 'stretch', paddingHorizontal: 8 },
  big: { ...textStyle(bold, 0.07 * BASE_WIDTH, '#fff', 0.074 * BASE_WIDTH), ...lifted, paddingBottom: 3 },
  small: textStyle(medium, 0.05 * BASE_WIDTH, '#fff', 0.055 * BASE_WIDTH),
  value: { ...textStyle(bold, 0.08 * BASE_WIDTH, '#fff', 0.08 * BASE_WIDTH), ...lifted, marginBottom: 3 },
  label: { ...textStyle(bold, 0.03 * BASE_WIDTH, '#fff', 0.032 * BASE_WIDTH), letterSpacing: 1.5 },
  glyph: textStyle(fonts.weather, 0.064 * BASE_WIDTH, 'rgba(255,255,255,0.8)', 0.082 * BASE_WIDTH),

  countryRow: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 8 },
  flag: { width: 42, height: 28, borderRadius: 4 },
  country: {
    ...textStyle(medium, 0.06 * BASE_WIDTH, '#fff', 0.062 * BASE_WIDTH),
    ...lifted,
    flex: 1,
    maxWidth: '90%',
    paddingVertical: 4,
  },

  map: { ...fill, ...dropShadow(0.5, 2, 8), borderRadius: 32 },
  deepShadow: { shadowOpacity: 0.9 },
  mapClip: { flex: 1, borderRadius: 32, overflow: 'hidden' },

  panel: { alignSelf: 'stretch', gap: 6, paddingVertical: 12, borderRadius: 32 },
  shaded: { backgroundColor: 'rgba(0,0,0,0.42)' },
  headingRow: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20 },
  headingIcon: iconStyle(22, '#bfe3ff'),
  heading: { ...textStyle(bold, 12, '#fff', 14), letterSpacing: 0.88 },
  songs: { flexDirection: 'row', paddingHorizontal: 16 },
  song: { flex: 1, maxWidth: '25%', alignItems: 'center', gap: 2 },
  art: { width: '90%', aspectRatio: 1, borderRadius: 4, marginBottom: 2 },
  artist: { ...textStyle(medium, 0.024 * BASE_WIDTH, '#fff', 0.028 * BASE_WIDTH), textAlign: 'center' },
  songTitle: {
    ...textStyle(system, 0.019 * BASE_WIDTH, 'rgba(255,255,255,0.6)', 0.02 * BASE_WIDTH),
    textAlign: 'center',
  },
  band: { height: 80, marginLeft: 28, marginRight: 16, overflow: 'hidden' },
});
