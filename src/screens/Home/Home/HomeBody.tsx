import { ScrollView, StyleSheet, View } from 'react-native';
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
  /** Of those that float over the end of the page. */
  buttonsHeight: number;
}

export function HomeBody({ componentId, buttonsHeight }: Props) {
  const categoryId = useCategoryId();
  return (
    <>
      <CategoryRow categoryId={categoryId} />
      <ScrollView
        alwaysBounceVertical
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: 30 + buttonsHeight }}
      >
        <Shortcuts componentId={componentId} hasGame={categoryId === GAME_CATEGORY} />
        <View style={styles.blocks}>
          <EventsCarousel componentId={componentId} />
          <LeaderboardSummaryBlock componentId={componentId} />
          <QuestBlock />
          {categoryId === GAME_CATEGORY && <GameModesBlock />}
          <BundlesAndDeals />
        </View>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 30 },
});
