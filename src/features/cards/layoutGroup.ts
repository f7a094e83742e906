import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CardProps } from './CardProps';
import type { LayoutGroupName, LayoutKey, LayoutOf } from './layoutKeys';

/** The props that every layout gets: those of the card, and state that is kept when the layout changes. */
export interface Card extends CardProps {
  /** What the corner shows: the logo, the user's photo, or nothing. The numbers are those of `WATERMARKS`. */
  watermarkCycle: number;
  /** Which totals the maps of runs and of rides show at the moment. */
  totalsCycle: Record<'run' | 'bike', number>;
  onTotalsPress: (kind: 'run' | 'bike') => void;
}

/** The layers of a layout. Its web pages are between `Background` and `Foreground`. */
export interface CardLayers {
  Background?: ComponentType<Card>;
  Foreground?: ComponentType<Card>;
}

/** A web view with a chart or a map. It loads when its layout is first shown, and stays loaded from then on. */
export interface EmbeddedWebPage {
  on: LayoutKey | readonly LayoutKey[];
  /** The workout or city that the page shows. The page is visible only while the card's `id` equals `item`. */
  item?: string;
  /** Distinguishes the pages of one layout. */
  name?: string;
  url: string;
  frame: StyleProp<ViewStyle>;
  /** The page has a light background. */
  light?: boolean;
  /** Rendered behind the page, but in front of the pages before it. Hidden together with the page. */
  under?: ReactNode;
}

/** The web pages of a card. A page whose data is missing is false or undefined. */
export type EmbeddedWebPages = readonly (EmbeddedWebPage | false | undefined)[];

/** Layouts that belong together, and their web pages. */
export interface LayoutGroup<Name extends LayoutGroupName> {
  drawings: Record<LayoutOf<Name>, CardLayers>;
  pages?: (card: Card) => EmbeddedWebPages;
}

export const layoutsWithSameLayers = <Key extends LayoutKey>(keys: readonly Key[], drawing: CardLayers) =>
  Object.fromEntries(keys.map((key) => [key, drawing])) as Record<Key, CardLayers>;
