import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { prepareScreens } from '@/navigation/navigator';
import type { ScreenId, ShownScreenProps } from '@/navigation/types';
import { type BackToTrade, selectTradeCards, type TradeDirection } from '@/routes/trade';
import { openTemplate, type PressedTemplate } from '../openTemplate';
import { useCollectionProgress } from '../useCollectionProgress';
import { useLibraryParams } from '../useLibraryParams';
import { CollectionGrid } from './CollectionGrid';
import { CollectionHeader } from './CollectionHeader';
import { useCollectionItems } from './useCollectionItems';
import { useNameInBar } from './useNameInBar';

interface Props {
  componentId: string;
  collectionId: number;
  categoryId: number;
  /** If set, the collection is searched for in this season first, then in all. */
  season?: string | number;
  userId: number;
  /** Whether the user is picking cards for a trade. The following props are only for that. */
  isTrade?: boolean;
  direction?: TradeDirection;
  /** Ids of the cards that are already in the trade. */
  cardsIn?: readonly number[];
  cardsOut?: readonly number[];
  /** The user who would get the cards in the trade. */
  otherUserId?: number;
  /**
   * Whether to hide cards that `otherUserId` already has. In a collection with sections, this only hides sections that
   * contain nothing else.
   */
  showNeeded?: boolean;
  backToTrade?: BackToTrade;
}

const NO_CARDS: readonly number[] = [];

export function ViewCollection({
  componentId,
  collectionId,
  categoryId,
  season,
  userId,
  isTrade = false,
  direction,
  cardsIn = NO_CARDS,
  cardsOut = NO_CARDS,
  otherUserId,
  showNeeded = false,
  backToTrade = () => {},
}: Props) {
  const progress = useCollectionProgress({
    categoryId,
    collectionId,
    userId,
    seasons: season ? [String(season)] : undefined,
  });
  const { items, hasFailed, isFetching, refetch } = useCollectionItems({
    collectionId,
    userId,
    otherUserId,
    isTrade,
  });
  const showNameInBar = useNameInBar(componentId, progress.data?.collection.name ?? '');

  useEffect(() => prepareScreens(isTrade ? TRADE_SCREENS : SCREENS), [isTrade]);

  const handleViewTemplate = (pressed: PressedTemplate) => {
    if (!direction) return openTemplate(componentId, pressed);
    const { template, ownedIds } = pressed;
    selectTradeCards(componentId, {
      type: pressed.type,
      template,
      templateId: template.id,
      cardIds: ownedIds,
      userId,
      collectionId,
      direction,
      cardsIn,
      cardsOut,
      backToTrade,
    });
  };

  const reload = () => {
    void progress.refetch();
    refetch();
  };

  return (
    <LoadedContent
      data={progress.data}
      error={progress.error}
      isLoading={progress.isLoading}
      onRetry={reload}
      empty={<EmptyMessage message="We couldn’t find this collection." />}
    >
      {(userCollection) => (
        <Animated.View style={[styles.page, growIn(250)]}>
          <CollectionGrid
            userCollection={userCollection}
            items={items}
            shape={season ? { categoryId, treatment: { season: String(season) } } : undefined}
            trade={isTrade ? { direction, showNeeded, chosen: [...cardsIn, ...cardsOut] } : undefined}
            handleViewTemplate={handleViewTemplate}
            isLoading={isFetching || progress.isFetching}
            failed={hasFailed ? 'list' : undefined}
            reload={reload}
            onScroll={showNameInBar}
            ListHeaderComponent={<CollectionHeader userCollection={userCollection} showRating={!isTrade} />}
          />
        </Animated.View>
      )}
    </LoadedContent>
  );
}

/** Screens that a press on a tile may open. Their code is preloaded. */
const SCREENS: ScreenId[] = [
  'nuvra.collection.screens.ViewGhostCard',
  'nuvra.collection.screens.ViewCard',
  'nuvra.collection.screens.ViewSticker',
  'nuvra.collection.screens.CardStack',
];
const TRADE_SCREENS: ScreenId[] = ['nuvra.trade.screens.SelectCardStack'];

export default function OwnCollection(props: ShownScreenProps<'nuvra.collection.screens.ViewCollection'>) {
  const { userId, categoryId, seasons } = useLibraryParams();
  return <ViewCollection {...props} userId={userId} categoryId={categoryId} season={seasons?.[0]} />;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
