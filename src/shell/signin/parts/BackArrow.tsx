import { StyleSheet } from 'react-native';
import { BackButton } from '@/shared/ui/Screen';

/** The back button of a screen without a header. It scrolls with the page, and stays clear of the title. */
export const BackArrow = ({ onPress }: { onPress: () => void }) => (
  <BackButton onPress={onPress} style={styles.place} />
);

const styles = StyleSheet.create({ place: { position: 'absolute', top: 24, left: 16, zIndex: 1 } });
