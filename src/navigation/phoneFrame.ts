/** On a phone there is nothing to frame. The browser's twin says when the page only frames the app. */
export const drawPhoneFrame = (): boolean => false;
