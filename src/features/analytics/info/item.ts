import type { DataListConfig } from './lists';
import type { ViewerAndDateRange } from './range';

/** What the screen says about the latest value of an item: the value itself, or why there is none. */
export interface LatestValue {
  value?: string;
  missing?: string;
  label?: string;
  /** A button with which the user can enter a value by hand. */
  button?: { label: string; type: 'workout' | 'meditation' | 'weight' | 'bodyfat' };
  /** A character of the weather font, in place of the item's icon. */
  glyph?: string;
}

export type ImageShape = 'square' | 'wide' | 'veryWide';

export interface ExampleScreenshots {
  caption: string;
  images: readonly (readonly [path: string, shape: ImageShape])[];
}

export interface Faq {
  question: string;
  answer: readonly string[];
}

export interface DataKindInfo {
  color?: string;
  /** Missing for most items, which show what other screens have fetched. */
  fetch?(range: ViewerAndDateRange): Promise<boolean>;
  latestValue?(range: ViewerAndDateRange): LatestValue;
  /** The type of the website's graphs, if it differs from the item's name. */
  graph?: string;
  /**
   * By default, there are graphs for a week, a month and a year. "hidden" removes the tab, "none" shows it without graphs,
   * and "heart" shows a single graph of heart rates.
   */
  trends?: 'hidden' | 'none' | 'heart' | 'withoutWeek';
  list?: DataListConfig;
  sources?: readonly string[];
  examples?: readonly ExampleScreenshots[];
  faqs?: readonly Faq[];
  faqsFirst?: boolean;
}
