/** The one category whose cards play matches. */
export const GAME_CATEGORY = 1;
