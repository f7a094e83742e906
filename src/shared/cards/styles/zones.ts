/*
 * Lays out the heart zone card from top to bottom: title, area chart, then rows with a coloured
 * name block, a duration and a percentage. Chart and rows are placed from opposite edges, so their
 * heights must be balanced by hand. Six rows of 0.09 S above a margin of 0.03 S begin at 0.43 S,
 * just below the chart, which ends at 0.4 S. A seventh row would run into it.
 */
import { S } from '@/shared/statcard';
import { bold, iconStyle, ifSmall, medium, sheetPart, textStyle } from '@/shared/styling';

const INK = '#14202b';
/**
 * The same red, green and blue as `INK`, at 55 percent. A new ink has to be entered here too.
 */
const QUIET = 'rgba(20,32,43,0.55)';
/**
 * Gives only the colour; size and round corners come from `rowTitle`, with which it is combined.
 */
const zone = (backgroundColor: string) => ({ backgroundColor });

/** How long the heart beat how fast: a row for each zone, the hardest first. */
export const zones = sheetPart({
  heartZonesTitle: {
    position: 'absolute',
    top: ifSmall(12, 16),
    left: ifSmall(14, 20),
    flexDirection: 'row',
    alignItems: 'center',
  },
  heartZonesIcon: { ...iconStyle(ifSmall(22, 26), '#f72c52'), marginRight: 8 },
  heartZonesTitleText: { ...textStyle(medium, ifSmall(13, 15), INK), letterSpacing: 0.8 },
  heartZonesSubtitleText: textStyle(medium, ifSmall(10, 11), QUIET),
  heartZonesArea: { position: 'absolute', left: 0, right: 0, top: 0.15 * S, height: 0.25 * S },
  heartZonesAreaWebview: { height: 0.2 * S },
  heartZonesAreaWebviewTaller: { height: 0.25 * S },

  rows: { position: 'absolute', left: ifSmall(14, 20), right: ifSmall(14, 20), bottom: 0.03 * S },
  row: { flexDirection: 'row', alignItems: 'center', height: 0.09 * S },
  rowTitle: {
    width: 0.31 * S,
    height: 0.078 * S,
    borderRadius: 5,
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  zone1Background: zone('#f73038'),
  zone2Background: zone('#f75f30'),
  zone3Background: zone('#fe9336'),
  zone4Background: zone('#ffd11f'),
  zone5Background: zone('#9be722'),
  zone6Background: zone('#38d86d'),
  // Dark: half of the colours are too light for white.
  zoneNameText: textStyle(bold, ifSmall(11, 12), '#1a1208', ifSmall(13, 15)),
  zoneBpmText: textStyle(medium, ifSmall(8, 9), 'rgba(26,18,8,0.75)', ifSmall(10, 11)),
  rowContents: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  zoneDurationText: { ...textStyle(bold, ifSmall(13, 15), INK), flex: 1 },
  zoneDurationTextEmpty: { opacity: 0.35 },
  zonePercentText: textStyle(medium, ifSmall(12, 13), QUIET),
});
