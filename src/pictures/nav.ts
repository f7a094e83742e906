/*
 * Provides the tab bar's icons, backgrounds and shadows as a table from file name to Drawing.
 * `bar` and `shadow` define a vertical gradient and hand it to `strip`, which makes it a
 * stretchable drawing; the other entries are plain calls of `icon`.
 */
import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as chartNoAxesColumn } from 'lucide-react-native/icons/chart-no-axes-column';
import { __iconData as compass } from 'lucide-react-native/icons/compass';
import { __iconData as hexagon } from 'lucide-react-native/icons/hexagon';
import { __iconData as mapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as messageCircleHeart } from 'lucide-react-native/icons/message-circle-heart';
import { __iconData as slidersHorizontal } from 'lucide-react-native/icons/sliders-horizontal';
import { __iconData as trendingUp } from 'lucide-react-native/icons/trending-up';
import { __iconData as triangleExclamationPoint } from 'lucide-react-native/icons/triangle-exclamation-point';
import { type Drawing, gradientStops, icon, type Shape } from './drawing';

/** A strip that is stretched over the width of the window. */
function strip(height: number, shapes: Shape[]): Drawing {
  // The width of 100 is only nominal. Shapes should span all of it and vary only from top to
  // bottom, so that stretching doesn't distort them.
  return { width: 100, height, color: '#ffffff', fit: 'stretch', shapes };
}

function bar(from: string, to: string, edge: string): Drawing {
  // The thin edge comes last, or the gradient would cover it. It has no y, so it lies at the top.
  return strip(60, [
    ['defs', {}, [['linearGradient', { id: 'bar', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops(from, to)]]],
    ['rect', { width: 100, height: 60, fill: 'url(#bar)' }],
    ['rect', { width: 100, height: 0.8, fill: edge }],
  ]);
}

function shadow(opacity: number): Drawing {
  // The shares grow faster than the offsets, which gives a soft start. An opacity of 0.55 yields
  // stops of 0, 0.066, 0.22 and 0.55, the darkest at the bottom.
  const fade = [0, 0.12, 0.4, 1].map(
    (share, index): Shape => ['stop', { offset: index / 3, stopColor: '#000', stopOpacity: opacity * share }],
  );
  return strip(14, [
    ['defs', {}, [['linearGradient', { id: 'shadow', x1: 0, y1: 0, x2: 0, y2: 1 }, fade]]],
    ['rect', { width: 100, height: 14, fill: 'url(#shadow)' }],
  ]);
}

/** Icons for tab bars, and the bars' backgrounds and shadows. */
export const nav = {
  'bar_dark.png': bar('#0d1a27', '#060c14', '#23384a'),
  'bar_light.png': bar('#ffffff', '#eef3f7', '#d4dee6'),
  'bar_shadow.png': shadow(0.55),
  'bar_shadow_light.png': shadow(0.1),

  'alert_icon.png': icon(triangleExclamationPoint),
  'coach_icon.png': icon(messageCircleHeart),
  'coach_icon_selected.png': icon(messageCircleHeart, { ground: ['#4fd0ff', '#1397d8'] }),
  'food_icon.png': icon(apple),
  'hex_icon.png': icon(hexagon),
  'life_icon.png': icon(compass),
  'places_icon.png': icon(mapPin),
  'reports_icon.png': icon(chartNoAxesColumn),
  'settings_icon.png': icon(slidersHorizontal),
  'trends_white.png': icon(trendingUp),
};
