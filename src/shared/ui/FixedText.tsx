import { Text, type TextProps } from 'react-native';

/** A text in a tight place. It ignores the system's font size setting. */
export const FixedText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;
