import { View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { SectionProps } from '.';
import NotesScreen from './model/NotesScreen';

/** Cancels the gallery's margins, so that the screen looks as it does in the app. */
export const fullScreenStyle = { height: getSizes().windowHeight - 46, margin: -14, marginBottom: -60 };

export default function ModelScreen({ light }: SectionProps) {
  return (
    <View style={fullScreenStyle}>
      <NotesScreen light={light} />
    </View>
  );
}
