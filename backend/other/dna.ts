/** What a laboratory has read from the sample person's genes: variants that many people carry. */
const markers: readonly [id: string, chromosome: number, genotype: string, trait: string, message: string][] = [
  ['rs4988235', 2, 'AG', 'Milk', 'You can digest milk as an adult'],
  ['rs762551', 15, 'AA', 'Caffeine', 'You break down caffeine quickly'],
  ['rs1815739', 11, 'CT', 'Muscles', 'Your muscles are a mix for sprints and for long runs'],
  ['rs4680', 22, 'AG', 'Stress', 'You are neither a worrier nor a warrior, but something in between'],
  ['rs9939609', 16, 'AT', 'Appetite', 'You may need a little longer to feel full'],
  ['rs1801260', 4, 'TT', 'Sleep', 'You are more of a morning person'],
  ['rs671', 12, 'GG', 'Alcohol', 'You do not flush when you drink'],
  ['rs713598', 7, 'CG', 'Taste', 'Brussels sprouts taste bitter to you'],
  ['rs12913832', 15, 'AG', 'Eyes', 'Brown or green eyes are likely'],
  ['rs17822931', 16, 'CC', 'Sweat', 'You need a deodorant, as most people do'],
  ['rs2282679', 4, 'AC', 'Vitamin D', 'Your vitamin D may run low in winter'],
  ['rs1801133', 1, 'CT', 'Folate', 'Eat something green every day: you use folate a little less well'],
];

/**
 * Gives the columns of each row the names under which the DNA route returns them, so renaming one
 * changes the response: the first row becomes an object with id 'rs4988235', chromosome 2,
 * genotype 'AG' and so on. The array is built once, when the module loads, and is shared by all
 * requests, so callers must not modify it.
 */
export const sampleDna = markers.map(([id, chromosome, genotype, trait, message]) => ({
  id,
  chromosome,
  genotype,
  trait,
  message,
}));
