import PoppinsBlack from '@assets/fonts/Poppins-Black.ttf';
import PoppinsBold from '@assets/fonts/Poppins-Bold.ttf';
import PoppinsExtraBold from '@assets/fonts/Poppins-ExtraBold.ttf';
import PoppinsMedium from '@assets/fonts/Poppins-Medium.ttf';
import PoppinsRegular from '@assets/fonts/Poppins-Regular.ttf';
import PoppinsSemiBold from '@assets/fonts/Poppins-SemiBold.ttf';
import ProximaNovaBlack from '@assets/fonts/ProximaNova-Black.ttf';
import ProximaNovaSemibold from '@assets/fonts/ProximaNova-Semibold.ttf';
import RussoOne from '@assets/fonts/RussoOne-Regular.ttf';
import TerminaBold from '@assets/fonts/TerminaW05-Bold.ttf';
import ZuqLegendBold from '@assets/fonts/ZuqLegend-Bold.ttf';
import { Platform } from 'react-native';

export interface FontStyle {
  fontFamily: string;
  fontWeight?: '400' | '500' | '600' | '700' | '800' | '900';
}

/** Chooses between the platforms' styles; `Platform.select` unless a caller says otherwise. */
type Pick = (styles: { ios: FontStyle; default: FontStyle }) => FontStyle;

/**
 * iOS finds the file by family and weight. Everywhere else a family is one file, and a weight beside
 * it would make the system embolden the letters once more.
 */
const font =
  (family: string, weight: FontStyle['fontWeight'], fileFamily: string) =>
  (pick: Pick = Platform.select): FontStyle =>
    pick({ ios: { fontFamily: family, fontWeight: weight }, default: { fontFamily: fileFamily } });

export const fontWeightRegular = font('Poppins', '400', 'Poppins-Regular');
export const fontWeightMedium = font('Poppins', '500', 'Poppins-Medium');
export const fontWeightSemiBold = font('Poppins', '600', 'Poppins-SemiBold');
export const fontWeightBold = font('Poppins', '700', 'Poppins-Bold');
export const fontWeightExtraBold = font('Poppins', '800', 'Poppins-ExtraBold');
/** Titles and button labels. */
export const fontWeightBlack = font('Poppins', '900', 'Poppins-Black');
/** Numbers, badges, tab labels and top-bar titles. */
export const fontNumberBold = font('TerminaW05-Bold', '900', 'Termina W05 Bold');
/** The large titles of the partner edition. */
export const fontLegendBold = font('Zuq Legend', '800', 'Zuq Legend Bold');

/**
 * What to load before the first text is drawn, by family name. On iOS the Poppins files join into the
 * family "Poppins" by the names inside them; loaded under that name, one file would stand for all weights.
 */
export const fontFiles = {
  'Poppins-Regular': PoppinsRegular,
  'Poppins-Medium': PoppinsMedium,
  'Poppins-SemiBold': PoppinsSemiBold,
  'Poppins-Bold': PoppinsBold,
  'Poppins-ExtraBold': PoppinsExtraBold,
  'Poppins-Black': PoppinsBlack,
  [fontNumberBold().fontFamily]: TerminaBold,
  [fontLegendBold().fontFamily]: ZuqLegendBold,
  // Only on cards, which name them directly.
  'Russo One': RussoOne,
  'ProximaNova-Semibold': ProximaNovaSemibold,
  'ProximaNova-Black': ProximaNovaBlack,
};
