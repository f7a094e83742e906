import { memo } from 'react';
import { type CardProps, renderAcross, renderBreathwork, renderLiveBreathwork } from './cards';
import { renderList } from './list';

export interface MeditationListProps extends CardProps {
  /** A card with a row of meditations to scroll through. */
  across?: boolean;
  breathwork?: boolean;
  /** An invitation to the next live class. */
  live?: boolean;
}

/** Offers meditations: as a card with `across`, `breathwork` or `live`, otherwise as a plain list. */
export const MeditationList = memo(function MeditationList(props: MeditationListProps) {
  if (props.across) return renderAcross(props);
  if (props.breathwork) return renderBreathwork(props);
  return props.live ? renderLiveBreathwork(props) : renderList(props);
});
