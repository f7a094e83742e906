import { Text, type TextProps } from 'react-native';

/** A text with limited space. It ignores the system's font size setting. */
export const UnscaledText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;
