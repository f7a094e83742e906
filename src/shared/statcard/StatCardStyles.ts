import { lazySheet } from '@/shared/styling';
import { axes } from './styles/axes';
import { computer } from './styles/computer';
import { computerMonth } from './styles/computerMonth';
import { food } from './styles/food';
import { frame } from './styles/frame';
import { friends } from './styles/friends';
import { gauges } from './styles/gauges';
import { goals } from './styles/goals';
import { grounds } from './styles/grounds';
import { heart } from './styles/heart';
import { helix } from './styles/helix';
import { mindfulness } from './styles/mindfulness';
import { mindmap } from './styles/mindmap';
import { moods } from './styles/moods';
import { photos } from './styles/photos';
import { places } from './styles/places';
import { rating } from './styles/rating';
import { sleep } from './styles/sleep';
import { sport } from './styles/sport';
import { sportLists } from './styles/sportLists';
import { states } from './styles/states';
import { steps } from './styles/steps';
import { text } from './styles/text';
import { titles } from './styles/titles';
import { watermark } from './styles/watermark';
import { webviews } from './styles/webviews';
import { week } from './styles/week';
import { weight } from './styles/weight';
import { year } from './styles/year';

/**
 * The look of the shareable cards: squares, drawn over a coloured ground. Give an element several
 * entries, the base first and its variants after it: `backgroundCard`, then `backgroundCardGreen`.
 */
export const StatCardStyles = lazySheet({
  ...frame,
  ...grounds,
  ...webviews,
  ...text,
  ...titles,
  ...axes,
  ...watermark,
  ...states,
  ...photos,

  ...heart,
  ...gauges,
  ...steps,
  ...sleep,
  ...weight,
  ...food,
  ...mindfulness,
  ...moods,
  ...computer,
  ...computerMonth,
  ...mindmap,
  ...places,
  ...sport,
  ...sportLists,
  ...friends,
  ...goals,
  ...rating,

  ...helix,
  ...week,
  ...year,
});
