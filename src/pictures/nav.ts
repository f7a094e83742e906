import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as chartNoAxesColumn } from 'lucide-react-native/icons/chart-no-axes-column';
import { __iconData as compass } from 'lucide-react-native/icons/compass';
import { __iconData as hexagon } from 'lucide-react-native/icons/hexagon';
import { __iconData as mapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as messageCircleHeart } from 'lucide-react-native/icons/message-circle-heart';
import { __iconData as slidersHorizontal } from 'lucide-react-native/icons/sliders-horizontal';
import { __iconData as trendingUp } from 'lucide-react-native/icons/trending-up';
import { __iconData as triangleExclamationPoint } from 'lucide-react-native/icons/triangle-exclamation-point';
import { icon } from './drawing';

/** The icons of tab bars. */
export const nav = {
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
