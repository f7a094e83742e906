import { Text, type TextProps } from 'react-native';

/** One line of text that is written smaller where its room is too narrow. */
export function FittedText(props: TextProps) {
  return <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5} {...props} />;
}
