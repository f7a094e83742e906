import { CardLayoutHelpers } from '@/shared/cards';
import { useNavigation } from '@/shared/navigation';
import type { CardProps } from '../CardProps';

export const { renderEmptyComputer, renderUnconfiguredComputer } = CardLayoutHelpers;
const { renderEmptyHeart, renderEmptySteps, renderEmptyWeight } = CardLayoutHelpers;

const states = { heart: renderEmptyHeart, steps: renderEmptySteps, weight: renderEmptyWeight };

type Props = { item: keyof typeof states } & Pick<CardProps, 'accounts' | 'title'>;

/** Its button leads to the page that tells how to begin measuring. */
export function NothingMeasured({ item, accounts, title }: Props) {
  const { navigate } = useNavigation();
  return states[item](() => navigate('Info', { page: 'setup', item, from: 'card' }), accounts, title);
}
