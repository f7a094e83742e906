import { StyleSheet } from 'react-native';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';

/** The colours of the analysis panel. It is blue in edit mode and dark in read mode, in both color schemes. */
export const PANEL_COLORS = { editing: '#0a6bbb', reading: '#0d1b29', ink: '#0b1a26', well: 'rgba(2,22,48,0.3)' };

export const PADDING = ifSmall(12, 16);

export const panelStyles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: PADDING, paddingBottom: 16 },
  title: { ...textStyle(medium, ifSmall(17, 20)), textAlign: 'center' },
  name: textStyle(medium, 16),
  detail: textStyle(regular, 13, 'rgba(255,255,255,0.9)'),
  centred: { textAlign: 'center' },
  well: { borderRadius: 14, backgroundColor: PANEL_COLORS.well },
  quietButton: { alignSelf: 'center', backgroundColor: PANEL_COLORS.well },
});
