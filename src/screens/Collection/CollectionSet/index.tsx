/*
 * Shows one group of a user's collections as a page, with an extra header for two of the groups.
 * The group's key and the user's id select the data to query, and the loaded collections go on to
 * the list together with the trade options, which this page only passes through. Loading, errors
 * and an empty group are left to the wrapper around the list.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PillButton } from '@/components/ui/PillButton';
import { useGroupedCollection } from '@/data/queryHooks';
import { prepareScreens } from '@/navigation/navigator';
import { handleOpenNuvraShop } from '@/routes/nav';
import type { BackToTrade, TradeDirection } from '@/routes/trade';
import { fontWeightBlack } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { PhysicalLeaderboardSummary } from '../PhysicalLeaderboard/PhysicalLeaderboardSummary';
import { useLibraryParams } from '../useLibraryParams';
import { CollectionSetList } from './CollectionSetList';
import { PartnersHeader } from './PartnersHeader';

interface Props {
  /**
   * Passed on to the list, which needs it to open a collection from this screen.
   */
  componentId: string;
  /** Key of the group of collections, such as 'Core'. */
  type?: string;
  /** Id of the user whose collections are shown. By default, that is the signed-in user. */
  userId?: number;
  /** Set together with `backToTrade` to pick items for a trade. */
  direction?: TradeDirection;
  backToTrade?: BackToTrade;
}

export function NewCollectionSet({ componentId, type, userId, direction, backToTrade }: Props) {
  const { top } = useSafeAreaInsets();
  // The empty dependency list makes this run on mount rather than on each render. The arrow
  // function returns the result of the call, so React takes that result as the effect's cleanup.
  useEffect(() => prepareScreens(['nuvra.collection.screens.ViewCollection']), []);
  // The group is set after the spread, so it wins over a field of the same name in the library
  // parameters. Until there is data, `group` is undefined, hence the `?.` below.
  const {
    data: group,
    error,
    isLoading,
    refetch,
  } = useGroupedCollection({
    ...useLibraryParams(userId),
    group: type,
  });
  // The special headers stand outside `LoadedContent`, so they stay visible while the collections
  // load, after an error and when the group is empty. Both compare the exact key, so 'Core' or an
  // undefined type shows neither.
  return (
    <Animated.View style={[styles.page, { paddingTop: top }, growIn(250, 250)]}>
      {type === 'Loadout' && <PartnersHeader />}
      {type === 'Physical' && (
        <View style={styles.physical}>
          <PillButton
            look="primary"
            size="small"
            label="Shop Physical"
            translationKey="button_buyPhysical"
            onPress={handleOpenNuvraShop}
            style={styles.shop}
            textStyle={styles.shopLabel}
          />
          <PhysicalLeaderboardSummary />
        </View>
      )}
      <LoadedContent
        data={group?.collections}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<EmptyMessage message="No collections of this kind this season." />}
      >
        {(collections) => (
          <CollectionSetList
            collections={collections}
            type={type}
            componentId={componentId}
            direction={direction}
            backToTrade={backToTrade}
          />
        )}
      </LoadedContent>
    </Animated.View>
  );
}

export default NewCollectionSet;

const styles = StyleSheet.create({
  page: { flex: 1 },
  physical: { gap: space.m, paddingHorizontal: space.page, paddingTop: space.l },
  shop: { alignSelf: 'flex-end' },
  shopLabel: { ...fontWeightBlack(), fontSize: 12, textTransform: 'uppercase' },
});
