import { Picture } from '@/shared/picture';
import { StatCardStyles as styles } from '@/shared/statcard';

export function ArrowUp({ light }: { light?: boolean }) {
  return (
    <Picture
      name="arrows/arrow-up.png"
      style={[styles.tickArrowImage, styles.tickArrowUpImage, light && styles.tickArrowUpImageLight]}
    />
  );
}
