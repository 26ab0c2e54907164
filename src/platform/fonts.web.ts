import { Asset } from 'expo-asset';
import { logError } from './log';

/** The browser redraws texts when their font arrives, so the first screen needn't wait for the files. */
export async function loadFonts(files: Record<string, number>): Promise<void> {
  for (const [family, file] of Object.entries(files)) {
    const font = new FontFace(family, `url("${Asset.fromModule(file).uri}")`);
    document.fonts.add(font);
    font.load().catch((error) => logError('A font was not loaded', error));
  }
}
