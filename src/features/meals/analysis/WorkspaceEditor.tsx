/*
 * Edits the amounts of an analysis in a grid of fields, with buttons that scale, clear or save
 * them. The amounts belong to the parent: each edit sends a new workspace through `onChange` and
 * comes back as a prop. Only the text being typed is kept here, in `AmountField`. The warning is
 * worked out again from the current amounts on each render, so it follows the typing.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isAmount, readNumber } from '@/core/text/numeric';
import { bold, ifSmall, medium, textStyle } from '@/shared/styling';
import { Button, Input } from '@/shared/ui';
import { roundToWhole } from '../items';
import { PANEL_COLORS, panelStyles } from './styles';
import { macroWarning, scaledBy, type Workspace, type WorkspaceField } from './workspace';

// biome-ignore format: a table with the layout of the screen
const ROWS: readonly (readonly (readonly [field: WorkspaceField, label: string])[])[] = [
  [['calories', 'cals'], ['carbohydrates', 'g carb'], ['fat', 'g fat'], ['protein', 'g protein']],
  [['fiber', 'g fiber'], ['sugar', 'g sugar'], ['caffeine', 'mg caf'], ['alcohol', 'g alc']],
  [['water', 'g water'], ['sodium', ' Na'], ['potassium', ' K'], ['magnesium', ' Mg'], ['iron', ' Fe']],
  [['vitamin_a_rae', ' A'], ['vitamin_b6', ' B6'], ['vitamin_b12', ' B12'], ['vitamin_c', ' C'], ['vitamin_d', ' D'], ['vitamin_e', ' E']],
];

/**
 * The values are percentages to add, not factors, so doubling is 100. Steps do not undo each
 * other: 200 becomes 100 with "-50%", and then 150 with "+50%".
 */
const ADJUSTMENTS = { '-50%': -50, '-10%': -10, '+10%': 10, '+50%': 50, '2x': 100 };

interface Props {
  workspace: Workspace;
  /**
   * Only changes the label of the save button.
   */
  hadCalories: boolean;
  saving: boolean;
  /**
   * Receives a copy with the change in it. The given workspace is not modified.
   */
  onChange: (workspace: Workspace) => void;
  onSave: () => void;
  onClear: () => void;
}

export function WorkspaceEditor({ workspace, hadCalories, saving, onChange, onSave, onClear }: Props) {
  // The calories can be undefined, or NaN while the typed text is not a number. Both hide the
  // buttons for clearing and scaling, as 0 does. Those checks are ternaries because `calories &&
  // …` would put a bare 0 or NaN into the view.
  const { calories = 0, events = [] } = workspace;
  const warning = macroWarning(workspace);
  // Rows with more than four fields get the smaller font. The name of a field is made from its key
  // for screen readers, since labels such as " K" say little when read aloud: `vitamin_b6` becomes
  // "vitamin b6".
  return (
    <View style={panelStyles.section}>
      <View style={styles.row}>
        <Button
          label={hadCalories ? 'Save Changes' : 'Save'}
          busy={saving}
          onPress={onSave}
          style={styles.save}
          textStyle={styles.saveText}
        />
        {calories ? (
          <Button
            small
            kind="secondary"
            label="Clear to Zero"
            onPress={onClear}
            style={[panelStyles.quietButton, styles.clear]}
          />
        ) : null}
      </View>
      {calories > 1 && <Text style={panelStyles.title}>{`Analyzed as ${roundToWhole(calories)} calories`}</Text>}
      {warning && <Text style={styles.warning}>{warning}</Text>}
      <View style={styles.fields}>
        {ROWS.map((fields) => (
          <View key={fields[0]?.[0]} style={styles.row}>
            {fields.map(([field, label]) => (
              <AmountField
                key={field}
                name={field.replaceAll('_', ' ')}
                label={label}
                amount={workspace[field]}
                small={fields.length > 4}
                onChange={(typed) => onChange({ ...workspace, [field]: typed })}
              />
            ))}
          </View>
        ))}
      </View>
      {events.length > 0 && <Text style={[panelStyles.detail, panelStyles.centred]}>{events.join('\n')}</Text>}
      {calories ? (
        <View style={styles.row}>
          {Object.entries(ADJUSTMENTS).map(([label, percent]) => (
            <Button
              key={label}
              small
              kind="secondary"
              label={label}
              onPress={() => onChange(scaledBy(workspace, percent))}
              style={[panelStyles.quietButton, styles.adjust]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

interface FieldProps {
  name: string;
  label: string;
  amount?: number;
  small: boolean;
  /**
   * Gets NaN if the accepted text cannot be read as a number, so the parent must be able to hold
   * that.
   */
  onChange: (amount: number) => void;
}

/** Parses "1,250" as 1250, because such amounts are common in calories and milligrams. Other commas are decimal. */
const amountOf = (typed: string): number =>
  readNumber(typed.trim().replace(/^([1-9]\d{0,2}),(\d{3})$/, '$1$2')) ?? Number.NaN;

/** Shows the rounded amount. While the user is typing, it shows the typed text instead, so that "0." can become "0.5". */
function AmountField({ name, label, amount, small, onChange }: FieldProps) {
  // Undefined while the user is not typing. Leaving the field resets it, so the rounded amount
  // appears, but the workspace keeps the exact one: after typing 12.4 it still holds 12.4.
  const [typed, setTyped] = useState<string>();
  // The typed text counts only while it still stands for the current amount. If the user types 12
  // and then presses "2x", the amount becomes 24, no longer matches, and replaces the text.
  // `Object.is` is needed because NaN is not equal to itself with `===`, so unreadable text would
  // be replaced while it is being typed.
  const isCurrent = typed !== undefined && Object.is(amountOf(typed), amount);
  return (
    <View style={[panelStyles.well, styles.field]}>
      <Input
        bare
        label={name}
        placeholder=""
        value={isCurrent ? typed : `${roundToWhole(amount)}`}
        onChangeText={(text) => {
          // A rejected text changes no state, so the input keeps showing its previous value.
          if (!isAmount(text)) return;
          // Text and amount must change together. If only one did, `isCurrent` would be false and
          // the rounded amount would replace what the user typed.
          setTyped(text);
          onChange(amountOf(text));
        }}
        onBlur={() => setTyped(undefined)}
        keyboardType="numeric"
        autoCorrect={false}
        selectTextOnFocus
        style={[styles.amount, small && styles.smallAmount]}
      />
      <Text numberOfLines={1} style={[panelStyles.detail, styles.unit]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The fields of a row share its width equally through `flex: 1`, whatever their number, so `unit`
 * is small and limited to one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  save: { flex: 1, minHeight: 44, paddingHorizontal: 12, backgroundColor: '#fff' },
  saveText: { color: PANEL_COLORS.editing },
  clear: { minHeight: 44 },
  warning: { ...textStyle(medium, 14, '#ffe58a'), textAlign: 'center' },
  fields: { gap: 6 },
  field: { flex: 1, paddingBottom: 5, borderRadius: 10 },
  amount: { fontFamily: bold, fontSize: ifSmall(18, 21), paddingTop: 5, paddingBottom: 0, textAlign: 'center' },
  smallAmount: { fontSize: ifSmall(14, 16) },
  unit: { fontSize: 12, textAlign: 'center' },
  adjust: { flex: 1, paddingHorizontal: 0 },
});
