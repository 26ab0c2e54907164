/** Does nothing on phones, where the fonts are part of the app (see `app.config.ts`). */
export const loadFonts = (): void => undefined;
