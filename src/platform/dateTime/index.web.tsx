/*
 * Lets the user choose a date or time in browsers with the browser's own inputs. DateField
 * converts between milliseconds and the text of an input, and reports each text that can be read
 * as a time. The dialog is an alert with such a field inside: the field keeps its own value, and a
 * variable beside the alert holds what OK will answer.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { queueAlert } from '../alert/index.web';
import { controlColors } from '../controlColors';
import type { DateDialog, DateFieldProps, DateMode } from './types';
import { clampToBounds, parseDateInputValue, toDateInputValue } from './values';

export type { DateMode, DateQuestion } from './types';

const INPUTS: Record<DateMode, string> = { date: 'date', time: 'time', datetime: 'datetime-local' };

export function DateField({ label, onChange, compact, light, style, ...question }: DateFieldProps) {
  const { mode, value, earliest, latest } = question;
  // While the user types a year, its value is out of bounds, such as 0202. So the input keeps the typed text until it loses
  // focus.
  const [typed, setTyped] = useState<string>();
  // An input for times compares only the clock, while the bounds are moments on certain days. A
  // latest time of July 10, 09:00 would wrongly forbid 10:00 on July 9, so this mode gets no
  // limits.
  const bound = (time?: number) => (time === undefined || mode === 'time' ? undefined : toDateInputValue(time, mode));
  const { field, track, text } = controlColors(light);
  return (
    <View style={style}>
      <input
        type={INPUTS[mode]}
        aria-label={label}
        required
        min={bound(earliest)}
        max={bound(latest)}
        value={typed ?? toDateInputValue(value, mode)}
        onChange={({ target }) => {
          // Also keeps an emptied input empty, because the empty text is not undefined. When the
          // focus leaves, the input shows the last value again.
          setTyped(target.value);
          const time = parseDateInputValue(target.value, question);
          // Text that gives no time is not reported, so the parent keeps its previous value.
          if (time !== undefined) onChange(time);
        }}
        onBlur={() => setTyped(undefined)}
        style={{
          boxSizing: 'border-box',
          width: '100%',
          height: compact ? 44 : 54,
          padding: '0 12px',
          border: `1px solid ${track}`,
          borderRadius: 10,
          background: field,
          color: text,
          colorScheme: light ? 'light' : 'dark',
          font: `${compact || mode === 'datetime' ? 16 : 21}px DINPro-Medium, sans-serif`,
        }}
      />
    </View>
  );
}

/**
 * The alert gets this element once and doesn't render it again with a new value. Without its own
 * state, the field would return to the first value as soon as it loses the focus.
 */
function DialogField({ onChange, value: first, ...rest }: DateFieldProps) {
  const [value, setValue] = useState(first);
  const handleChange = (time: number) => {
    setValue(time);
    onChange(time);
  };
  return <DateField {...rest} value={value} onChange={handleChange} />;
}

export const dateDialog: DateDialog = {
  ask: (question) =>
    new Promise((answer) => {
      // Clamped at once, so that OK without any change also answers a time within the bounds. If
      // the value is an hour after the latest time, the dialog starts at the latest.
      let chosen = clampToBounds(question.value, question);
      const keep = (time: number) => {
        chosen = time;
      };
      // The buttons settle the promise. OK reads the variable when it is pressed, so it answers
      // the last time that the field reported.
      queueAlert({
        title: question.label,
        field: <DialogField {...question} value={chosen} onChange={keep} />,
        buttons: [
          { text: 'Cancel', style: 'cancel', onPress: () => answer(undefined) },
          { text: 'OK', onPress: () => answer(chosen) },
        ],
      });
    }),
};
