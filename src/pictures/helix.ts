import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { icon } from './drawing';

/** Labels of the rows of a day. */
export const helix = {
  'helix_brain_icon.png': icon(brain, { size: 24 }),
  'helix_heart_icon.png': icon(heartPulse, { size: 24 }),
  'helix_steps_icon.png': icon(footprints, { size: 24 }),
};
