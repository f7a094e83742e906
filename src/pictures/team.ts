import { __iconData as star } from 'lucide-react-native/icons/star';
import { icon } from './drawing';

export const team = {
  'star.png': icon(star, { size: 20, solid: true }),
};
