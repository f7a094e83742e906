import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { __iconData as settings } from 'lucide-react-native/icons/settings';
import { icon } from './drawing';
import { landscape, light, ridge, sky } from './scenery';

export const sync = {
  'check.png': icon(check, { size: 64, ground: ['#52d98a', '#23a25c'], stroke: 2.5 }),
  'header.jpg': landscape(
    sky('#123652', '#1f6f9a', '#57b8d8'),
    light(268, 128, 12, '#eefaff'),
    ridge('#1c6288', [190, 168, 194, 160, 186]),
    ridge('#123f5c', [226, 214, 230, 208, 222]),
    ridge('#0a2438', [262, 254, 268, 250, 260]),
  ),
  'icon.png': icon(heartPulse, { size: 100, ground: ['#ff8aa4', '#d6395f'] }),
  'settings.png': icon(settings, { size: 64, stroke: 1.1 }),
};
