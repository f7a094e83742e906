import { __iconData as bicepsFlexed } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as flame } from 'lucide-react-native/icons/flame';
import { __iconData as moonStar } from 'lucide-react-native/icons/moon-star';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as zap } from 'lucide-react-native/icons/zap';
import { icon } from './drawing';

export const labs = {
  'benefits/icon_bodyfat.png': icon(flame, { size: 64 }),
  'benefits/icon_lightning.png': icon(zap, { size: 64 }),
  'benefits/icon_productivity.png': icon(target, { size: 64 }),
  'benefits/icon_sleep.png': icon(moonStar, { size: 64 }),
  'benefits/icon_stress.png': icon(brain, { size: 64 }),
  'benefits/icon_stronger.png': icon(bicepsFlexed, { size: 64 }),
};
