/*
 * Styles the strips and texts at the lower edge of the map cards: a dark or light bar, a bar split
 * into halves for distance and pace, and city and distance texts that stand directly on the map.
 * The last two take their side from a separate left or right entry, which has to be combined with
 * them.
 */
import { S } from '@/shared/statcard';
import { bold, ifSmall, medium, sheetPart, textShadow, textStyle } from '@/shared/styling';

/**
 * `map1bar` uses this without `alignItems`, so its halves stretch to the full 64 and the dividing
 * border runs from top to bottom.
 */
const bar = { position: 'absolute', left: 0, right: 0, bottom: 0, height: 64, flexDirection: 'row' } as const;
/**
 * Children stack in a column here, so `justifyContent` centres them vertically.
 */
const half = { flex: 1, justifyContent: 'center', paddingHorizontal: ifSmall(14, 20) } as const;
/**
 * Held by `bottom`, a long city name wraps at 0.8 of S and grows upwards, away from the distance
 * below it.
 */
const corner = { position: 'absolute', maxWidth: 0.8 * S } as const;

/** What the map cards of workouts say along their lower edge. */
export const workoutBars = sheetPart({
  darkBar: { ...bar, alignItems: 'center', backgroundColor: 'rgba(4,14,22,0.72)' },
  lightBar: { ...bar, alignItems: 'center', backgroundColor: 'rgba(255,255,255,0.9)' },

  map1bar: bar,
  map1distance: half,
  map1pace: { ...half, borderLeftWidth: 1, borderLeftColor: 'rgba(20,60,50,0.12)' },
  map1label: {
    alignSelf: 'flex-start',
    borderRadius: 8,
    paddingHorizontal: 7,
    paddingVertical: 1,
    backgroundColor: '#1da18c',
  },
  map1labeltext: { ...textStyle(bold, 9, '#fff', 13), letterSpacing: 1 },
  map1block: { flexDirection: 'row', alignItems: 'baseline', marginTop: 2 },
  map1value: textStyle(bold, ifSmall(20, 24), '#14352c', ifSmall(24, 28)),
  map1unit: { ...textStyle(medium, ifSmall(11, 12), 'rgba(20,53,44,0.6)'), marginLeft: 4 },

  map2city: { ...textStyle(bold, ifSmall(17, 18)), ...corner, bottom: ifSmall(34, 40), ...textShadow(0.5) },
  map2cityLeft: { left: ifSmall(14, 20) },
  map2cityRight: { right: ifSmall(14, 20), textAlign: 'right' },
  map2distance: {
    ...textStyle(medium, ifSmall(13, 14), '#9fd4f5'),
    ...corner,
    bottom: ifSmall(14, 18),
    ...textShadow(0.5),
  },
  map2distanceLeft: { left: ifSmall(14, 20) },
  map2distanceRight: { right: ifSmall(14, 20), textAlign: 'right' },

  map3content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: ifSmall(12, 18) },
  map3label: { ...textStyle(medium, ifSmall(9, 10), '#a5cfdc'), letterSpacing: 1.2 },
  map3citylabel: { ...textStyle(medium, ifSmall(9, 10), '#a5cfdc'), letterSpacing: 0.6 },
  map3text: { ...textStyle(bold, ifSmall(14, 16)), marginRight: ifSmall(12, 18) },
});
