import marketPlusIcon from '@assets/images/icons/market_plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import type { Pack } from '@/data/records';
import { openSellItem } from '@/routes/market';
import { viewOpenPack } from '@/routes/packs';
import { colors } from '@/theme/colors';

/** What can be done with the chosen pack. */
export function CarouselFooter({ pack }: { pack: Pack }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { marginBottom: 16 + bottom }]}>
      {pack.packTemplate.comingSoon ? (
        <PillButton
          disabled
          label="COMING SOON"
          translationKey="label_comingSoon"
          style={[styles.button, styles.wide, styles.soon]}
          textStyle={styles.soonText}
        />
      ) : (
        <>
          <PillButton
            label="LIST"
            translationKey="button_list"
            icon={marketPlusIcon}
            onPress={() => openSellItem({ pack })}
            style={styles.button}
          />
          <PillButton
            look="primary"
            label="OPEN PACK"
            translationKey="button_openPack"
            onPress={() => viewOpenPack(pack)}
            style={[styles.button, styles.wide]}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', gap: 10, marginHorizontal: 20 },
  button: { minHeight: 50 },
  wide: { flex: 1 },
  soon: { opacity: 0.6 },
  soonText: { color: colors.inactive },
});
