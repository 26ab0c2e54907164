/** Phones need no frame. The browser version returns whether this page only shows the frame. */
export const drawPhoneFrame = (): boolean => false;
