/** The only category whose cards can be used in the game. */
export const GAME_CATEGORY = 1;
