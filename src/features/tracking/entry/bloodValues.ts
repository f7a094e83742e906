import type { EntryBody } from '@/core/tarrow/creators/entries';
import { readNumber } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { type CheckResult, implausible, NO_VALUE_OBJECTION, type Objection } from './checks';

const MG_DL = 'mg/dL';
const MMOL_L = 'mmol/L';
const MG_DL_PER_MMOL_L = 18;

export interface BloodForm {
  time: DateTime;
  unit: string;
  /** The text that the user has typed. */
  value: string;
}

function objectToGlucose(mgPerDl: number, unit: string): Objection | undefined {
  const converted = unit === MMOL_L;
  if (mgPerDl < 10)
    return implausible(
      converted
        ? 'This value is too low. Please enter a correct value'
        : 'This value is too low, normal range in mg/dL is around 80-100. Are you using mmol/L units instead?',
    );
  if (mgPerDl > 1000)
    return implausible(
      converted
        ? 'This value is too high to be correct. Do you have the correct units?'
        : 'This value is too high to be correct. Please enter a correct value',
    );
  if (mgPerDl < 50) return { ...implausible('This value is very low. Are you sure it is correct?'), doubt: true };
  if (mgPerDl > 200) return { ...implausible('This value is quite high. Are you sure it is correct?'), doubt: true };
  return undefined;
}

const NEGATIVE_VALUE_OBJECTION: Objection = { title: 'Value cannot be negative' };

function objectToKetones(value: number): Objection | undefined {
  if (value < 0) return NEGATIVE_VALUE_OBJECTION;
  if (value <= 25) return undefined;
  return implausible('That value is probably too high to be correct. Normal range in mmol/L is around 0 to 5.');
}

/**
 * Blood values that users measure at home. `kind` is the value's name in request paths, and `chatType` its name in the
 * coach's chat.
 */
export const BLOOD_SELF_TESTS = {
  glucose: {
    kind: 'bloodsugar',
    chatType: 'glucose',
    units: [MG_DL, MMOL_L],
    sentIn: MG_DL,
    // Rounded to a tenth: the product often has a tiny error, as in 93.60000000000001, and is shown as it is stored.
    convert: (value: number, unit: string) =>
      unit === MMOL_L ? Math.round(value * MG_DL_PER_MMOL_L * 10) / 10 : value,
    object: objectToGlucose,
  },
  ketone: {
    kind: 'ketone',
    chatType: 'ketones',
    units: [MMOL_L],
    sentIn: MMOL_L,
    convert: (value: number) => value,
    object: objectToKetones,
  },
} as const;

/** Returns undefined for a lab test. */
export const bloodSelfTestOf = (type: string) =>
  type === 'glucose' || type === 'ketone' ? BLOOD_SELF_TESTS[type] : undefined;

/**
 * Returns the units from which the user can choose, the default first. A lab test that the app does not know has no units.
 */
export const unitsOf = (type: string, subtype?: string): readonly string[] =>
  bloodSelfTestOf(type)?.units ?? [TextUtils.getBloodUnits(subtype)].filter(Boolean);

export function checkBlood(
  { type, subtype }: { type: string; subtype?: string },
  { time, unit, value: typed }: BloodForm,
  confirmed: boolean,
): CheckResult<EntryBody> {
  const entered = readNumber(typed);
  if (entered === undefined) return { objection: NO_VALUE_OBJECTION };
  const reading = bloodSelfTestOf(type);
  if (!reading && entered < 0) return { objection: NEGATIVE_VALUE_OBJECTION };
  if (!reading)
    return { body: { level_type: subtype, value: entered, units: unit, notes: '', time: time.toUtcText() } };

  const value = reading.convert(entered, unit);
  const objection = reading.object(value, unit);
  if (objection && !(objection.doubt && confirmed)) return { objection };
  return { body: { time: time.unix(), type, unit: reading.sentIn, value, source: 'Vuvid', service: 'quorvel' } };
}
