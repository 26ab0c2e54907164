import { ScrollView, StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { OwnPlace } from '@/components/ui/OwnPlace';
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
  /** Nothing that gives the page its shape is still on its way. */
  isComplete: boolean;
}

export function HomeBody({ componentId, buttonsHeight, isComplete }: Props) {
  const categoryId = useCategoryId();
  return (
    <>
      <OwnPlace>
        <CategoryRow categoryId={categoryId} />
      </OwnPlace>
      <ScrollView
        alwaysBounceVertical
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: 30 + buttonsHeight }}
      >
        <OwnPlace>
          <Shortcuts componentId={componentId} hasGame={categoryId === GAME_CATEGORY} />
        </OwnPlace>
        <View style={styles.blocks}>
          <OwnPlace>
            <EventsCarousel componentId={componentId} />
          </OwnPlace>
          <OwnPlace>
            <LeaderboardSummaryBlock componentId={componentId} />
          </OwnPlace>
          <OwnPlace>
            <QuestBlock />
          </OwnPlace>
          <OwnPlace>{categoryId === GAME_CATEGORY && <GameModesBlock />}</OwnPlace>
          <OwnPlace>
            <BundlesAndDeals />
          </OwnPlace>
          {!isComplete && <Loader />}
        </View>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 30 },
});
