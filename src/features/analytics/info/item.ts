import type { DataList } from './lists';
import type { Range } from './range';

/** The latest reading in words: a value, or why there is none. */
export interface Reading {
  value?: string;
  missing?: string;
  label?: string;
  /** Offers to enter one by hand. */
  button?: { label: string; type: 'workout' | 'meditation' | 'weight' | 'bodyfat' };
  /** A character of the weather font, in place of the item's icon. */
  glyph?: string;
}

export type Shape = 'square' | 'wide' | 'veryWide';

export interface Example {
  caption: string;
  images: readonly (readonly [path: string, shape: Shape])[];
}

export interface Faq {
  question: string;
  answer: readonly string[];
}

export interface InfoItem {
  color?: string;
  /** Most items fetch nothing, and show what other screens have fetched. */
  fetch?(range: Range): Promise<boolean>;
  reading?(range: Range): Reading;
  /** The website's name for its graphs, where that is not the item's own. */
  graph?: string;
  /** Replaces the graphs for a week, a month and a year. "hidden" removes the tab, and "none" shows it without graphs. */
  trends?: 'hidden' | 'none' | 'heart' | 'withoutWeek';
  list?: DataList;
  sources?: readonly string[];
  examples?: readonly Example[];
  faqs?: readonly Faq[];
  faqsFirst?: boolean;
}
