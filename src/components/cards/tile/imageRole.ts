import { Platform } from 'react-native';

/**
 * Props that make a view an image with this name for screen readers. iPhones ignore the view unless it is `accessible`.
 * On Android, `accessible` would separate it from a button around it.
 */
export const imageRole = (name: string | undefined) =>
  name ? ({ role: 'img', 'aria-label': name, accessible: Platform.OS === 'ios' } as const) : undefined;
