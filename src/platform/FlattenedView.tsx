import { View, type ViewProps } from 'react-native';

/**
 * Wrap each view with a 3D rotation in this. On iOS, sibling views share one 3D space, in which a rotated view would cut
 * through the others. A parent of its own flattens the view first.
 */
export const FlattenedView = (props: ViewProps) => <View collapsable={false} {...props} />;
