import { Platform } from 'react-native';

export interface FontStyle {
  fontFamily: string;
  fontWeight?: '400' | '500' | '600' | '700' | '800' | '900';
}

type Pick = (styles: { ios: FontStyle; web: FontStyle; default: FontStyle }) => FontStyle;

/**
 * iOS selects a font file by family and weight. On the other platforms, each file is a font family of its own. Android
 * must not get a weight, or it would look for another file.
 *
 * Browsers show characters that the font lacks, such as Chinese ones, in the `fallback` font.
 */
const font =
  (family: string, weight: FontStyle['fontWeight'], fileFamily: string, fallback = 'sans-serif') =>
  (pick: Pick = Platform.select): FontStyle =>
    pick({
      ios: { fontFamily: family, fontWeight: weight },
      web: { fontFamily: `${fileFamily}, ${fallback}`, fontWeight: weight },
      default: { fontFamily: fileFamily },
    });

export const fontWeightRegular = font('Poppins', '400', 'Poppins-Regular');
export const fontWeightMedium = font('Poppins', '500', 'Poppins-Medium');
export const fontWeightSemiBold = font('Poppins', '600', 'Poppins-SemiBold');
export const fontWeightBold = font('Poppins', '700', 'Poppins-Bold');
export const fontWeightExtraBold = font('Poppins', '800', 'Poppins-ExtraBold');
export const fontWeightBlack = font('Poppins', '900', 'Poppins-Black');

/** In browsers, the fallback for fonts without Hindi characters. */
const WITH_HINDI = 'Poppins-Black, sans-serif';
/** Not only for numbers: also for titles, badges and tab labels. */
export const fontNumberBold = font('TerminaW05-Bold', '900', 'Termina W05 Bold', WITH_HINDI);
/** The font of Nuvra's partner Zuq, for the names of some collections. */
export const fontLegendBold = font('Zuq Legend', '800', 'Zuq Legend Bold', WITH_HINDI);
