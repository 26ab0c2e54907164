/*
 * Plays the replay of the tutorial's match above both sides' cards. Health messages from the
 * replay go into `health`, which both `MatchSide`s read, so the cards follow the match. The end of
 * the replay and the button both call `finish`, which opens `MatchResults`. If the replay fails, a
 * still picture with a hint takes its place and the button remains the way on.
 */
import inferno from '@assets/images/onboarding/csgo-2020/inferno.jpg';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ReplayView } from '@/components/match/ReplayView';
import { fadeIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import type { ShownScreenProps } from '@/navigation/types';
import { REPLAY_URL } from '@/platform/config';
import { openGameStep } from '@/routes/auth';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { ContinueButton } from '../parts/ContinueButton';
import { useGameAssets } from './gameAssets';
import { EmphasizedText } from './parts/EmphasizedText';
import { MatchSide } from './parts/MatchSide';
import { NUVRA_SIDE, USER_SIDE } from './rosters';

const MATCH = `${REPLAY_URL}/nuvra/map/55148ee93439108a135af5d60c54f6b3`;

const REPLAY_FAILED = {
  key: 'onboardingLabel_NoReplay',
  text: 'We can’t show the replay right now. Hit CONTINUE to see how the match ended.',
};

export default function WatchGame({
  componentId,
  username,
  emailVerified,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoWatchGame'>) {
  const { userRoster, nuvraRoster } = useGameAssets();
  // The replay can end just as the user presses the button, so both go through the same `proceed`.
  // `isCovered` also decides whether the replay stays mounted.
  const { isCovered, proceed } = useProceedOnce();
  const { top, bottom } = useSafeAreaInsets();
  // Starts empty, until the first message arrives. Each message replaces the whole object and
  // isn't merged with the one before.
  const [health, setHealth] = useState<CardsHealth>({});
  // Never set back to false, so a failed replay isn't tried again while this screen is open.
  const [hasFailed, setHasFailed] = useState(false);
  const finish = () => proceed(() => openGameStep(componentId, 'MatchResults', { username, emailVerified }));
  // In `onHealth`, `||` works as a condition: if the message has a `message` field, the left side
  // is true and `setHealth` isn't called. For the other messages it is false, and the health is
  // stored.
  return (
    <Animated.View style={[styles.screen, { paddingBottom: bottom + space.page }, fadeIn(500)]}>
      <View style={[styles.replay, { paddingTop: top }]}>
        {hasFailed && (
          <View style={styles.failure}>
            <PlatformImage source={inferno} contentFit="cover" style={styles.background} />
            <EmphasizedText text={REPLAY_FAILED} word="CONTINUE" />
          </View>
        )}
        {/* Remove the replay once the next screen covers it, or it would keep playing. */}
        {!hasFailed && !isCovered && (
          <ReplayView
            url={MATCH}
            // A message with a `message` field isn't about the cards' health.
            onHealth={(message) => 'message' in message || setHealth(message)}
            onEnd={finish}
            onError={() => setHasFailed(true)}
          />
        )}
      </View>
      <View style={styles.map}>
        <TranslatedText translationKey="onboardingLabel_Map" style={texts.label}>
          MAP
        </TranslatedText>
        <TranslatedText style={texts.section}>INFERNO</TranslatedText>
      </View>
      <MatchSide
        userId={0}
        rating={USER_SIDE.rating}
        color={colors.gameCT}
        cards={userRoster}
        health={health}
      />
      <MatchSide rating={NUVRA_SIDE.rating} color={colors.gameT} cards={nuvraRoster} health={health} />
      <ContinueButton label="CONTINUE" onContinue={finish} />
    </Animated.View>
  );
}

/**
 * The replay's negative margin cancels the screen's horizontal padding, so it reaches both edges
 * while the rest stays inset. Its `flex: 1` gives it the height that the map name, the cards and
 * the button leave over.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, gap: space.m, paddingHorizontal: space.page, backgroundColor: colors.darkerPurple },
  replay: { flex: 1, marginHorizontal: -space.page, backgroundColor: colors.darkestPurple },
  failure: { flex: 1, justifyContent: 'center', padding: space.xl },
  background: { ...StyleSheet.absoluteFill, opacity: 0.4 },
  map: { alignItems: 'flex-start' },
});
