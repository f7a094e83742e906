import { View, type ViewProps } from 'react-native';

/**
 * Wraps a single view with a 3D rotation. On iOS, siblings share one 3D space, in which a rotated view would cut through
 * the others. A parent of its own flattens it first.
 */
export const Plane = (props: ViewProps) => <View collapsable={false} {...props} />;
