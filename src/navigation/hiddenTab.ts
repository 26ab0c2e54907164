import type { ViewStyle } from 'react-native';

/** Phones detach hidden tabs by themselves. */
export const hiddenTab: ViewStyle = {};
