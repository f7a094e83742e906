import { StyleSheet } from 'react-native';
import { useInsets } from '@/platform/insets';
import { BackButton } from '@/shared/ui';

/** A back button in the corner of a picture or a map. */
export function FloatingBack() {
  const { top } = useInsets();
  return <BackButton tint="#fff" style={[styles.back, { top: top + 16 }]} />;
}

const styles = StyleSheet.create({
  back: { position: 'absolute', left: 16, zIndex: 2, backgroundColor: 'rgba(0,0,0,0.4)' },
});
