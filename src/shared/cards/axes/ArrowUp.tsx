/*
 * Draws the upward arrow of a tick; the light style comes last so that it overrides the others.
 */
import { Picture } from '@/shared/picture';
import { CardStyles as styles } from '../styles/CardStyles';

export function ArrowUp({ light }: { light?: boolean }) {
  return (
    <Picture
      name="arrows/arrow-up.png"
      style={[styles.tickArrowImage, styles.tickArrowUpImage, light && styles.tickArrowUpImageLight]}
    />
  );
}
