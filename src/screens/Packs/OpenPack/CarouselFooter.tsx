/*
 * Draws the buttons below the carousel for the pack that is selected there. A pack can be listed
 * on the market or opened, unless its template is marked as coming soon: then a single disabled
 * button takes the place of both.
 */
import marketPlusIcon from '@assets/images/icons/market_plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import type { Pack } from '@/data/records';
import { openSellItem } from '@/routes/market';
import { viewOpenPack } from '@/routes/packs';
import { space } from '@/theme/scale';

export function CarouselFooter({ pack }: { pack: Pack }) {
  // The inset is added to the normal margin, so that the buttons stay above the system's area at
  // the bottom edge. Where the inset is 0, just the margin remains.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { marginBottom: space.l + bottom }]}>
      {pack.packTemplate.comingSoon ? (
        <PillButton
          disabled
          label="COMING SOON"
          translationKey="label_comingSoon"
          size="large"
          style={styles.wide}
        />
      ) : (
        <>
          <PillButton
            label="LIST"
            translationKey="button_list"
            icon={marketPlusIcon}
            size="large"
            onPress={() => openSellItem({ pack })}
          />
          <PillButton
            look="primary"
            label="OPEN PACK"
            translationKey="button_openPack"
            onPress={() => viewOpenPack(pack)}
            size="large"
            style={styles.wide}
          />
        </>
      )}
    </View>
  );
}

/**
 * The wide button takes the width that is left: all of it when it is alone, or what remains beside
 * LIST.
 */
const styles = StyleSheet.create({
  footer: { flexDirection: 'row', gap: space.s, marginHorizontal: space.page },
  wide: { flex: 1 },
});
