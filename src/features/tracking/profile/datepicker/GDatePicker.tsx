/*
 * Draws a date picker with a button for the month, the day and the year, and at most one open list
 * of choices below them. `useDatePicker` holds the chosen values and the open field. A press on a
 * button goes to its `press`, a press on a choice to its `choose`, and the new state comes back
 * down as props. The components here keep no state themselves.
 */
import { ScrollView, Text, View } from 'react-native';
import { MONTHS } from '@/core/time';
import { isIos } from '@/platform/os';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui';
import type { DatePart, DatePartValue } from './pickedDate';
import { styles } from './styles';
import { type PickerCallbacks, useDatePicker } from './useDatePicker';

interface Props extends PickerCallbacks {
  /** The initial values. Later changes are ignored. */
  month?: DatePartValue;
  day?: DatePartValue;
  year?: DatePartValue;
  yearStart: number;
  /** The year after the last one offered. */
  yearEnd: number;
  title?: string;
  explanation?: string;
}

/**
 * `across` is the number of choices in a row: 5 gives each day a cell 20% wide.
 */
const LISTS = {
  month: { label: 'Month', question: 'What month were you born?', across: 3 },
  day: { label: 'Day', question: 'What day were you born on?', across: 5 },
  year: { label: 'Year', question: 'What year were you born?', across: 4 },
} as const;
/**
 * Sets the order of the buttons on the screen.
 */
const FIELDS = ['month', 'day', 'year'] as const;

/**
 * Months count from 1 and the array from 0, so 1 reads `MONTHS[0]`. Days and years are shown as
 * plain numbers.
 */
const nameOf = (field: DatePart, value: number): string =>
  (field === 'month' ? MONTHS[value - 1] : undefined) ?? String(value);

/**
 * Includes both ends, so `range(1, 12)` has 12 numbers. If `last` is before `first` the result is
 * empty, because the length is kept from going negative.
 */
const range = (first: number, last: number): number[] =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => first + index);

/** Asks for a date of birth: three buttons, each with a list of choices below. */
export function GDatePicker({ month, day, year, yearStart, yearEnd, title, explanation, ...host }: Props) {
  // `host` holds the remaining props, which are the callbacks for the hook.
  const { chosen, open, press, choose } = useDatePicker(host, { month, day, year });
  // The newest year comes first. With a start of 1920 and an end of 2013, the list runs from 2012
  // down to 1920. The days run to 31 whichever month is chosen.
  const values = { month: range(1, 12), day: range(1, 31), year: range(yearStart, yearEnd - 1).reverse() };
  // The key on `ChoiceList` mounts a new list for each field. Otherwise the scroll position in the
  // years would carry over to the days.
  return (
    <View>
      <View style={styles.panel}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        <View style={styles.fields}>
          {FIELDS.map((field) => (
            <FieldButton key={field} field={field} value={chosen[field]} open={open === field} onPress={press} />
          ))}
        </View>
      </View>
      {open ? (
        <ChoiceList key={open} field={open} values={values[open]} chosen={chosen[open]} onChoose={choose} />
      ) : null}
      {explanation ? <Text style={styles.explanation}>{explanation}</Text> : null}
    </View>
  );
}

interface FieldButtonProps {
  field: DatePart;
  value: DatePartValue;
  open: boolean;
  onPress: (field: DatePart) => void;
}

function FieldButton({ field, value, open, onPress }: FieldButtonProps) {
  const { label } = LISTS[field];
  // Without a value the button shows its label alone, in the larger style. With one, the label
  // shrinks to make room, and screen readers hear both, as in "Day, 14".
  const name = value ? nameOf(field, value) : undefined;
  return (
    <Touchable
      aria-expanded={open}
      label={name ? `${label}, ${name}` : label}
      onPress={() => onPress(field)}
      style={[styles.field, open && styles.fieldOpen]}
    >
      <Text style={name ? styles.labelSmall : styles.label}>{label}</Text>
      {name ? <Text style={styles.value}>{name}</Text> : null}
    </Touchable>
  );
}

interface ChoiceListProps {
  field: DatePart;
  values: readonly number[];
  chosen: DatePartValue;
  onChoose: (field: DatePart, value: number) => void;
}

/**
 * The choices act as radio buttons: at most one equals `chosen`, and none does before the first
 * choice. A press reports the field along with the number, since a number such as 5 could be a
 * month or a day.
 */
function ChoiceList({ field, values, chosen, onChoose }: ChoiceListProps) {
  const { question, across } = LISTS[field];
  return (
    <View style={styles.list}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" contentContainerStyle={styles.choices}>
        <Text style={styles.question}>{question}</Text>
        {values.map((value) => (
          <View key={value} style={[styles.cell, { width: `${100 / across}%` }]}>
            <Touchable
              role="radio"
              aria-checked={value === chosen}
              label={nameOf(field, value)}
              onPress={() => onChoose(field, value)}
              style={[styles.choice, value === chosen && styles.choiceChosen]}
            >
              <Text
                numberOfLines={1}
                style={[
                  styles.choiceText,
                  field === 'year' && styles.choiceTextYear,
                  value === chosen && styles.choiceTextChosen,
                ]}
              >
                {nameOf(field, value)}
              </Text>
            </Touchable>
          </View>
        ))}
      </ScrollView>
      {isIos ? <Picture name="gradients/gradient_bottom.png" tint="#fff" style={styles.fade} /> : null}
    </View>
  );
}
