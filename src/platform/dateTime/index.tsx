/*
 * Lets the user choose a date or time on phones, either in a field or through dateDialog.ask. On
 * iOS the field is a wheel that reports every change, and the dialog is a sheet around the same
 * wheel. Elsewhere the field is a button that calls dateDialog.ask and reports only a confirmed
 * answer. Times are passed as milliseconds and clamped to the bounds of the question; undefined
 * stands for a cancelled dialog.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { controlColors } from '../controlColors';
import { showOverApp } from '../frame/overlay';
import { useInsets } from '../insets';
import { isIos } from '../os';
import type { DateDialog, DateFieldProps, DateMode, DateQuestion } from './types';
import { clampToBounds } from './values';

export type { DateMode, DateQuestion } from './types';

/**
 * Compares with undefined because 0 is a valid bound, the start of 1970.
 */
const boundsOf = ({ earliest, latest }: DateQuestion) => ({
  minimumDate: earliest === undefined ? undefined : new Date(earliest),
  maximumDate: latest === undefined ? undefined : new Date(latest),
});

/** An input for a date or a time: a wheel on iOS, elsewhere a button that opens the dialog. */
export function DateField(props: DateFieldProps) {
  return isIos ? <Wheel {...props} /> : <DialogButton {...props} />;
}

function Wheel({ onChange, compact, light, style, ...question }: DateFieldProps) {
  return (
    <DateTimePicker
      accessibilityLabel={question.label}
      mode={question.mode}
      value={new Date(question.value)}
      {...boundsOf(question)}
      display={compact ? 'compact' : 'spinner'}
      themeVariant={light ? 'light' : 'dark'}
      onValueChange={(_, date) => onChange(clampToBounds(date.getTime(), question))}
      style={style}
    />
  );
}

const FORMATS: Record<DateMode, Intl.DateTimeFormatOptions> = {
  date: { dateStyle: 'medium' },
  time: { timeStyle: 'short' },
  datetime: { dateStyle: 'medium', timeStyle: 'short' },
};

/**
 * Takes compact out of the props, so that the rest is only the question for the dialog.
 */
function DialogButton({ onChange, compact: _, light, style, ...question }: DateFieldProps) {
  const { field, text } = controlColors(light);
  const shown = new Date(question.value).toLocaleString(undefined, FORMATS[question.mode]);
  const handlePress = async () => {
    const time = await dateDialog.ask(question);
    // A cancelled dialog leaves the value as it was. A plain truth check would also drop the time
    // 0.
    if (time !== undefined) onChange(time);
  };
  return (
    <Pressable
      role="button"
      accessibilityLabel={question.label}
      accessibilityValue={{ text: shown }}
      onPress={handlePress}
      style={[styles.field, { backgroundColor: field }, style]}
    >
      <Text style={[styles.text, { color: text }]}>{shown}</Text>
    </Pressable>
  );
}

type Answer = (time: number | undefined) => void;

/** A dialog with a wheel for dates. iOS has the wheel, but no such dialog. */
function WheelSheet({ question, onAnswer }: { question: DateQuestion; onAnswer: Answer }) {
  // Clamped from the start, because OK may be pressed without turning the wheel.
  const [value, setValue] = useState(clampToBounds(question.value, question));
  const { bottom } = useInsets();
  // Neither this call nor the wheel below gets light, so both suit the dark sheet.
  const { accent, text } = controlColors();
  // Cancel passes no time, so it answers undefined. OK passes the value of the latest render.
  const button = (name: string, time?: number) => (
    <Pressable role="button" accessibilityLabel={name} onPress={() => onAnswer(time)} style={styles.field}>
      <Text style={[styles.text, { color: accent }]}>{name}</Text>
    </Pressable>
  );
  return (
    <View style={styles.cover} aria-modal>
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <View style={styles.bar}>
          {button('Cancel')}
          <Text style={[styles.text, { color: text }]}>{question.label}</Text>
          {button('OK', value)}
        </View>
        <Wheel {...question} value={value} onChange={setValue} style={styles.wheel} />
      </View>
    </View>
  );
}

function askOnIphone(question: DateQuestion): Promise<number | undefined> {
  // The keyboard would cover the wheel.
  Keyboard.dismiss();
  return new Promise((answer) => {
    // Runs only on a press, when hide below has its value. The sheet is removed before the answer,
    // so the caller can open something else at once.
    const handleAnswer: Answer = (time) => {
      hide();
      answer(time);
    };
    const hide = showOverApp(<WheelSheet question={question} onAnswer={handleAnswer} />);
  });
}

/**
 * Opens the dialog of the system, and for "datetime" calls itself once for each part. From July 1,
 * 08:00, choosing July 10 gives July 10, 08:00, and the time dialog starts there, so its answer
 * contains both.
 */
async function askOnAndroid(question: DateQuestion): Promise<number | undefined> {
  const { mode, value } = question;
  // Android has no dialog for a date with a time. So the user chooses the date first, and then the time.
  if (mode === 'datetime') {
    const day = await askOnAndroid({ ...question, mode: 'date' });
    // Cancelling either dialog cancels the whole question. A day without a confirmed time is never
    // returned.
    return day === undefined ? undefined : askOnAndroid({ ...question, mode: 'time', value: day });
  }
  return new Promise((answer) =>
    DateTimePickerAndroid.open({
      mode,
      value: new Date(value),
      ...boundsOf(question),
      display: 'spinner',
      // The time dialog of Android knows no bounds, so a time outside them can be chosen and must
      // be clamped here.
      onValueChange: (_, date) => answer(clampToBounds(date.getTime(), question)),
      onDismiss: () => answer(undefined),
      // An error counts as cancelled. Otherwise the promise would stay open and the caller would
      // wait forever.
      onError: () => answer(undefined),
    }),
  );
}

/**
 * Chosen once, when the module loads.
 */
export const dateDialog: DateDialog = { ask: isIos ? askOnIphone : askOnAndroid };

const styles = StyleSheet.create({
  field: { minHeight: 48, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  text: { flexShrink: 1, fontFamily: 'DINPro-Medium', fontSize: 17 },
  cover: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(2,7,11,0.72)' },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: '#101c29' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  wheel: { alignSelf: 'center' },
});
