import type { ReactNode } from 'react';
import type { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import type { Navigation } from '@/shared/navigation';
import type { FrameSettings } from './FeedCardFrame';
import type { CardKind, CardOf } from './records';

/** The props of a card, apart from its item. */
export interface CardInputs {
  viewer: Viewer;
  light: boolean;
  navigate: Navigation['navigate'];
  handleDayPress: (day: DateTime | string, tab?: string) => void;
  handleMoodPress: () => void;
  handleTourStartPress: () => void;
  handleExpanded: (day: string) => void;
  /**
   * `expanded`, `latestMood` and `workoutLink` are passed only to the kind of card that reads them, so that their changes
   * re-render no other card.
   */
  expanded?: boolean;
  latestMood?: number;
  workoutLink?: string;
}

/**
 * The body of a card and the settings of its frame. If `color` or `size` is missing, the frame uses the one that the back
 * end has sent with the card.
 */
export interface DrawnCard extends FrameSettings {
  body: ReactNode;
  frameless?: boolean;
}

/** How the cards of one kind look, and what a tap on them opens. */
export interface KindDefinition<Card> {
  draw(card: Card, inputs: CardInputs & { press?: () => void }): DrawnCard | null;
  /** Called when the card is tapped. Cards without `tap` open their day. */
  tap?(card: Card, inputs: CardInputs): void;
  /**
   * The back end can set a card's `press` to "weekly" or "monthly". With `periodFirst`, a tap on such a card opens the week
   * or month, and `tap` is not called. Defaults to true for kinds without `tap`.
   */
  periodFirst?: boolean;
  untappable?: boolean;
}

export type KindDefinitions = { [K in CardKind]?: KindDefinition<CardOf<K>> };
