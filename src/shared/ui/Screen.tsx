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
  /** The look of all that is on it. Leave it out for a screen that is always dark. */
  light?: boolean;
  /** A ground of the screen's own, in place of the theme's with its glow. */
  background?: string;
  /** The edges at which the content keeps clear of the notch and the home bar. */
  edges?: 'both' | 'top' | 'bottom' | 'none';
  /** The content shrinks to the room above the keyboard: for a field at the screen's foot. */
  avoidKeyboard?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen: its look, its ground, the status bar and the room that the phone takes at its edges. */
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
  /** How the screen is left: by an arrow, by a cross, or not from here. */
  leave?: 'back' | 'close' | 'none';
  /** In place of going back. */
  onLeave?: () => void;
  /** Stands at the right end: a small `Button` or an `IconButton`. */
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

/** The way out by itself, for a screen whose top is a picture or a map. */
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
