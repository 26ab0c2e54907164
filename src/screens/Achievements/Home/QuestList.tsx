import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { CountdownText } from '@/components/ui/CountdownText';
import type { Achievement } from '@/data/records';
import { achievementOverlay } from '@/routes/achievements';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { AchievementListItem } from './AchievementListItem';

interface Props {
  quests: Achievement[];
  /** These quests begin anew when their round ends. */
  hasRounds?: boolean;
  endAt?: string | null;
}

export function QuestList({ quests, hasRounds = false, endAt }: Props) {
  return (
    <View style={styles.list}>
      {hasRounds && (
        <View style={styles.banner}>
          <TranslatedText translationKey="label_resetsIn" style={styles.label}>
            RESETS IN
          </TranslatedText>
          <CountdownText dateTime={endAt ?? ''} style={styles.countdown} />
        </View>
      )}
      <FlashList
        data={quests}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.content}
        renderItem={({ item }) => (
          <AchievementListItem
            item={item}
            remaining={endAt ?? undefined}
            handlePress={() => achievementOverlay({ achievement: item })}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  banner: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    backgroundColor: colors.darkerPurple,
  },
  label: { fontSize: 11 },
  countdown: { color: colors.white, fontSize: 11, fontVariant: ['tabular-nums'], ...fontNumberBold() },
  content: { paddingBottom: 40 },
});
