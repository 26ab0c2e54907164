import type { ViewStyle } from 'react-native';

/** The browser would go on drawing and moving the tabs that are out of sight. This way they keep their size. */
export const hiddenTab = { contentVisibility: 'hidden' } as ViewStyle;
