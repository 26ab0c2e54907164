import { View, type ViewProps } from 'react-native';

/**
 * Wrap views in this if they rotate around their vertical axis (`rotateY`). Otherwise, on iPhones, one half of them
 * would disappear behind the screen's background.
 */
export const RotationContainer = (props: ViewProps) => <View {...props} collapsable={false} />;
