import { bold, ifSmall, medium, sheetPart, textShadow, textSize } from '@/shared/styling';

/** The scale of headings, and what a text is tinted with. A later entry goes over an earlier one. */
export const text = sheetPart({
  h1: { fontFamily: bold, ...ifSmall(textSize(24, 32), textSize(26, 34)), marginRight: ifSmall(24, 48) },
  h1smaller: { ...ifSmall(textSize(19, 24), textSize(21, 26)), marginRight: ifSmall(35, 42) },
  h1dark: { color: '#1c3042' },
  h2: { fontFamily: bold, ...ifSmall(textSize(16, 22), textSize(18, 24)), opacity: 0.88 },
  h3: { fontFamily: medium, ...ifSmall(textSize(12, 18), textSize(13, 18)), letterSpacing: 1.8, opacity: 0.6 },
  h3smaller: { ...ifSmall(textSize(11, 14), textSize(12, 14)), letterSpacing: 1 },
  h3Smaller: { ...ifSmall(textSize(11, 14), textSize(12, 14)), letterSpacing: 1 },
  h3Compact: { fontSize: ifSmall(10.5, 11.5), letterSpacing: 0.5 },
  h3taller: { lineHeight: 22 },
  h4: { fontFamily: medium, ...ifSmall(textSize(11, 14), textSize(12, 14)), letterSpacing: 1.6, opacity: 0.88 },
  h4smaller: { fontSize: ifSmall(10, 11), opacity: 0.65 },
  h5: {
    fontFamily: medium,
    ...ifSmall(textSize(11, 14), textSize(12, 14)),
    alignSelf: 'flex-start',
    color: '#fff',
    backgroundColor: 'rgba(0,10,20,0.4)',
    borderRadius: 9,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
  },

  /** Cut into a light ground. */
  inset: {
    textShadowColor: 'rgba(255,255,255,0.35)',
    textShadowOffset: { width: 0, height: -1 },
    textShadowRadius: 0,
  },
  darkText: { color: '#1c3042' },
  lightText: { color: '#fff', ...textShadow(0.22) },
  whiteText: { color: '#fff' },
  brightText: { color: '#bfe9ff' },
  greenText: { color: '#18ad69' },
  redText: { color: '#f72c52' },
  orangeText: { color: '#d0a00f' },
  dimText: { color: '#86a9c2' },
  bold: { fontFamily: bold },
});
