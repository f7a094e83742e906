import { __iconData as bicepsFlexed } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as flame } from 'lucide-react-native/icons/flame';
import { __iconData as leaf } from 'lucide-react-native/icons/leaf';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as zap } from 'lucide-react-native/icons/zap';
import { icon } from './drawing';

/** Icons for the benefits of experiments. */
export const labs = {
  'benefits/icon_bodyfat.png': icon(flame, { size: 48 }),
  'benefits/icon_lightning.png': icon(zap, { size: 48 }),
  'benefits/icon_productivity.png': icon(target, { size: 48 }),
  'benefits/icon_sleep.png': icon(moon, { size: 48 }),
  'benefits/icon_stress.png': icon(leaf, { size: 48 }),
  'benefits/icon_stronger.png': icon(bicepsFlexed, { size: 48 }),
};
