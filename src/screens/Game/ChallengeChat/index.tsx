import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { growIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import Chat from '../Chat';
import { findChallenger } from '../challenges/findChallenger';
import { reloadChallenges } from '../PVPChallenges/slice';
import { PVPLeaderboardSummary } from '../PVPLeaderboard/PVPLeaderboardSummary';
import { pvpLeaderboards } from '../PVPLeaderboard/slice';
import { withMaintenance } from '../withMaintenance';
import { ChallengesButton } from './ChallengesButton';

/** The main screen for matches between users. */
function ChallengeChat({ componentId }: ShownScreenProps<'nuvra.game.screens.ChallengeChat'>) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(reloadChallenges());
    dispatch(pvpLeaderboards.fetchLeaderboardResetTimes());
  }, [dispatch]);

  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <View style={styles.header}>
        <TranslatedText role="heading" translationKey="label_challengePvp" multiline style={styles.title}>
          Challenge PVP
        </TranslatedText>
        <PillButton
          look="primary"
          size="small"
          label="SEARCH USERS"
          translationKey="button_searchUsers"
          onPress={findChallenger}
        />
      </View>
      <PVPLeaderboardSummary componentId={componentId} period="week" style={styles.standing} />
      <View style={styles.chatHeader}>
        <TranslatedText
          role="heading"
          translationKey="label_challengeChat"
          multiline
          style={styles.chatTitle}
        >
          Challenge Chat
        </TranslatedText>
        <ChallengesButton />
      </View>
      <Chat />
    </Animated.View>
  );
}

export default withMaintenance(ChallengeChat, 'pvp');

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    paddingVertical: space.m,
    paddingHorizontal: space.page,
  },
  // Not `flex: 1`: that would keep the button on the same line even if the title's longest word no longer fits.
  title: {
    ...fontNumberBold(),
    flexGrow: 1,
    flexShrink: 1,
    fontSize: 18,
    lineHeight: 24,
    color: colors.white,
    textTransform: 'uppercase',
  },
  standing: { marginHorizontal: space.page },
  chatHeader: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.page,
    borderBottomWidth: 1,
    borderBottomColor: colors.midPurple,
  },
  chatTitle: { ...texts.section, flexGrow: 1, flexShrink: 1, textTransform: 'uppercase' },
});
