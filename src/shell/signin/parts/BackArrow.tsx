import { StyleSheet } from 'react-native';
import { BackButton } from '@/shared/ui/Screen';

/** The way back of a screen that has no bar. It scrolls with the page and keeps clear of its title. */
export const BackArrow = ({ onPress }: { onPress: () => void }) => (
  <BackButton onPress={onPress} style={styles.place} />
);

const styles = StyleSheet.create({ place: { position: 'absolute', top: 24, left: 16, zIndex: 1 } });
