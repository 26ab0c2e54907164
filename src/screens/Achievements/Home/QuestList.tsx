/*
 * Shows the quests of one tab as a scrolling list, below a countdown if they reset. The quests
 * come from the parent, but whether they have loaded, and any error, comes from the Redux state
 * that the tabs share, so a retry in one tab reloads the quests for all of them. A press on a
 * card's CLAIM button opens the reward overlay for that quest.
 */
import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CountdownText } from '@/components/ui/CountdownText';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Achievement } from '@/data/records';
import { achievementOverlay } from '@/routes/achievements';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { AchievementListItem } from './AchievementListItem';
import { fetchAchievements } from './slice';

interface Props {
  quests: Achievement[];
  /** When these quests reset. Absent for quests that never do. */
  endAt?: string;
  /**
   * Replaces the list if the quests have loaded but this tab has none. The countdown stays visible
   * above it.
   */
  empty: ReactElement;
}

export function QuestList({ quests, endAt = '', empty }: Props) {
  const dispatch = useAppDispatch();
  const { achievements, loading, validationMessage } = useAppSelector(
    ({ screens }) => screens.achievements.Home,
  );
  // Checks the store instead of `quests`, because an empty tab doesn't tell whether an answer has
  // arrived.
  const hasLoaded = achievements !== undefined;
  // Before the first request, `loading` is 0 and there is no message; this counts as loading, so
  // the user doesn't see an empty tab first. After a failure, the message ends the loading state,
  // and a retry raises `loading` and starts it again. Once quests are there, a refresh keeps them
  // on screen.
  return (
    <LoadedContent
      data={hasLoaded ? quests : undefined}
      error={validationMessage}
      isLoading={!hasLoaded && (loading > 0 || !validationMessage)}
      onRetry={() => dispatch(fetchAchievements())}
    >
      {(shown) => (
        <View style={styles.list}>
          {endAt !== '' && (
            <View style={styles.banner}>
              <TranslatedText translationKey="label_resetsIn" style={texts.note}>
                RESETS IN
              </TranslatedText>
              <CountdownText dateTime={endAt} style={styles.countdown} />
            </View>
          )}
          {shown.length > 0 ? (
            <FlashList
              // Otherwise, the list would scroll down when a quest moves to the top, and the user wouldn't see it.
              maintainVisibleContentPosition={{ disabled: true }}
              data={shown}
              keyExtractor={({ id }) => String(id)}
              contentContainerStyle={styles.content}
              renderItem={withItemErrorBoundary(({ item }) => (
                <AchievementListItem
                  item={item}
                  remaining={endAt}
                  handlePress={() => achievementOverlay({ achievement: item })}
                />
              ))}
            />
          ) : (
            empty
          )}
        </View>
      )}
    </LoadedContent>
  );
}

/**
 * `tabular-nums` gives the digits equal width, so the countdown doesn't shift sideways as it
 * ticks.
 */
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
  countdown: { ...texts.smallFigure, fontVariant: ['tabular-nums'] },
  content: { paddingBottom: space.xl },
});
