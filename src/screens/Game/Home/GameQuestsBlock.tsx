import { ScrollView, StyleSheet, View } from 'react-native';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { sortAchievements } from '../GameAchievements/quests';
import { useGameQuests } from '../GameAchievements/useGameQuests';
import { QuestCard } from './QuestCard';

export function GameQuestsBlock() {
  const { data, error, isLoading, refetch } = useGameQuests();
  return (
    <View style={styles.block}>
      <LoadedContent
        data={data?.daily}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<Text style={styles.none}>No challenges available.</Text>}
      >
        {(quests) => (
          <ScrollView
            horizontal
            bounces={false}
            decelerationRate={0}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.cards}
          >
            {sortAchievements(quests).map((quest) => (
              <ItemErrorBoundary key={quest.id}>
                <QuestCard quest={quest} />
              </ItemErrorBoundary>
            ))}
          </ScrollView>
        )}
      </LoadedContent>
    </View>
  );
}

const styles = StyleSheet.create({
  // The minimum height of a card, so that the page hardly moves when the cards have loaded.
  block: { minHeight: 84, justifyContent: 'center' },
  cards: { gap: space.s, paddingHorizontal: space.page },
  none: { ...texts.body, textAlign: 'center' },
});
