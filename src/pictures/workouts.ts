import { __iconData as bicepsFlexed } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as personArmsSpread } from 'lucide-react-native/icons/person-arms-spread';
import { poster } from './scenery';

/** Covers of the strength programmes, one colour for each workout. */
export const workouts = {
  'bodyweight_1.jpg': poster('#2f9d8f', 0, personArmsSpread),
  'bodyweight_2.jpg': poster('#3aa0d8', 1, personArmsSpread),
  'bodyweight_3.jpg': poster('#7a6be0', 2, personArmsSpread),
  'bodyweight_background_f.jpg': poster('#7a6be0', 2),
  'bodyweight_background_m.jpg': poster('#2f9d8f', 1),
  'bodyweight_thumbnail_f.jpg': poster('#7a6be0', 0, personArmsSpread),
  'bodyweight_thumbnail_m.jpg': poster('#2f9d8f', 0, personArmsSpread),
  'dumbbells_1.jpg': poster('#d9653f', 0, dumbbell),
  'dumbbells_2.jpg': poster('#c9487a', 1, dumbbell),
  'dumbbells_3.jpg': poster('#9a55c9', 2, dumbbell),
  'dumbbells_background_f.jpg': poster('#9a55c9', 2),
  'dumbbells_background_m.jpg': poster('#d9653f', 1),
  'dumbbells_thumbnail.jpg': poster('#d9653f', 0, dumbbell),
  'gym_1.jpg': poster('#3f74d9', 0, bicepsFlexed),
  'gym_2.jpg': poster('#2f8fb8', 1, bicepsFlexed),
  'gym_3.jpg': poster('#5b62d0', 2, bicepsFlexed),
  'gym_background_f.jpg': poster('#5b62d0', 2),
  'gym_background_m.jpg': poster('#3f74d9', 1),
  'gym_thumbnail_f.jpg': poster('#5b62d0', 0, bicepsFlexed),
  'gym_thumbnail_m.jpg': poster('#3f74d9', 0, bicepsFlexed),
};
