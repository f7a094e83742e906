import type { LucideIconData } from 'lucide-react-native';
import { __iconData as bus } from 'lucide-react-native/icons/bus';
import { __iconData as cableCar } from 'lucide-react-native/icons/cable-car';
import { __iconData as car } from 'lucide-react-native/icons/car';
import { __iconData as carFront } from 'lucide-react-native/icons/car-front';
import { __iconData as carTaxiFront } from 'lucide-react-native/icons/car-taxi-front';
import { __iconData as chessKnight } from 'lucide-react-native/icons/chess-knight';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as helicopter } from 'lucide-react-native/icons/helicopter';
import { __iconData as mapPinned } from 'lucide-react-native/icons/map-pinned';
import { __iconData as motorbike } from 'lucide-react-native/icons/motorbike';
import { __iconData as personCycling } from 'lucide-react-native/icons/person-cycling';
import { __iconData as personRunning } from 'lucide-react-native/icons/person-running';
import { __iconData as personSwimming } from 'lucide-react-native/icons/person-swimming';
import { __iconData as plane } from 'lucide-react-native/icons/plane';
import { __iconData as rectangleGoggles } from 'lucide-react-native/icons/rectangle-goggles';
import { __iconData as scooter } from 'lucide-react-native/icons/scooter';
import { __iconData as ship } from 'lucide-react-native/icons/ship';
import { __iconData as trainFront } from 'lucide-react-native/icons/train-front';
import { __iconData as trainFrontTunnel } from 'lucide-react-native/icons/train-front-tunnel';
import { __iconData as tramFront } from 'lucide-react-native/icons/tram-front';
import { icon } from './drawing';

/** In the manner of the icon set, for what it lacks: lines on a square of 24. */
const lines = (...paths: string[]): LucideIconData => ({ size: 24, node: paths.map((d) => ['path', { d }]) });

const skateboard = lines(
  'M2.5 9C4 9 4.5 11.5 6.5 11.5h11c2 0 2.5-2.5 4-2.5',
  'M8 14.2a1.8 1.8 0 1 0 0 3.6a1.8 1.8 0 1 0 0-3.6',
  'M16 14.2a1.8 1.8 0 1 0 0 3.6a1.8 1.8 0 1 0 0-3.6',
);
const ski = lines(
  'M2.5 16.5L17.5 8.8c1.6-.8 3.2-.4 4 1',
  'M2.5 21L17.5 13.3c1.6-.8 3.2-.4 4 1',
  'M6.5 3l4 8',
  'M5 6.6l3-1.5',
);
const snowboard = lines(
  'M4.2 19.8a3.2 3.2 0 0 1 0-4.5L15.3 4.2a3.2 3.2 0 0 1 4.5 4.5L8.7 19.8a3.2 3.2 0 0 1-4.5 0Z',
  'M8.2 12.8l3 3',
  'M12.8 8.2l3 3',
);
const surfboard = lines(
  'M12 2c3 3 4 6.5 4 9.5 0 2-.5 3.8-1.5 5.3h-5C8.5 15.3 8 13.5 8 11.5 8 8.5 9 5 12 2Z',
  'M12 7.5v5',
  'M2 20.5c1.7 1.3 3.3 1.3 5 0s3.3-1.3 5 0 3.3 1.3 5 0 3.3-1.3 5 0',
);

export const places = {
  'icon.png': icon(mapPinned, { size: 64, ground: ['#4fd0ff', '#1578bd'] }),

  // How people get about.
  'icons/bike.png': icon(personCycling),
  'icons/boat.png': icon(ship),
  'icons/bus.png': icon(bus),
  'icons/car.png': icon(car),
  'icons/dive.png': icon(rectangleGoggles),
  'icons/helicopter.png': icon(helicopter),
  'icons/horse.png': icon(chessKnight),
  'icons/lift.png': icon(cableCar),
  'icons/lyft.png': icon(carFront),
  'icons/motorcycle.png': icon(motorbike),
  'icons/plane.png': icon(plane),
  'icons/run.png': icon(personRunning),
  'icons/scooter.png': icon(scooter),
  'icons/skateboard.png': icon(skateboard),
  'icons/ski.png': icon(ski),
  'icons/snowboard.png': icon(snowboard),
  'icons/steps.png': icon(footprints),
  'icons/subway.png': icon(trainFrontTunnel),
  'icons/surf.png': icon(surfboard),
  'icons/swim.png': icon(personSwimming),
  'icons/taxi.png': icon(carTaxiFront),
  'icons/train.png': icon(trainFront),
  'icons/tram.png': icon(tramFront),
  'icons/uber.png': icon(carFront),
};
