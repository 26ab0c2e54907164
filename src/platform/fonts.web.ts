import { type FontSource, loadAsync } from 'expo-font';
import { logError } from './log';

/** The browser redraws texts when their font arrives, so the first screen needn't wait for eight files. */
export async function loadFonts(files: Record<string, FontSource>): Promise<void> {
  loadAsync(files).catch((error) => logError('A font was not loaded', error));
}
