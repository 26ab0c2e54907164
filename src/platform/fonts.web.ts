import { Asset } from 'expo-asset';

/** The browser fetches a font when a text first needs it. All of them at the start would hold up the first screen. */
export async function loadFonts(files: Record<string, number>): Promise<void> {
  for (const [family, file] of Object.entries(files)) {
    document.fonts.add(new FontFace(family, `url("${Asset.fromModule(file).uri}")`));
  }
}
