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

/** By family, as on Android: there it is the file's name. */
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

/** Else browsers would embolden letters that are bold already. */
const FOR_EVERY_WEIGHT = { weight: '1 1000' };

/** Names the files to the browser, which fetches each when a text first needs it. */
export function loadFonts(): void {
  for (const [family, file] of Object.entries(files)) {
    document.fonts.add(new FontFace(family, `url("${Asset.fromModule(file).uri}")`, FOR_EVERY_WEIGHT));
  }
}
