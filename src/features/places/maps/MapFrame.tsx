import { type ReactNode, useDeferredValue, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Place } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import { useInsets } from '@/platform/insets';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { useTimers } from '@/shared/hooks/useTimers';
import { JourneyMap, type LngLat, MapView, type MapViewProps } from '@/shared/map';
import { Picture } from '@/shared/picture';
import { fill, ThemeProvider } from '@/shared/styling';
import { Screen } from '@/shared/ui';
import { Dropdown } from '../parts/Dropdown';
import { FloatingBack } from '../parts/FloatingBack';
import { MAP_BACKGROUND, useMapStyle } from './mapStyle';

const DARK = { ground: '#111b25', glow: '#3c7ead', vignette: '#111b25', depth: 0.44 };
const THEMES = new Map([
  ['dark', DARK],
  ['satellite', { ground: '#102730', glow: '#8ceae5', vignette: '#000', depth: 0.6 }],
  ['light', { ground: '#cadbe4', glow: '#fff', vignette: '#e5f2f9', depth: 0.4 }],
]);
const OPTIONS = [...THEMES.keys()].map((value) => ({ value, label: TextUtils.titleCase(value) }));

interface Props extends Pick<MapViewProps, 'travels' | 'startZoom' | 'endZoom' | 'centerOn' | 'centerOnTravel'> {
  places: readonly Place[];
  /** The positions to which the map zooms. If missing or empty, it zooms to everything that it shows. */
  focus?: readonly LngLat[];
  /** Identifies what the map shows. When it changes, the list of map styles closes. */
  subject?: string;
  /** Called when the screen's transition has ended and the map appears. */
  onShown?: () => void;
  /** Shown over the map if there are no places and travels. */
  empty?: ReactNode;
  /** The panel under the map. */
  children?: ReactNode;
}

/** A map that fills the screen, in the style that was chosen for all maps. */
export function MapFrame({ focus, subject, onShown, empty, children, ...map }: Props) {
  const timers = useTimers();
  const { top, bottom } = useInsets();
  const [style, chooseStyle] = useMapStyle();
  const [placeSelected, setPlaceSelected] = useState<Place>();
  const covered = useMemo(() => ({ top: top + 84 }), [top]);
  const [loading, setLoading] = useState(true);
  const show = useEffectEvent(() => {
    setLoading(false);
    onShown?.();
  });
  useEffect(() => {
    timers.after(480, () => show());
  }, [timers]);

  // Rendering the places of a year takes long. It is deferred, so that the pressed button responds at once.
  const drawn = {
    places: useDeferredValue(map.places),
    travels: useDeferredValue(map.travels),
    focus: useDeferredValue(focus),
  };

  const theme = THEMES.get(style ?? '') ?? DARK;
  const light = style === 'light';
  return (
    <Screen background={MAP_BACKGROUND} edges="none">
      {light && <StatusBarStyle light />}
      {light && !children && <NavigationBarStyle light />}
      <View style={[styles.area, { backgroundColor: theme.ground }]}>
        <Picture name="gradients/gradient_radial_top.png" tint={theme.glow} style={styles.glow} />
        <Picture name="places/vignette.png" tint={theme.vignette} style={[fill, { opacity: theme.depth }]} />
        {!loading && (
          <>
            <MapView
              {...map}
              color={style}
              opacity={0.96}
              showUserLocation={false}
              showAttribution
              placeSelected={placeSelected}
              handlePlaceSelect={setPlaceSelected}
              handlePlaceDeselect={() => setPlaceSelected(undefined)}
            />
            <JourneyMap {...drawn} light={light} covered={covered} />
            {map.places.length + (map.travels?.length ?? 0) === 0 && (
              <ThemeProvider light={light}>{empty}</ThemeProvider>
            )}
          </>
        )}
        <Dropdown
          key={subject}
          caption="MAP STYLE"
          title={TextUtils.titleCase(style)}
          value={style}
          options={OPTIONS}
          onChoose={chooseStyle}
          closesOnChangeOnly
          style={[styles.choice, { top: top + 14 }]}
        />
        <FloatingBack />
      </View>
      {children && <View style={{ height: Math.max(getSizes().ipx ? 164 : 140, 140 + bottom) }}>{children}</View>}
    </Screen>
  );
}

export const coordinatesOfPlaces = (places: readonly Place[]): LngLat[] =>
  places.map(({ longitude, latitude }) => [longitude, latitude]);

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 0.9 * getSizes().windowHeight, opacity: 0.4 },
  choice: { left: '29%', right: '29%' },
});
