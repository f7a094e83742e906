/*
 * Styles a date picker: a panel with a row of fields, and a scroll-sized list of choices in
 * wrapping cells. States are layered on top of a base style: entries such as `fieldOpen`,
 * `choiceChosen` and `choiceTextYear` hold just the properties that differ, so they must come
 * after their base in a style array.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { daylight, fonts } from '@/shared/theme';

/**
 * Read once at load. A small phone gets smaller values and years, and a list that ends at 230
 * instead of 290.
 */
const { smallPhone } = getSizes();
/**
 * Shared by the open field and the chosen choice, so that both highlights match.
 */
const BLUE = '#1684ff';

/**
 * Sets the border along with the background, because the grey border of a field or a choice would
 * otherwise remain as a ring. It changes colours alone, so nothing moves during a press.
 */
export const PRESSED = { backgroundColor: '#00aeef', borderColor: '#00aeef' } as const;

/** White by day and by night: it asks, like a form. */
export const styles = StyleSheet.create({
  panel: { padding: 12, borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.94)' },
  title: {
    marginBottom: 10,
    fontFamily: fonts.medium,
    fontSize: 16,
    lineHeight: 20,
    color: daylight.text,
    textAlign: 'center',
  },
  fields: { flexDirection: 'row', gap: 8 },
  field: {
    flex: 1,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: 'rgba(20,50,80,0.16)',
    backgroundColor: '#fff',
  },
  fieldOpen: { borderColor: BLUE },
  label: { fontFamily: fonts.medium, fontSize: 16, color: daylight.textSoft },
  labelSmall: { fontFamily: fonts.medium, fontSize: 11, lineHeight: 14, color: daylight.textQuiet },
  value: { fontFamily: fonts.medium, fontSize: smallPhone ? 14 : 16, lineHeight: 20, color: daylight.text },
  list: {
    marginTop: 8,
    maxHeight: smallPhone ? 230 : 290,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.96)',
  },
  choices: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, paddingBottom: 20 },
  question: {
    width: '100%',
    paddingVertical: 8,
    fontFamily: fonts.medium,
    fontSize: 15,
    color: daylight.text,
    textAlign: 'center',
  },
  cell: { padding: 4 },
  choice: {
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 19,
    borderColor: 'rgba(20,50,80,0.2)',
  },
  choiceChosen: { backgroundColor: BLUE, borderColor: BLUE },
  choiceText: { fontFamily: fonts.medium, fontSize: 15, color: daylight.text },
  choiceTextYear: { fontSize: smallPhone ? 12.5 : 13.5 },
  choiceTextChosen: { color: '#fff' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 64 },
  explanation: {
    marginTop: 10,
    fontFamily: fonts.system,
    fontSize: 12,
    lineHeight: 16,
    color: '#8a9ba6',
    textAlign: 'center',
  },
});
