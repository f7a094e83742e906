import * as addresses from './addresses/getWebViewUrl';
import * as dayTicks from './axes/dayTicks';
import * as spanTicks from './axes/spanTicks';
import { getCardColor } from './grounds/colorClass';
import * as looks from './grounds/looks';
import * as layouts from './layouts';
import * as serviceIcons from './serviceIcons';
import * as treats from './treats';
import * as valueColors from './valueColors';

/**
 * What every screen with cards shares. A card is chosen by its layout, such as "steps1": the layout decides
 * its tone, its page of the website and what can be done with it. Each topic is a file beside this one.
 */
export const CardLayoutHelpers = {
  ...layouts,

  getCardColor,
  ...looks,

  ...addresses,

  ...dayTicks,
  ...spanTicks,

  ...serviceIcons,

  // Efforts in everyday terms.
  ...treats,

  ...valueColors,
};
