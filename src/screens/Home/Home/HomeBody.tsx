/*
 * Lays out the Home tab: the category row stays in place at the top, and the shortcuts and blocks
 * scroll below it. Each part has an error boundary of its own, so that one that fails to render
 * doesn't take the others down with it. The category in the store decides whether the parts about
 * the game appear.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { Loader } from '@/components/ui/Loader';
import { useCategoryId } from '@/core/store';
import { GAME_CATEGORY } from '@/data/format/categories';
import { BundlesAndDeals } from '@/screens/Packs/shared';
import { GameModesBlock } from './blocks/GameModesBlock';
import { LeaderboardSummaryBlock } from './blocks/LeaderboardSummaryBlock';
import { QuestBlock } from './blocks/QuestBlock';
import { CategoryRow } from './CategoryRow';
import { EventsCarousel } from './events/EventsCarousel';
import { Shortcuts } from './shortcuts/Shortcuts';

interface Props {
  componentId: string;
  /** Height of the buttons that float above the end of the page. */
  buttonsHeight: number;
  /** Whether all blocks that could make the page jump have loaded. */
  isLoaded: boolean;
}

/**
 * The blocks are rendered from the start, and the loader comes after them until isLoaded is true.
 * The bottom padding grows with the floating buttons, so that the last block can be scrolled clear
 * of them: buttons 60 high give a padding of 90.
 */
export function HomeBody({ componentId, buttonsHeight, isLoaded }: Props) {
  const categoryId = useCategoryId();
  return (
    <>
      <ItemErrorBoundary>
        <CategoryRow categoryId={categoryId} />
      </ItemErrorBoundary>
      <ScrollView
        alwaysBounceVertical
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: 30 + buttonsHeight }}
      >
        <ItemErrorBoundary>
          <Shortcuts componentId={componentId} hasGame={categoryId === GAME_CATEGORY} />
        </ItemErrorBoundary>
        <View style={styles.blocks}>
          <ItemErrorBoundary>
            <EventsCarousel componentId={componentId} />
          </ItemErrorBoundary>
          <ItemErrorBoundary>
            <LeaderboardSummaryBlock componentId={componentId} />
          </ItemErrorBoundary>
          <ItemErrorBoundary>
            <QuestBlock />
          </ItemErrorBoundary>
          <ItemErrorBoundary>{categoryId === GAME_CATEGORY && <GameModesBlock />}</ItemErrorBoundary>
          <ItemErrorBoundary>
            <BundlesAndDeals />
          </ItemErrorBoundary>
          {!isLoaded && <Loader />}
        </View>
      </ScrollView>
    </>
  );
}

/**
 * The distance is set here, between the blocks, so a new block needs no outer margin of its own.
 */
const styles = StyleSheet.create({
  blocks: { gap: 30 },
});
