import { StyleSheet } from 'react-native';
import { lazySheet } from '@/shared/styling';

/** The diary has light paper in the dark color scheme too. */
export const paperStyles = lazySheet({
  sheet: {
    marginHorizontal: 16,
    marginBottom: 10,
    padding: 16,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(20,50,80,0.14)',
    backgroundColor: '#ecf4f9',
  },
});
