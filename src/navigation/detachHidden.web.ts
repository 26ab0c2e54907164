import { enableScreens } from 'react-native-screens';

/** The browser would go on drawing and moving the tabs that are out of sight. To be called before the first. */
export const detachHidden = (): void => enableScreens();
