/*
 * Collects small interface icons under fixed names. Most share one size and stroke, while notices
 * keep the defaults of `icon`.
 */
import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as exclamation } from 'lucide-react-native/icons/circle-exclamation-point';
import { __iconData as menu } from 'lucide-react-native/icons/menu';
import { __iconData as play } from 'lucide-react-native/icons/play';
import { __iconData as plus } from 'lucide-react-native/icons/plus';
import { __iconData as rotate } from 'lucide-react-native/icons/rotate-cw';
import { __iconData as wifiOff } from 'lucide-react-native/icons/wifi-off';
import { __iconData as x } from 'lucide-react-native/icons/x';
import { icon } from './drawing';

/**
 * Shared by the icons that stand in buttons, so a change here alters them together. The play icon
 * is filled and sets its own options.
 */
const bold = { size: 24, stroke: 2 };

/** Icons for buttons, rows and notices. */
export const controls = {
  'add.png': icon(plus, bold),
  'alert.png': icon(exclamation),
  'check.png': icon(check, bold),
  'close.png': icon(x, bold),
  'menu.png': icon(menu, bold),
  'play.png': icon(play, { size: 24, solid: true }),
  'offline.png': icon(wifiOff),
  'reload.png': icon(rotate, bold),
};
