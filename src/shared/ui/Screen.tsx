import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useInsets } from '@/platform/insets';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { useNavigation } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, ThemeProvider, useSheet, useTheme } from '@/shared/styling';
import { IconButton } from './Button';

interface ScreenProps {
  /** Whether the screen uses the light theme. Leave it out on a screen that is always dark. */
  light?: boolean;
  /** Replaces the theme's background and its glow. */
  background?: string;
  /** The edges at which the content keeps clear of the notch and the home indicator. */
  edges?: 'both' | 'top' | 'bottom' | 'none';
  /** The content shrinks to the space above the keyboard. For a text field at the bottom of the screen. */
  avoidKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen. It sets the theme, the background, the system bars and the safe area insets. */
export function Screen({ light: wanted, background, edges = 'both', avoidKeyboard, style, children }: ScreenProps) {
  const around = useTheme();
  const light = wanted ?? around.light;
  const styles = sheet(light);
  const { top, bottom } = useInsets();
  const clear = {
    paddingTop: edges === 'both' || edges === 'top' ? top : 0,
    paddingBottom: edges === 'both' || edges === 'bottom' ? bottom : 0,
  };
  const content = <View style={[styles.content, style]}>{children}</View>;
  return (
    <ThemeProvider light={light}>
      <View style={[styles.screen, clear, background ? { backgroundColor: background } : null]}>
        <StatusBarStyle light={light} />
        <NavigationBarStyle light={light} />
        {background ? null : <Picture name="gradients/gradient_top.png" style={styles.glow} />}
        {avoidKeyboard ? (
          <KeyboardAvoidingView behavior="padding" style={styles.content}>
            {content}
          </KeyboardAvoidingView>
        ) : (
          content
        )}
      </View>
    </ThemeProvider>
  );
}

interface HeaderProps {
  title?: string;
  subtitle?: string;
  /** Whether the button that leaves the screen is an arrow or a cross, or is left out. */
  leave?: 'back' | 'close' | 'none';
  /** Called in place of going back. */
  onLeave?: () => void;
  /** Shown at the right end: a small `Button` or an `IconButton`. */
  action?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function ScreenHeader({ title, subtitle, leave = 'back', onLeave, action, style }: HeaderProps) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.header, style]}>
      {leave !== 'none' && <BackButton close={leave === 'close'} onPress={onLeave} />}
      <View style={styles.titles}>
        {title ? (
          <Text role="heading" numberOfLines={2} style={styles.title}>
            {title}
          </Text>
        ) : null}
        {subtitle ? (
          <Text numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {action}
    </View>
  );
}

interface BackProps {
  close?: boolean;
  onPress?: () => void;
  tint?: string;
  style?: StyleProp<ViewStyle>;
}

/** The button of `ScreenHeader` alone, for a screen with a picture or a map at its top. */
export function BackButton({ close, onPress, tint, style }: BackProps) {
  const navigation = useNavigation();
  return (
    <IconButton
      label={close ? 'Close' : 'Back'}
      icon={close ? 'controls/close.png' : 'arrows/arrow_left.png'}
      tint={tint}
      onPress={() => (onPress ? onPress() : navigation.goBack())}
      style={style}
    />
  );
}

const sheet = defineSheet(({ colors, text, pick }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 380, tintColor: pick('#0b1d2f', '#e4f0f8') },
  content: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 64,
    paddingHorizontal: GUTTER,
    paddingVertical: 10,
  },
  titles: { flex: 1 },
  title: { ...text.heading, fontSize: 22, lineHeight: 26 },
  subtitle: { ...text.caption, color: colors.textMuted },
}));
