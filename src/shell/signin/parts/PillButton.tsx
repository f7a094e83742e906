import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/shared/ui/Button';

/** The UI kit's button in the navy blue of the sign-in screens. */
export function PillButton({ style, textStyle, ...button }: ButtonProps) {
  return <Button kind="secondary" {...button} style={[styles.navy, style]} textStyle={[styles.white, textStyle]} />;
}

const styles = StyleSheet.create({ navy: { backgroundColor: '#334f7b' }, white: { color: '#fff' } });
