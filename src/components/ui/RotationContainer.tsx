import { View, type ViewProps } from 'react-native';

/**
 * Holds what turns about an upright axis (`rotateY`). Without it, on iPhones, one half of that would sink into the
 * screen's ground and into all else that lies behind it.
 */
export const RotationContainer = (props: ViewProps) => <View {...props} collapsable={false} />;
