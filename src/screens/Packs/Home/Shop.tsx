/*
 * Lays out the store: a title, a scrolling list of packs with the bundles at its end, and a button
 * for physical packs below the list. The shortcut buttons report their height back to this
 * component, which turns it into padding at the end of the list. A press on a pack opens its page
 * with both the id and the loaded record.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FloatingShortcutButtons } from '@/components/shell/FloatingShortcutButtons';
import { growIn } from '@/components/ui/entrances';
import { PageTitle } from '@/components/ui/PageTitle';
import { PillButton } from '@/components/ui/PillButton';
import { useCategoryId } from '@/core/store';
import { useUserPacksCount } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import { handleOpenNuvraShop } from '@/routes/nav';
import { viewStorePack } from '@/routes/packs';
import { space } from '@/theme/scale';
import { BundlesAndDeals } from '../BundlesAndDeals';
import { OwnedPacksButton } from './OwnedPacksButton';
import { PackStoreItem } from './PackStoreItem';

interface Props {
  componentId: string;
  /**
   * Shown in the given order. The ids must be unique, because they are the keys of the rows.
   */
  packs: PackTemplate[];
}

export function Shop({ componentId, packs }: Props) {
  const categoryId = useCategoryId();
  // The count is 0 as long as there is no data, so the button for owned packs appears only once at
  // least one pack is known.
  const { data: ownedCount = 0 } = useUserPacksCount(categoryId);
  // Stays 0 until the shortcut buttons report a height. The list then renders again with room to
  // scroll its last entry up by that much.
  const [buttonsHeight, setButtonsHeight] = useState(0);
  return (
    <Animated.View style={[styles.shop, growIn(250, 250)]}>
      <PageTitle title="Shop" titleTranslationKey="label_shop">
        {ownedCount > 0 && <OwnedPacksButton />}
      </PageTitle>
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
        size="footer"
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
  bundles: { marginVertical: space.m },
  physical: { marginHorizontal: space.page, marginVertical: space.s },
  physicalText: { textTransform: 'uppercase' },
});
