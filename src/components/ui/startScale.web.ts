/** Views don't grow in browsers. Lists would be measured at the smaller scale, and stay too narrow. */
export const START_SCALE = 1;
