/*
 * Covers the screen with a scrollable page in its own light or dark theme and matches the system
 * bars to it. The close button, the back button and the accessibility escape gesture all lead to
 * the same callback, and the parent is the one that removes the layer.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useInsets } from '@/platform/insets';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { useBackPress } from '@/shared/hooks/useBackPress';
import { useAllowSwipeBack } from '@/shared/hooks/usePreventLeave';
import { defineSheet, fill, GUTTER, ThemeProvider } from '@/shared/styling';
import { IconButton, Page } from '@/shared/ui';

interface Props {
  light: boolean;
  closeLabel: string;
  onClose: () => void;
  children: ReactNode;
}

/** A page that covers the whole screen, even an open panel. The back button closes it first. */
export function FullScreenLayer({ light, closeLabel, onClose, children }: Props) {
  // The theme is passed by hand because the provider is rendered below, so this component is still
  // outside it.
  const styles = sheet(light);
  const { top, bottom } = useInsets();
  useBackPress(true, onClose);
  // Swiping back would leave the screen underneath and not just close the layer.
  useAllowSwipeBack(false);
  return (
    <ThemeProvider light={light}>
      <View role="dialog" accessibilityViewIsModal onAccessibilityEscape={onClose} style={styles.layer}>
        <StatusBarStyle light={light} />
        <NavigationBarStyle light={light} />
        <Page padded contentContainerStyle={{ paddingTop: top + 64, paddingBottom: bottom + 24 }}>
          {children}
        </Page>
        <IconButton
          label={closeLabel}
          icon="controls/close.png"
          onPress={onClose}
          style={[styles.close, { top: top + 14 }]}
        />
      </View>
    </ThemeProvider>
  );
}

/**
 * The close button floats over the page, whose top padding of 64 keeps the content clear of it.
 */
const sheet = defineSheet(({ colors }) => ({
  layer: { ...fill, zIndex: 200, backgroundColor: colors.background },
  close: { position: 'absolute', right: GUTTER },
}));
