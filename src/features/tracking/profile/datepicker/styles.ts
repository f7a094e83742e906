/*
 * Styles the picker as a translucent white panel that holds a row of equally wide fields and,
 * below them, the open list. The list is limited in height and clips its content, so the fade laid
 * over its bottom edge follows the rounded corners. Colors are fixed or come from `lightColors`,
 * so one plain style sheet is enough and nothing is computed for each scheme.
 */
import { StyleSheet } from 'react-native';
import { ifSmall, medium, system, textStyle } from '@/shared/styling';
import { lightColors } from '@/shared/theme';

/**
 * Marks what is active: the border of the field whose list is open, and both fill and border of
 * the chosen option, whose text turns white to stay readable on it.
 */
const BLUE = '#1684ff';

/** The date picker is white in both color schemes. */
export const styles = StyleSheet.create({
  panel: { padding: 12, borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.94)' },
  title: { marginBottom: 10, ...textStyle(medium, 16, lightColors.text, 20), textAlign: 'center' },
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
  label: textStyle(medium, 16, lightColors.textSoft),
  labelSmall: textStyle(medium, 11, lightColors.textQuiet, 14),
  value: textStyle(medium, ifSmall(14, 16), lightColors.text, 20),
  list: {
    marginTop: 8,
    maxHeight: ifSmall(230, 290),
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.96)',
  },
  choices: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, paddingBottom: 20 },
  question: { width: '100%', paddingVertical: 8, ...textStyle(medium, 15, lightColors.text), textAlign: 'center' },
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
  choiceText: textStyle(medium, 15, lightColors.text),
  choiceTextYear: { fontSize: ifSmall(12.5, 13.5) },
  choiceTextChosen: { color: '#fff' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 64 },
  explanation: { marginTop: 10, ...textStyle(system, 12, '#8a9ba6', 16), textAlign: 'center' },
});
