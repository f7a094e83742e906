import { handleAttributionPress } from './attribution';
import { addParentInfoToVisit, getCategoryColor, getCategoryIsFood, getCategoryTextColor } from './categories';
import { getCountryCodes } from './countries';
import { getDistanceBetween, getLocationKey, latFormat, longFormat, samplePoints } from './geography';
import { getMapColorsForPlace, getMapOpacitiesForPlace, getMapScalesForPlace } from './mapMarkers';
import { getCommonTravelTypes, getIconForType, getTravelColors, validateTravel } from './travelModes';

export type { MapMarkerStyle } from './mapMarkers';
export type { TravelColors } from './travelModes';

/** What the places store and every screen with visits, travels or a map share. */
export const PlacesHelpers = {
  addParentInfoToVisit,
  getCategoryColor,
  getCategoryIsFood,
  getCategoryTextColor,

  getCommonTravelTypes,
  getIconForType,
  getTravelColors,
  validateTravel,

  getMapColorsForPlace,
  getMapOpacitiesForPlace,
  getMapScalesForPlace,
  handleAttributionPress,

  getCountryCodes,
  getDistanceBetween,
  getLocationKey,
  latFormat,
  longFormat,
  samplePoints,
};
