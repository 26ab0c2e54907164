/** The scale at which views start to fade in, before they grow to their full size. */
export const START_SCALE = 0.95;
