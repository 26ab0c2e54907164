import { type FontSource, loadAsync } from 'expo-font';

/** By family name. On phones a text that is drawn before its font is there keeps the wrong one, so wait. */
export const loadFonts = (files: Record<string, FontSource>): Promise<void> => loadAsync(files);
