import { Component, memo, type ReactNode } from 'react';
import type { AlgoFeedItem } from '@/core/feed/records';
import { useToday } from '@/core/flux';
import { crashReporting } from '@/platform/crashReporting';
import type { CardInputs } from './cardKind';
import { kindOf, tapHandlerOf } from './cardKinds';
import { FeedCardFrame } from './FeedCardFrame';

type Props = CardInputs & { item: AlgoFeedItem };

/** A card of the feed. Renders nothing if the item lacks the fields that its kind of card needs. */
export const FeedCard = memo(function FeedCard(props: Props) {
  return (
    <Skippable item={props.item}>
      <Card {...props} />
    </Skippable>
  );
});

function Card({ item, ...inputs }: Props) {
  // Re-renders at midnight, because cards name days such as "yesterday".
  useToday();
  const press = tapHandlerOf(item, inputs);
  const drawn = kindOf(item).draw(item, { ...inputs, press });
  if (!drawn) return null;
  const { body, frameless, ...frame } = drawn;
  if (frameless) return body;
  return (
    <FeedCardFrame label={item.title} color={item.color ?? 'dark'} size={item.size} press={press} {...frame}>
      {body}
    </FeedCardFrame>
  );
}

interface SkippableState {
  item?: AlgoFeedItem;
  failed: boolean;
}

/** An error boundary: a card whose content has an unexpected shape is left out until the back end sends another version. */
class Skippable extends Component<{ item: AlgoFeedItem; children: ReactNode }, SkippableState> {
  override state: SkippableState = { failed: false };

  static getDerivedStateFromProps({ item }: { item: AlgoFeedItem }, state: SkippableState) {
    return item === state.item ? null : { item, failed: false };
  }
  static getDerivedStateFromError() {
    return { failed: true };
  }
  override componentDidCatch(error: unknown): void {
    crashReporting.recordError(error);
  }
  override render(): ReactNode {
    return this.state.failed ? null : this.props.children;
  }
}
