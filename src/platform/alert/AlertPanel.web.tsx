import { type KeyboardEvent, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { onBackPressInAlert } from '../backButton.web';
import type { AlertButton } from './types';

export interface AlertQuestion {
  title: string;
  message?: string;
  /** An input between the message and the buttons. */
  field?: ReactNode;
  buttons: AlertButton[];
}

type Props = AlertQuestion & { onAnswer: (onPress: (() => void) | undefined) => void };

export function AlertPanel({ title, message, field, buttons, onAnswer }: Props) {
  const panel = useRef<View>(null);
  const stacked = buttons.length > 2 || buttons.some(({ text }) => text.length > 16);
  const preferred = buttons.findLastIndex(({ style }) => style !== 'cancel' && style !== 'destructive');
  // The browser's Back button presses the cancel button, or the only button if there is just one. An alert never closes
  // without an answer.
  const dismissing = buttons.find(({ style }) => style === 'cancel') ?? (buttons.length === 1 ? buttons[0] : undefined);

  useEffect(() => {
    const pressable = partsOf(panel.current, BUTTONS);
    (pressable[preferred] ?? pressable[0])?.focus();
  }, [preferred]);

  const handleBack = useEffectEvent(() => {
    if (dismissing) onAnswer(dismissing.onPress);
    return true;
  });
  useEffect(() => onBackPressInAlert(() => handleBack()), []);

  const handleKey = (event: KeyboardEvent) => {
    event.stopPropagation();
    if (event.key === 'Enter' && event.target instanceof HTMLInputElement) {
      // After the alert has closed, the element that was focused before gets the focus back. Without this, the same key
      // press would press that element, too.
      event.preventDefault();
      partsOf(panel.current, BUTTONS)[preferred]?.click();
    }
    if (event.key !== 'Tab') return;
    const stops = partsOf(panel.current, `input, ${BUTTONS}`);
    const current = stops.indexOf(document.activeElement as HTMLElement);
    // In a date field, Tab moves from day to month to year, and only then to the buttons.
    if (stops[current] instanceof HTMLInputElement && !event.shiftKey) return;
    event.preventDefault();
    stops.at((current + (event.shiftKey ? -1 : 1)) % stops.length)?.focus();
  };

  return (
    <View
      ref={panel}
      style={styles.cover}
      role="alertdialog"
      aria-modal
      aria-label={title}
      // After a press beside the buttons, the focus stays in the alert, and so does the Tab key.
      tabIndex={-1}
      {...({ onKeyDown: handleKey } as object)}
    >
      <View style={styles.panel}>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {message ? <Text style={styles.message}>{message}</Text> : null}
        </View>
        {field ? <View style={styles.field}>{field}</View> : null}
        <View style={[styles.buttons, stacked && styles.buttonsStacked]}>
          {buttons.map((button, index) => (
            <Pressable
              // biome-ignore lint/suspicious/noArrayIndexKey: the buttons of an open alert never change
              key={index}
              role="button"
              accessibilityLabel={button.text}
              onPress={() => onAnswer(button.onPress)}
              style={({ pressed }) => [
                styles.button,
                !stacked && styles.buttonBeside,
                index === preferred && styles.buttonPreferred,
                pressed && styles.buttonPressed,
              ]}
            >
              <Text
                style={[
                  styles.buttonText,
                  index === preferred && styles.textPreferred,
                  button.style === 'destructive' && styles.textDestructive,
                ]}
              >
                {button.text}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

const BUTTONS = '[role="button"], button';

function partsOf(panel: unknown, selector: string): HTMLElement[] {
  return panel instanceof HTMLElement ? [...panel.querySelectorAll<HTMLElement>(selector)] : [];
}

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(2,7,11,0.72)',
    outlineStyle: 'none',
    animationKeyframes: [{ '0%': { opacity: 0 }, '100%': { opacity: 1 } }],
    animationDuration: '150ms',
  } as object,
  panel: {
    width: '100%',
    maxWidth: 320,
    maxHeight: '90%',
    padding: 20,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: 'rgba(205,225,255,0.14)',
    backgroundColor: '#101c29',
    boxShadow: '0 24px 60px rgba(0,0,0,0.5)',
  },
  // Only the texts scroll. Otherwise the focused button would scroll them out of view.
  texts: { flexShrink: 1, overflow: 'auto' } as object,
  title: { fontFamily: 'DINPro-Medium', fontSize: 19, lineHeight: 24, color: '#fff', textAlign: 'center' },
  message: {
    marginTop: 8,
    fontFamily: 'DINPro-Regular',
    fontSize: 16,
    lineHeight: 22,
    color: '#a9c0cf',
    textAlign: 'center',
  },
  field: { marginTop: 18 },
  buttons: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 20,
    // The second tap of a double tap would press the button that has just appeared under it. An animation starts with the
    // first frame, however slow the device is. The keyboard and screen readers can press the buttons at once.
    animationKeyframes: [{ '0%, 100%': { pointerEvents: 'none' } }],
    animationDuration: '400ms',
  } as object,
  buttonsStacked: { flexDirection: 'column' },
  button: {
    minHeight: 46,
    paddingHorizontal: 12,
    paddingVertical: 10,
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(205,225,255,0.09)',
  },
  buttonBeside: { flex: 1 },
  buttonPreferred: { backgroundColor: '#29befc' },
  buttonPressed: { opacity: 0.7 },
  buttonText: { fontFamily: 'DINPro-Medium', fontSize: 16, color: '#cde1ff', textAlign: 'center' },
  textPreferred: { color: '#04121b' },
  textDestructive: { color: '#ff7a7e' },
});
