import { Text, type TextProps } from 'react-native';

/** A text in a tight place: it keeps its size, whatever the phone's setting. */
export const FixedText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;
