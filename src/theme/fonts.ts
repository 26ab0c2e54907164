import { Platform } from 'react-native';

export interface FontStyle {
  fontFamily: string;
  fontWeight?: '400' | '500' | '600' | '700' | '800' | '900';
}

/** Chooses between the platforms' styles; `Platform.select` unless a caller says otherwise. */
type Pick = (styles: { ios: FontStyle; web: FontStyle; default: FontStyle }) => FontStyle;

/**
 * iOS finds the file by family and weight. Everywhere else a family is one file: with a weight beside it Android would
 * look for another. The fonts have no Chinese, Thai or Arabic letters, and Poppins no Russian ones: phones lend theirs by
 * themselves, browsers must be told which, and how heavy.
 */
const font =
  (family: string, weight: FontStyle['fontWeight'], fileFamily: string, lender = 'sans-serif') =>
  (pick: Pick = Platform.select): FontStyle =>
    pick({
      ios: { fontFamily: family, fontWeight: weight },
      web: { fontFamily: `${fileFamily}, ${lender}`, fontWeight: weight },
      default: { fontFamily: fileFamily },
    });

export const fontWeightRegular = font('Poppins', '400', 'Poppins-Regular');
export const fontWeightMedium = font('Poppins', '500', 'Poppins-Medium');
export const fontWeightSemiBold = font('Poppins', '600', 'Poppins-SemiBold');
export const fontWeightBold = font('Poppins', '700', 'Poppins-Bold');
export const fontWeightExtraBold = font('Poppins', '800', 'Poppins-ExtraBold');
/** Titles and button labels. */
export const fontWeightBlack = font('Poppins', '900', 'Poppins-Black');

/** For browsers: of these fonts Poppins alone has Hindi letters. */
const WITH_HINDI = 'Poppins-Black, sans-serif';
/** Numbers, badges, tab labels and top-bar titles. */
export const fontNumberBold = font('TerminaW05-Bold', '900', 'Termina W05 Bold', WITH_HINDI);
/** The large titles of the partner edition. */
export const fontLegendBold = font('Zuq Legend', '800', 'Zuq Legend Bold', WITH_HINDI);
