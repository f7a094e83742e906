import { handleAttributionPress } from './attribution';
import { addParentInfoToVisit, getCategoryColor, getCategoryIsFood, getCategoryTextColor } from './categories';
import { getCountryCodes } from './countries';
import { getDistanceBetween, getLocationKey, latFormat, longFormat, samplePoints } from './geography';
import { getMapColorsForPlace, getMapOpacitiesForPlace, getMapScalesForPlace } from './mapMarkers';
import { getCommonTravelTypes, getIconForType, getTravelColors, validateTravel } from './travelModes';

export type { MapMarkerStyle } from './mapMarkers';
export type { TravelColors } from './travelModes';

/** Shared by the places store and all screens with visits, travels or a map. */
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
