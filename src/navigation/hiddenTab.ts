import type { ViewStyle } from 'react-native';

/** Phones take the tabs that are out of sight off the screen by themselves. */
export const hiddenTab: ViewStyle = {};
