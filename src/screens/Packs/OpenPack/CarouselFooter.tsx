import marketPlusIcon from '@assets/images/icons/market_plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Pack } from '@/data/records';
import { openSellItem } from '@/routes/market';
import { viewOpenPack } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

/** What can be done with the chosen pack. */
export function CarouselFooter({ pack }: { pack: Pack }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { marginBottom: 16 + bottom }]}>
      {pack.packTemplate.comingSoon ? (
        <DebouncedButton disabled style={[styles.button, styles.wide, styles.soon]}>
          <TranslatedText translationKey="label_comingSoon" style={[styles.text, styles.soonText]}>
            COMING SOON
          </TranslatedText>
        </DebouncedButton>
      ) : (
        <>
          <DebouncedButton onPress={() => openSellItem({ pack })} style={styles.button}>
            <PlatformImage source={marketPlusIcon} contentFit="contain" style={styles.icon} />
            <TranslatedText translationKey="button_list" style={styles.text}>
              LIST
            </TranslatedText>
          </DebouncedButton>
          <DebouncedButton
            onPress={() => viewOpenPack(pack)}
            style={[styles.button, styles.wide, styles.open]}
          >
            <TranslatedText translationKey="button_openPack" style={styles.text}>
              OPEN PACK
            </TranslatedText>
          </DebouncedButton>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', gap: 10, marginHorizontal: 20 },
  button: {
    flexDirection: 'row',
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 25,
    backgroundColor: colors.lightPurple,
  },
  wide: { flex: 1 },
  open: { backgroundColor: colors.darkPink },
  soon: { opacity: 0.6 },
  soonText: { color: colors.inactive },
  icon: { width: 18, height: 18, marginRight: 8, tintColor: colors.darkPink },
  text: { color: colors.white, fontSize: 13, ...fontWeightBlack() },
});
