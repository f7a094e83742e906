import * as addresses from './addresses/getWebViewUrl';
import * as dayTicks from './axes/dayTicks';
import * as quarterTicks from './axes/quarterTicks';
import * as spanTicks from './axes/spanTicks';
import * as landmarks from './equivalents/landmarks';
import * as treatLooks from './equivalents/treatLooks';
import * as treats from './equivalents/treats';
import { getCardColor } from './grounds/colorClass';
import * as looks from './grounds/looks';
import * as backgrounds from './grounds/pictures';
import * as layouts from './layouts';
import * as emptyStates from './states/emptyStates';
import * as serviceIcons from './states/serviceIcons';
import * as valueColors from './valueColors';

/**
 * What every screen with cards shares. A card is chosen by its layout, such as "steps1": the layout decides
 * its tone, its page of the website and what can be done with it. Each topic is a file beside this one.
 */
export const CardLayoutHelpers = {
  ...layouts,

  getCardColor,
  ...looks,
  ...backgrounds,

  ...addresses,

  ...dayTicks,
  ...spanTicks,
  ...quarterTicks,

  ...emptyStates,
  ...serviceIcons,

  // Efforts in everyday terms.
  ...treats,
  ...treatLooks,
  ...landmarks,

  ...valueColors,
};
