/** In browsers, views fade in at their full size: lists would be measured at a smaller one, and stay too narrow. */
export const START_SCALE = 1;
