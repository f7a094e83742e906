/*
 * Maps a benefit's slug to its row colours, with blue for a missing or unlisted slug; `glow` is
 * optional, so whoever draws it must supply a default.
 */
import { createLookupTable } from '@/core/text/tables/lookupTable';

interface Colors {
  ground: string;
  glow?: string;
}

const BLUE = { ground: '#3762dd', glow: '#4886ec' };

const COLORS = createLookupTable<Colors>({
  get_stronger: { ground: '#34a767', glow: '#50bf6d' },
  stay_focused: { ground: '#596081' },
  optimize_sleep: BLUE,
  increase_energy: { ground: '#c18c0e', glow: '#fdc61a' },
  manage_stress: { ground: '#854cc5', glow: '#b276d8' },
  lose_bodyfat: { ground: '#dd5f21', glow: '#ee942a' },
});

export const benefitColors = (slug: string | undefined): Colors => COLORS.get(slug) ?? BLUE;
