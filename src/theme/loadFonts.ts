/** The phone app has its fonts built in (see `app.config.ts`). */
export const loadFonts = (): void => undefined;
