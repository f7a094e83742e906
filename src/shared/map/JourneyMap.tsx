import { memo, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Circle, G, Line, Path, Svg, Text } from 'react-native-svg';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { MapTravel, Place } from '@/core/places/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { colors, fonts, lightColors } from '@/shared/theme';
import { LABEL_SIZE, positionLabels, type Spot } from './labels';
import { createProjection, type LngLat, type Point, projectTravel, thinOutPositions } from './projection';

interface Props {
  places: readonly Place[];
  travels?: readonly MapTravel[];
  light?: boolean;
  /** The positions to zoom in on, such as those in a city without the flight to it. By default the map shows everything. */
  focus?: readonly LngLat[];
  /**
   * The height that buttons and titles cover at the top and at the bottom of the map. No place and no name is drawn there.
   */
  covered?: { top?: number; bottom?: number };
  /** Without a style the map fills its container. */
  style?: StyleProp<ViewStyle>;
}

const INSET = 40;
/** The gap between a place and the buttons or titles that cover the map. */
const CLEARANCE = 14;
const GRID = 44;
/** The map shows at most this many names. */
const NAMED = 8;
const MOST_POINTS = 8000;
/** More travels than this are drawn as one path for each colour. */
const MOST_LINES = 60;

/** Draws places and the travels between them, without streets and without a map service. */
export const JourneyMap = memo(function JourneyMap({ places, travels = [], light, focus, covered, style }: Props) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, height: layout.height });
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`Map of ${places.length} ${places.length === 1 ? 'place' : 'places'}`}
      pointerEvents="none"
      onLayout={measure}
      style={style ?? StyleSheet.absoluteFill}
    >
      {size.width > 0 && places.length + travels.length > 0 ? (
        <Drawing places={places} travels={travels} light={light} focus={focus} covered={covered} {...size} />
      ) : null}
    </View>
  );
});

/** The longer the visit, the larger the marker. */
const radiusOf = ({ time = 0 }: Place): number => 6 + Math.min(10, Math.sqrt(time / 360));

const beyondInset = (covered: number): number => Math.max(0, covered + CLEARANCE - INSET);

/** Leaves out points that are less than a pixel from the one before. Of a whole year, only a few remain. */
function toPath(points: readonly Point[]): string {
  let path = '';
  let [lastX, lastY] = [Number.NEGATIVE_INFINITY, 0];
  for (const { x, y } of points) {
    if (Math.abs(x - lastX) + Math.abs(y - lastY) < 1) continue;
    path += `${path && 'L'}${x.toFixed(1)} ${y.toFixed(1)}`;
    [lastX, lastY] = [x, y];
  }
  return path && `M${path}`;
}

interface DrawingProps extends Omit<Props, 'style'> {
  travels: readonly MapTravel[];
  width: number;
  height: number;
}

interface Stroke {
  key: string;
  color: string;
  d: string;
}

function joinByColor(strokes: readonly Stroke[]): Stroke[] {
  const paths = new Map<string, string>();
  for (const { color, d } of strokes) paths.set(color, (paths.get(color) ?? '') + d);
  return [...paths].map(([color, d]) => ({ key: color, color, d }));
}

function Drawing({ places, travels, light, focus, covered, width, height }: DrawingProps) {
  const { top = 0, bottom = 0 } = covered ?? {};
  const palette = light ? lightColors : colors;
  const positionOf = ({ longitude, latitude }: Place): LngLat => [longitude, latitude];
  const ways = thinOutPositions(
    travels.map(({ geoJsonCoordinates }) => geoJsonCoordinates),
    MOST_POINTS,
  );
  const [above, below] = [beyondInset(top), beyondInset(bottom)];
  const fitted = focus?.length ? focus : [...places.map(positionOf), ...ways.flat()];
  const locate = createProjection(fitted, width, height - above - below, INSET);
  const project = (position: LngLat): Point => {
    const { x, y } = locate(position);
    return { x, y: y + above };
  };
  const strokes = travels.map(({ id, activity = '' }, index): Stroke => {
    const mode = PlacesHelpers.getTravelColors(activity);
    const lines = projectTravel(ways[index] ?? [], project, width);
    return { key: id, color: light ? mode.lightLineColor : mode.lineColor, d: lines.map(toPath).join('') };
  });
  const crowded = strokes.length > MOST_LINES;
  const longest = [...places].sort((a, b) => b.time - a.time);
  const spots: Spot[] = longest.map((place) => ({
    key: place.id,
    name: TextUtils.placeNameFormat(place.name),
    radius: radiusOf(place),
    ...project(positionOf(place)),
  }));
  // Separate travels overlap, so the more there are, the fainter each one is drawn.
  const clear = crowded ? 0.7 : Math.min(1, Math.max(0.3, 12 / travels.length));
  const mapColor = light ? '#e5f2f9' : '#0c151d';
  return (
    <Svg width={width} height={height}>
      <Grid width={width} height={height} color={palette.textSoft} />
      {(crowded ? joinByColor(strokes) : strokes).map(({ key, color, d }) => (
        <G key={key} fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round">
          <Path d={d} strokeWidth={crowded ? 5 : 9} strokeOpacity={0.14 * clear} />
          <Path d={d} strokeWidth={crowded ? 1.2 : 2.5} strokeOpacity={clear} />
        </G>
      ))}
      {longest.map((place, index) => {
        const { foreground, background } = PlacesHelpers.getMapColorsForPlace(place);
        const { x = 0, y = 0, radius = 0 } = spots[index] ?? {};
        return (
          <G key={place.id}>
            <Circle cx={x} cy={y} r={radius} fill={background} fillOpacity={0.32} />
            <Circle cx={x} cy={y} r={4} fill={foreground} stroke={mapColor} strokeWidth={1.2} />
          </G>
        );
      })}
      {positionLabels(spots, width, height - bottom, top)
        .slice(0, NAMED)
        .map(({ key, name, x, y }) => (
          <G key={key} fontFamily={fonts.medium} fontSize={LABEL_SIZE}>
            <Text
              x={x}
              y={y}
              fill={mapColor}
              stroke={mapColor}
              strokeWidth={3}
              strokeLinejoin="round"
              strokeOpacity={0.8}
            >
              {name}
            </Text>
            <Text x={x} y={y} fill={palette.text}>
              {name}
            </Text>
          </G>
        ))}
    </Svg>
  );
}

function Grid({ width, height, color }: { width: number; height: number; color: string }) {
  const steps = (length: number) =>
    Array.from({ length: Math.ceil(length / GRID) }, (_, index) => (index + 0.5) * GRID);
  return (
    <G stroke={color} strokeOpacity={0.09} strokeWidth={1}>
      {steps(width).map((x) => (
        <Line key={x} x1={x} x2={x} y1={0} y2={height} />
      ))}
      {steps(height).map((y) => (
        <Line key={y} x1={0} x2={width} y1={y} y2={y} />
      ))}
    </G>
  );
}
