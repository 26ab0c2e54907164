import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FloatingShortcutButtons } from '@/components/shell/FloatingShortcutButtons';
import { growIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { useCategoryId } from '@/core/store';
import { useUserPacksCount } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import { handleOpenNuvraShop } from '@/routes/nav';
import { viewStorePack } from '@/routes/packs';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { BundlesAndDeals } from '../BundlesAndDeals';
import { OwnedPacksButton } from './OwnedPacksButton';
import { PackStoreItem } from './PackStoreItem';

interface Props {
  componentId: string;
  packs: PackTemplate[];
}

/** The packs on sale, the bundles, and the way to the physical shop. */
export function Shop({ componentId, packs }: Props) {
  const categoryId = useCategoryId();
  const { data: ownedCount = 0 } = useUserPacksCount(categoryId);
  const [buttonsHeight, setButtonsHeight] = useState(0);
  return (
    <Animated.View style={[styles.shop, growIn(250, 250)]}>
      <View style={styles.header}>
        <TranslatedText translationKey="label_shop" role="heading" style={styles.title}>
          Shop
        </TranslatedText>
        {ownedCount > 0 && <OwnedPacksButton />}
      </View>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: buttonsHeight }}
      >
        {packs.map((pack) => (
          <PackStoreItem key={pack.id} pack={pack} onPress={() => viewStorePack(pack.id, pack)} />
        ))}
        <View style={styles.bundles}>
          <BundlesAndDeals />
        </View>
      </ScrollView>
      <PillButton
        label="Buy Physical Packs"
        translationKey="button_buyPhysical"
        onPress={handleOpenNuvraShop}
        style={styles.physical}
        textStyle={styles.physicalText}
      />
      <FloatingShortcutButtons componentId={componentId} onHeight={setButtonsHeight} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  shop: { flex: 1 },
  // With large letters on a small phone the button goes below the title.
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    // As high as the button, which comes when the packs have been counted.
    minHeight: 40,
    marginHorizontal: space.page,
    marginVertical: space.m,
  },
  title: texts.title,
  bundles: { marginVertical: space.m },
  physical: { marginHorizontal: space.page, marginVertical: space.s },
  physicalText: { textTransform: 'uppercase' },
});
