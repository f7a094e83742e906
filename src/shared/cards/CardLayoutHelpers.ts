import * as dayTicks from './axes/dayTicks';
import * as spanTicks from './axes/spanTicks';
import { getCardColor } from './backgrounds/colorClass';
import * as styles from './backgrounds/styles';
import * as layouts from './layouts';
import * as serviceIcons from './serviceIcons';
import * as valueColors from './valueColors';

/**
 * Helpers for every screen that shows cards. A card's layout, such as "steps1", decides its colours and what users can do
 * with it. Each topic has its own file in this folder.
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
