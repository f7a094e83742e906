import { lazySheet } from '@/shared/styling';
import { attribution } from './attribution';
import { climbs } from './climbs';
import { frame } from './frame';
import { heart } from './heart';
import { maps } from './maps';
import { photos } from './photos';
import { songs } from './songs';
import { stats } from './stats';
import { treats } from './treats';
import { treatTexts } from './treatTexts';
import { workoutBars } from './workoutBars';
import { zones } from './zones';

/**
 * The look of workout, music and map cards, beside what `StatCardStyles` gives to every card. Positions are
 * shares of the card's side, so that a card looks the same on each phone.
 */
export const CardStyles = lazySheet({
  ...frame,
  ...maps,
  ...workoutBars,
  ...songs,
  ...treats,
  ...treatTexts,
  ...photos,
  ...stats,
  ...heart,
  ...zones,
  ...climbs,
  ...attribution,
});
