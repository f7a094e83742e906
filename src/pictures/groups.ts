import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as laptop } from 'lucide-react-native/icons/laptop';
import { __iconData as personCycling } from 'lucide-react-native/icons/person-cycling';
import { __iconData as personRunning } from 'lucide-react-native/icons/person-running';
import { __iconData as plane } from 'lucide-react-native/icons/plane';
import { __iconData as weight } from 'lucide-react-native/icons/weight';
import { icon } from './drawing';

/** Icons for the kinds of groups and goals. */
export const groups = {
  'bike.png': icon(personCycling),
  'computer.png': icon(laptop),
  'gym.png': icon(dumbbell),
  'plane.png': icon(plane),
  'running.png': icon(personRunning),
  'steps.png': icon(footprints),
  'weight.png': icon(weight),
};
