import { StyleSheet } from 'react-native';
import { useInsets } from '@/platform/insets';
import { BackButton } from '@/shared/ui';

/** The way back in the corner of a picture or a map. */
export function FloatingBack({ light }: { light?: boolean }) {
  const { top } = useInsets();
  return (
    <BackButton tint={light ? '#2d8bff' : '#fff'} style={[styles.back, light && styles.pale, { top: top + 16 }]} />
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', left: 16, zIndex: 2, backgroundColor: 'rgba(0,0,0,0.4)' },
  pale: { backgroundColor: 'rgba(255,255,255,0.8)' },
});
