import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CardProps } from './CardProps';
import type { FamilyName, LayoutKey, LayoutOf } from './layoutKeys';

/** What a layout draws from: the card's properties, and what the card remembers over a change of layout. */
export interface Card extends CardProps {
  /** The corner shows the logo, the person's face, or nothing. */
  watermarkCycle: number;
  /** Which totals the maps of runs and of rides show. */
  totalsCycle: Record<'run' | 'bike', number>;
  onTotalsPress: (kind: 'run' | 'bike') => void;
}

/** A layout's own layers. Its pages lie between the two. */
export interface Drawing {
  Ground?: ComponentType<Card>;
  Face?: ComponentType<Card>;
}

/** A chart or map of the website. It loads when its layout is first shown, and stays loaded from then on. */
export interface Page {
  on: LayoutKey | readonly LayoutKey[];
  /** The workout or city that it belongs to: it shows only while the card's `id` is this. */
  item?: string;
  /** Tells the pages of one layout apart. */
  name?: string;
  url: string;
  frame: StyleProp<ViewStyle>;
  /** It stands on a light ground. */
  light?: boolean;
  /** Lies under the page and over the pages before it, while the page shows. */
  under?: ReactNode;
}

/** False for a page whose data is missing. */
export type Pages = readonly (Page | false | undefined)[];

/** Layouts that belong together, and the pages that they frame. */
export interface Family<Name extends FamilyName> {
  drawings: Record<LayoutOf<Name>, Drawing>;
  pages?: (card: Card) => Pages;
}

/** One drawing for several layouts. */
export const sameDrawing = <Key extends LayoutKey>(keys: readonly Key[], drawing: Drawing) =>
  Object.fromEntries(keys.map((key) => [key, drawing])) as Record<Key, Drawing>;
