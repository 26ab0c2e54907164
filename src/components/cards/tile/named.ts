import { Platform } from 'react-native';

/**
 * For a view that as a whole is the picture of something, as soon as its name is known. An iPhone passes over it unless
 * it is `accessible`; Android would then take it out of the button that it may lie in.
 */
export const named = (name: string | undefined) =>
  name ? ({ role: 'img', 'aria-label': name, accessible: Platform.OS === 'ios' } as const) : undefined;
