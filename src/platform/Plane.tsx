import { View, type ViewProps } from 'react-native';

/**
 * Holds one view that is tilted in depth. An iPhone draws neighbours in one space, where tilted ones cut through the
 * others; in a view of its own, each is flat before it meets them.
 */
export const Plane = (props: ViewProps) => <View collapsable={false} {...props} />;
