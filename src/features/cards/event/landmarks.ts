import { mediaAddress } from '@/core/text/tables/media';
import { METRES_PER_FOOT } from '@/core/text/units';

interface Landmark {
  key: string;
  name: string;
  /**
   * The landmark's height, but 0 for the last landmark. A workout is compared with the first landmark whose `feet` its
   * climb exceeds, so the 0 gives every climb a landmark.
   */
  feet: number;
  /** The landmark's own height, as the card names it. */
  meters: number;
}

const lowest: Landmark = { key: 'statue_of_liberty', name: 'the Statue of Liberty', feet: 0, meters: 46 };

const landmarks: readonly Landmark[] = [
  { key: 'burj_khalifa', name: 'the Burj Khalifa', feet: 2717, meters: 828 },
  { key: 'wtc', name: 'the One World Trade Center', feet: 1776, meters: 541 },
  { key: 'empire_state', name: 'the Empire State Building', feet: 1250, meters: 381 },
  { key: 'eiffel', name: 'the Eiffel Tower', feet: 986, meters: 301 },
  { key: 'golden_gate', name: 'the Golden Gate Bridge', feet: 746, meters: 227 },
  { key: 'space_needle', name: 'the Seattle Space Needle', feet: 605, meters: 182 },
  { key: 'pyramids', name: 'the Great Pyramid of Giza', feet: 455, meters: 139 },
  { key: 'statue_of_liberty_full', name: 'the Statue of Liberty', feet: 305, meters: 93 },
  { key: 'leaning_tower', name: 'the leaning tower of Pisa', feet: 183, meters: 56 },
  lowest,
];

const reachedBy = (climb: number): Landmark => landmarks.find(({ feet }) => climb > feet * METRES_PER_FOOT) ?? lowest;

/** Returns the key of the landmark that a climb is compared with. The climb is in metres. */
export const closestBuilding = (climb: number): string => reachedBy(climb).key;
export const buildingName = (climb: number): string => reachedBy(climb).name;
export const buildingImage = (climb: number): string =>
  mediaAddress(`images/bramwick/elevation/${closestBuilding(climb)}.jpg`);

/** Whole metres. */
export const buildingHeight = (landmark: string): number | undefined =>
  landmarks.find(({ key }) => key === landmark)?.meters;
