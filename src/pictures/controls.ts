import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as exclamation } from 'lucide-react-native/icons/circle-exclamation-point';
import { __iconData as plus } from 'lucide-react-native/icons/plus';
import { __iconData as wifiOff } from 'lucide-react-native/icons/wifi-off';
import { __iconData as x } from 'lucide-react-native/icons/x';
import { icon } from './drawing';

const bold = { size: 24, stroke: 2 };

/** The signs of buttons, rows and notices. */
export const controls = {
  'add.png': icon(plus, bold),
  'alert.png': icon(exclamation),
  'check.png': icon(check, bold),
  'close.png': icon(x, bold),
  'offline.png': icon(wifiOff),
};
