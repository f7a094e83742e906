import type { ReactNode } from 'react';
import type { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import type { Navigation } from '@/shared/navigation';
import type { FrameSettings } from './FeedCardFrame';
import type { CardKind, CardOf } from './records';

/** What a card gets from the feed besides its item. */
export interface CardInputs {
  viewer: Viewer;
  light: boolean;
  navigate: Navigation['navigate'];
  handleDayPress: (day: DateTime | string, tab?: string) => void;
  handleMoodPress: () => void;
  handleTourStartPress: () => void;
  handleExpanded: (day: string) => void;
  /** These three are passed only to the kind that reads them, so that their changes re-render no other card. */
  expanded?: boolean;
  latestMood?: number;
  workoutLink?: string;
}

/** A body and its frame. `color` and `size` default to those of the item. */
export interface Drawn extends FrameSettings {
  body: ReactNode;
  frameless?: boolean;
}

/** How the cards of one kind look, and what a tap on them opens. */
export interface Kind<Card> {
  draw(card: Card, inputs: CardInputs & { press?: () => void }): Drawn | null;
  /** Without one, a tap opens the card's day. */
  tap?(card: Card, inputs: CardInputs): void;
  /** A card that names a week or a month in its `press` opens that instead. Kinds without a `tap` always do. */
  periodFirst?: boolean;
  untappable?: boolean;
}

export type Kinds = { [K in CardKind]?: Kind<CardOf<K>> };
