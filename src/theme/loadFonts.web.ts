import PoppinsBlack from '@assets/fonts/Poppins-Black.ttf';
import PoppinsBold from '@assets/fonts/Poppins-Bold.ttf';
import PoppinsExtraBold from '@assets/fonts/Poppins-ExtraBold.ttf';
import PoppinsMedium from '@assets/fonts/Poppins-Medium.ttf';
import PoppinsRegular from '@assets/fonts/Poppins-Regular.ttf';
import PoppinsSemiBold from '@assets/fonts/Poppins-SemiBold.ttf';
import ProximaNovaBlack from '@assets/fonts/ProximaNova-Black.ttf';
import ProximaNovaSemibold from '@assets/fonts/ProximaNova-Semibold.ttf';
import RussoOne from '@assets/fonts/Russo One.ttf';
import TerminaBold from '@assets/fonts/Termina W05 Bold.ttf';
import ZuqLegendBold from '@assets/fonts/Zuq Legend Bold.ttf';
import { Asset } from 'expo-asset';

/** The font files by family name. As on Android, that's the name of the file. */
const files = {
  'Poppins-Regular': PoppinsRegular,
  'Poppins-Medium': PoppinsMedium,
  'Poppins-SemiBold': PoppinsSemiBold,
  'Poppins-Bold': PoppinsBold,
  'Poppins-ExtraBold': PoppinsExtraBold,
  'Poppins-Black': PoppinsBlack,
  'Termina W05 Bold': TerminaBold,
  'Zuq Legend Bold': ZuqLegendBold,
  'Russo One': RussoOne,
  'ProximaNova-Semibold': ProximaNovaSemibold,
  'ProximaNova-Black': ProximaNovaBlack,
};

/** Registers each file for all weights. Otherwise, browsers would make a bold font even bolder. */
const FOR_EVERY_WEIGHT = { weight: '1 1000' };

/** The browser downloads each font when a text first uses it. */
export function loadFonts(): void {
  for (const [family, file] of Object.entries(files)) {
    document.fonts.add(new FontFace(family, `url("${Asset.fromModule(file).uri}")`, FOR_EVERY_WEIGHT));
  }
}
