import { CARD_SIZE } from '@/shared/cards';
import { GUTTER } from '@/shared/styling';
import type { Palette } from '@/shared/theme';

/** For the panels that open over a card. */
export const modalPanelStyle = (colors: Palette) => ({
  width: CARD_SIZE - 28,
  gap: 16,
  padding: GUTTER,
  borderRadius: 24,
  borderWidth: 1,
  borderColor: colors.hairline,
  backgroundColor: '#0c1826',
});
