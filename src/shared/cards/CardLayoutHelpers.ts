import * as dayTicks from './axes/dayTicks';
import * as spanTicks from './axes/spanTicks';
import { getCardColor } from './backgrounds/colorClass';
import * as styles from './backgrounds/styles';
import * as layouts from './layouts';
import * as serviceIcons from './serviceIcons';
import * as valueColors from './valueColors';

/**
 * What all screens with cards share. A card is chosen by its layout, such as "steps1": the layout decides its colours and
 * what can be done with it. Each topic is a file beside this one.
 */
export const CardLayoutHelpers = {
  ...layouts,

  getCardColor,
  ...styles,

  ...dayTicks,
  ...spanTicks,

  ...serviceIcons,

  ...valueColors,
};
