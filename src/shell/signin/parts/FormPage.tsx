import type { ReactNode, RefObject } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/os';
import { useNotchHeight } from '@/shared/hooks/useNotchHeight';
import { colors } from '@/shared/theme';
import { NightScene } from '../scene/NightScene';
import { BackArrow } from './BackArrow';

interface Props {
  children: ReactNode;
  onBack?: () => void;
  scroll?: RefObject<ScrollView | null>;
  /** Opacity of the night scene; 0 if the page draws its own background. */
  scene?: number;
  ground?: string;
}

/**
 * A scrollable form with the dimmed night scene behind it. While the keyboard is open, the whole form can still be scrolled
 * into view: on Android, `KeyboardAvoidingView` makes room for the keyboard, and on iOS, the scroll view does.
 */
export function FormPage({ children, onBack, scroll, scene = 0.35, ground = colors.backgroundRaised }: Props) {
  const notch = useNotchHeight();
  return (
    <View style={[styles.page, { backgroundColor: ground }]}>
      {scene ? <NightScene strength={scene} /> : null}
      <KeyboardAvoidingView enabled={!isIos} behavior="padding" style={styles.fill}>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={[styles.content, { paddingTop: notch }]}
        >
          <View>
            {onBack ? <BackArrow onPress={onBack} /> : null}
            {children}
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 32 },
});
