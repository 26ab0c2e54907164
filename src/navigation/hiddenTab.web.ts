import type { ViewStyle } from 'react-native';

/** Keeps the browser from rendering and animating hidden tabs. Unlike `display: none`, this preserves their layout. */
export const hiddenTab = { contentVisibility: 'hidden' } as ViewStyle;
