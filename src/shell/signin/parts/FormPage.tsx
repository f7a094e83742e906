import type { ReactNode, RefObject } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { isIos } from '@/platform/os';
import { useNotch } from '@/shared/hooks/useNotch';
import { colors } from '@/shared/theme';
import { NightScene } from '../scene/NightScene';
import { BackArrow } from './BackArrow';

interface Props {
  children: ReactNode;
  onBack?: () => void;
  scroll?: RefObject<ScrollView | null>;
  /** How much of the night scene shows; none where the page draws a ground of its own. */
  scene?: number;
  ground?: string;
}

/** A form over the quiet night scene. With the keyboard open all of it can still be reached: iPhones make room by themselves. */
export function FormPage({ children, onBack, scroll, scene = 0.35, ground = colors.backgroundRaised }: Props) {
  const notch = useNotch();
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
