import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as weights } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as clock } from 'lucide-react-native/icons/clock';
import { __iconData as cup } from 'lucide-react-native/icons/coffee';
import { __iconData as dna } from 'lucide-react-native/icons/dna';
import { __iconData as drop } from 'lucide-react-native/icons/droplet';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as music } from 'lucide-react-native/icons/eighth-notes';
import { __iconData as fire } from 'lucide-react-native/icons/flame';
import { __iconData as flask } from 'lucide-react-native/icons/flask-conical';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as academy } from 'lucide-react-native/icons/graduation-cap';
import { __iconData as heart } from 'lucide-react-native/icons/heart-pulse';
import { __iconData as hexagon } from 'lucide-react-native/icons/hexagon';
import { __iconData as computer } from 'lucide-react-native/icons/laptop';
import { __iconData as location } from 'lucide-react-native/icons/map-pin';
import { __iconData as chat } from 'lucide-react-native/icons/message-circle-more';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as percent } from 'lucide-react-native/icons/percent';
import { __iconData as core } from 'lucide-react-native/icons/person-arms-spread';
import { __iconData as bike } from 'lucide-react-native/icons/person-cycling';
import { __iconData as run } from 'lucide-react-native/icons/person-running';
import { __iconData as sun } from 'lucide-react-native/icons/sun';
import { __iconData as trend } from 'lucide-react-native/icons/trending-up';
import { __iconData as food } from 'lucide-react-native/icons/utensils';
import { __iconData as scale } from 'lucide-react-native/icons/weight';
import { __iconData as wine } from 'lucide-react-native/icons/wine';
import { __iconData as lightning } from 'lucide-react-native/icons/zap';
import { icon } from './drawing';

export const icons = {
  'icon_academy.png': icon(academy),
  'icon_alcohol.png': icon(wine),
  'icon_bike.png': icon(bike),
  'icon_brain.png': icon(brain),
  'icon_chat.png': icon(chat),
  'icon_clock.png': icon(clock),
  'icon_clock2.png': icon(clock),
  'icon_computer.png': icon(computer),
  'icon_core.png': icon(core),
  'icon_cup.png': icon(cup),
  'icon_dna.png': icon(dna),
  'icon_fire.png': icon(fire),
  'icon_food.png': icon(food),
  'icon_food_small.png': icon(apple),
  'icon_glucose.png': icon(drop),
  'icon_gym.png': icon(dumbbell),
  'icon_heart.png': icon(heart),
  'icon_heart_big.png': icon(heart),
  'icon_hex.png': icon(hexagon),
  'icon_labs.png': icon(flask),
  'icon_lightning.png': icon(lightning),
  'icon_location.png': icon(location),
  'icon_music.png': icon(music),
  'icon_percent.png': icon(percent),
  'icon_run.png': icon(run),
  'icon_scale.png': icon(scale),
  'icon_sleep.png': icon(moon),
  'icon_steps.png': icon(footprints),
  'icon_sun.png': icon(sun),
  'icon_trend.png': icon(trend),
  'icon_weights.png': icon(weights),
};
