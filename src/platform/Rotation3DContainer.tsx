import { View, type ViewProps } from 'react-native';

/**
 * Use this as the parent of each view that has a 3D rotation. On iOS, sibling views share one 3D space, so a rotated view
 * would cut through its siblings. This parent turns the rotated view into a flat layer.
 */
export const Rotation3DContainer = (props: ViewProps) => <View collapsable={false} {...props} />;
