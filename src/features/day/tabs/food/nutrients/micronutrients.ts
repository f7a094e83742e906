import type { Nutrient } from '@/core/food/nutrients';

export interface Micronutrient {
  label: string;
  field: Nutrient;
  unit: string;
  /** Divides the stored amount, for example by 1000 to show milligrams as grams. */
  per?: number;
  decimals?: number;
  /** The colour of a dot next to the label. It is the colour that the nutrient gives to food, such as red for lycopene. */
  dot?: string;
  /** Too long for half a row. */
  long?: boolean;
}

const IN_GRAMS = { per: 1000, unit: 'g' };
const PIGMENT = { per: 1000, unit: 'mg', decimals: 2 };

export const MINERALS: readonly Micronutrient[] = [
  { label: 'Sodium', field: 'sodium', ...IN_GRAMS },
  { label: 'Potassium', field: 'potassium', ...IN_GRAMS },
  { label: 'Calcium', field: 'calcium', ...IN_GRAMS },
  { label: 'Phosphorus', field: 'phosphorus', ...IN_GRAMS },
  { label: 'Iron', field: 'iron', unit: 'mg' },
  { label: 'Magnesium', field: 'magnesium', unit: 'mg' },
  { label: 'Zinc', field: 'zinc', unit: 'mg' },
  { label: 'Copper', field: 'copper', unit: 'mg' },
  { label: 'Manganese', field: 'manganese', unit: 'mg' },
  { label: 'Selenium', field: 'selenium', unit: 'mcg' },
];

export const PHYTONUTRIENTS: readonly Micronutrient[] = [
  { label: 'Lycopene', field: 'lycopene', dot: '#e33939', ...PIGMENT },
  { label: 'β Carotene', field: 'beta_carotene', dot: '#df691b', ...PIGMENT },
  { label: 'α Carotene', field: 'alpha_carotene', dot: '#ecc836', ...PIGMENT },
  { label: 'β Cryptoxanthin', field: 'beta_cryptoxanthin', dot: '#ecc836', long: true, ...PIGMENT },
  { label: 'Lutein Zeaxanthin', field: 'lutein_zeaxanthin', dot: '#31c550', ...PIGMENT },
];

export const VITAMINS: readonly Micronutrient[] = [
  { label: 'A', field: 'vitamin_a_rae', unit: 'mcg' },
  { label: 'B1', field: 'thiamin', unit: 'mg' },
  { label: 'B2', field: 'riboflavin', unit: 'mg' },
  { label: 'B3', field: 'niacin', unit: 'mg' },
  { label: 'B5', field: 'pantothenic_acid', unit: 'mg' },
  { label: 'B6', field: 'vitamin_b6', unit: 'mg' },
  { label: 'B9', field: 'folate', unit: 'mcg' },
  { label: 'B12', field: 'vitamin_b12', unit: 'mcg' },
  { label: 'C', field: 'vitamin_c', unit: 'mg' },
  { label: 'D', field: 'vitamin_d', unit: 'mcg' },
  { label: 'E', field: 'vitamin_e', unit: 'mg' },
  { label: 'K', field: 'vitamin_k', unit: 'mcg' },
];
