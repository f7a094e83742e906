import { Text, type TextProps } from 'react-native';

/** A text with limited space. It ignores the system's font size setting. */
export const FixedText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;
