import { S } from '@/shared/statcard';
import { bold, entries, medium, step, textShadow, words } from '@/shared/styling';

const bar = { position: 'absolute', left: 0, right: 0, bottom: 0, height: 64, flexDirection: 'row' } as const;
const half = { flex: 1, justifyContent: 'center', paddingHorizontal: step(14, 20) } as const;
const corner = { position: 'absolute', maxWidth: 0.8 * S } as const;

/** What the map cards of workouts say along their lower edge. */
export const workoutBars = entries({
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
  map1labeltext: { ...words(bold, 9, '#fff', 13), letterSpacing: 1 },
  map1block: { flexDirection: 'row', alignItems: 'baseline', marginTop: 2 },
  map1value: words(bold, step(20, 24), '#14352c', step(24, 28)),
  map1unit: { ...words(medium, step(11, 12), 'rgba(20,53,44,0.6)'), marginLeft: 4 },

  map2city: { ...words(bold, step(17, 18)), ...corner, bottom: step(34, 40), ...textShadow(0.5) },
  map2cityLeft: { left: step(14, 20) },
  map2cityRight: { right: step(14, 20), textAlign: 'right' },
  map2distance: { ...words(medium, step(13, 14), '#9fd4f5'), ...corner, bottom: step(14, 18), ...textShadow(0.5) },
  map2distanceLeft: { left: step(14, 20) },
  map2distanceRight: { right: step(14, 20), textAlign: 'right' },

  map3content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: step(12, 18) },
  map3label: { ...words(medium, step(9, 10), '#a5cfdc'), letterSpacing: 1.2 },
  map3citylabel: { ...words(medium, step(9, 10), '#a5cfdc'), letterSpacing: 0.6 },
  map3text: { ...words(bold, step(14, 16)), marginRight: step(12, 18) },
});
