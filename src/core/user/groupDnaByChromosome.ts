import type { DnaMarker, DnaSection } from './records';

const CHROMOSOMES = 23;
/** A marker for how hard it is to give up smoking, which the app does not show. */
const HIDDEN = 'rs1051730';

export function groupDnaByChromosome(markers: DnaMarker[]): DnaSection[] {
  const sections = Array.from({ length: CHROMOSOMES }, (_, i): DnaSection => ({ id: i + 1, title: i + 1, data: [] }));
  for (const marker of markers)
    if (marker.id !== HIDDEN) sections[Number.parseInt(String(marker.chromosome), 10) - 1]?.data.push(marker);
  return sections;
}
