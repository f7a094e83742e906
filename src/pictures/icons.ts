/*
 * Turns the data of line icons into drawings that differ only in their shapes. Apart from
 * `solidPin`, each entry calls `icon` without a look, so it gets the defaults: 32 points wide and
 * high, white until tinted, no disc, and a 24-unit grid scaled by 32 / 24. The folder is imported
 * directly by the index, so its drawings are built at start-up and `findDrawing` returns them
 * without a call to `loadDrawing`. The keys become part of `PictureName`, so renaming one breaks
 * the type check wherever the old name is used. Two keys may share the same icon data, yet each
 * has its own drawing.
 */
import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as batteryMedium } from 'lucide-react-native/icons/battery-medium';
import { __iconData as beef } from 'lucide-react-native/icons/beef';
import { __iconData as bicepsFlexed } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as brainCircuit } from 'lucide-react-native/icons/brain-circuit';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as candy } from 'lucide-react-native/icons/candy';
import { __iconData as clock } from 'lucide-react-native/icons/clock';
import { __iconData as clock4 } from 'lucide-react-native/icons/clock-4';
import { __iconData as cloudMoon } from 'lucide-react-native/icons/cloud-moon';
import { __iconData as coffee } from 'lucide-react-native/icons/coffee';
import { __iconData as dna } from 'lucide-react-native/icons/dna';
import { __iconData as droplet } from 'lucide-react-native/icons/droplet';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as eighthNotes } from 'lucide-react-native/icons/eighth-notes';
import { __iconData as faceSlightlySmiling } from 'lucide-react-native/icons/face-slightly-smiling';
import { __iconData as factory } from 'lucide-react-native/icons/factory';
import { __iconData as flame } from 'lucide-react-native/icons/flame';
import { __iconData as flaskConical } from 'lucide-react-native/icons/flask-conical';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as glassWater } from 'lucide-react-native/icons/glass-water';
import { __iconData as graduationCap } from 'lucide-react-native/icons/graduation-cap';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { __iconData as hexagon } from 'lucide-react-native/icons/hexagon';
import { __iconData as images } from 'lucide-react-native/icons/images';
import { __iconData as laptop } from 'lucide-react-native/icons/laptop';
import { __iconData as leaf } from 'lucide-react-native/icons/leaf';
import { __iconData as mapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as messageCircleMore } from 'lucide-react-native/icons/message-circle-more';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as percent } from 'lucide-react-native/icons/percent';
import { __iconData as personArmsSpread } from 'lucide-react-native/icons/person-arms-spread';
import { __iconData as personCycling } from 'lucide-react-native/icons/person-cycling';
import { __iconData as personRunning } from 'lucide-react-native/icons/person-running';
import { __iconData as plane } from 'lucide-react-native/icons/plane';
import { __iconData as salad } from 'lucide-react-native/icons/salad';
import { __iconData as search } from 'lucide-react-native/icons/search';
import { __iconData as sun } from 'lucide-react-native/icons/sun';
import { __iconData as textInitial } from 'lucide-react-native/icons/text-initial';
import { __iconData as trendingUp } from 'lucide-react-native/icons/trending-up';
import { __iconData as watch } from 'lucide-react-native/icons/watch';
import { __iconData as weight } from 'lucide-react-native/icons/weight';
import { __iconData as wine } from 'lucide-react-native/icons/wine';
import { __iconData as zap } from 'lucide-react-native/icons/zap';
import { type Drawing, icon, TINT_PLACEHOLDER } from './drawing';

/**
 * The outline starts at the top, (12, 2), and runs anticlockwise: an arc of radius 8 to (4, 10), a
 * curve down to the rounded tip near y = 22, then up to (20, 10) and back over the top. The head
 * is therefore a half circle around (12, 10). The coordinates use the same 24-unit grid as the
 * width and height of `solidPin`, which is why that drawing needs no scaling group, unlike those
 * from `icon`.
 */
const PIN = 'M12 2a8 8 0 0 0-8 8c0 5 5.5 10.2 7.4 11.8.4.3.8.3 1.2 0C14.5 20.2 20 15 20 10a8 8 0 0 0-8-8Z';
/**
 * A circle of radius 3 around (12, 10), the centre of the pin's head, made of two half arcs
 * because an arc that ends where it starts draws nothing. The capital M matters when this is
 * appended to `PIN`: a relative move would count from (12, 2), where the closed outline ends. Both
 * outlines run anticlockwise, so the default fill rule would paint the hole too. With 'evenodd', a
 * ray to the right from (12, 10) crosses edges at x = 15 and x = 20, an even count, so that point
 * stays empty, while (17, 10) crosses one edge and is filled.
 */
const EYE = 'M12 7a3 3 0 1 0 0 6 3 3 0 0 0 0-6Z';
/** A filled pin with a hole in the middle. `icon(mapPin, { solid: true })` would fill the hole, too. */
const solidPin: Drawing = {
  width: 24,
  height: 24,
  color: '#ffffff',
  fit: 'contain',
  shapes: [['path', { d: PIN + EYE, fill: TINT_PLACEHOLDER, fillRule: 'evenodd' }]],
};

/** White line icons, which their callers tint. */
export const icons = {
  'icon_academy.png': icon(graduationCap),
  'icon_alcohol.png': icon(wine),
  'icon_bike.png': icon(personCycling),
  'icon_brain.png': icon(brain),
  'icon_braincomputer.png': icon(brainCircuit),
  'icon_brainsleep.png': icon(cloudMoon),
  'icon_camera.png': icon(camera),
  'icon_chat.png': icon(messageCircleMore),
  'icon_clock.png': icon(clock),
  'icon_clock2.png': icon(clock4),
  'icon_computer.png': icon(laptop),
  'icon_core.png': icon(personArmsSpread),
  'icon_cup.png': icon(coffee),
  'icon_dna.png': icon(dna),
  'icon_fire.png': icon(flame),
  'icon_food.png': icon(apple),
  'icon_food_hollow.png': icon(salad),
  'icon_food_small.png': icon(apple),
  'icon_glucose.png': icon(droplet),
  'icon_glucose2.png': icon(candy),
  'icon_gym.png': icon(dumbbell),
  'icon_heart.png': icon(heartPulse),
  'icon_heart_big.png': icon(heart),
  'icon_heart_single.png': icon(heart),
  'icon_hex.png': icon(hexagon),
  'icon_labs.png': icon(flaskConical),
  'icon_lightning.png': icon(zap),
  'icon_location.png': icon(mapPin),
  'icon_location_solid.png': solidPin,
  'icon_mood.png': icon(faceSlightlySmiling),
  'icon_music.png': icon(eighthNotes),
  'icon_percent.png': icon(percent),
  'icon_plane.png': icon(plane),
  'icon_battery.png': icon(batteryMedium),
  'icon_nutrients.png': icon(leaf),
  'icon_processing.png': icon(factory),
  'icon_search.png': icon(search),
  'icon_photos.png': icon(images),
  'icon_text.png': icon(textInitial),
  'icon_protein.png': icon(beef),
  'icon_run.png': icon(personRunning),
  'icon_scale.png': icon(weight),
  'icon_sleep.png': icon(moon),
  'icon_steps.png': icon(footprints),
  'icon_sun.png': icon(sun),
  'icon_trend.png': icon(trendingUp),
  'icon_watch.png': icon(watch),
  'icon_water.png': icon(glassWater),
  'icon_weights.png': icon(bicepsFlexed),
};
