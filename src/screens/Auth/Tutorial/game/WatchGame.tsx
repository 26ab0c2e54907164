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
import { WayOn } from '../parts/WayOn';
import { useGameLook } from './looks';
import { EmphasizedText } from './parts/EmphasizedText';
import { Side } from './parts/Side';
import { NUVRA_SIDE, USER_SIDE } from './rosters';

const MATCH = `${REPLAY_URL}/nuvra/map/55148ee93439108a135af5d60c54f6b3`;

const LOST = {
  key: 'onboardingLabel_NoReplay',
  text: 'The replay can’t be shown right now. Hit CONTINUE to see how the match ended.',
};

/** The first match. Whoever has seen enough goes on. */
export default function WatchGame({
  componentId,
  username,
  emailVerified,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoWatchGame'>) {
  const { userRoster, nuvraRoster } = useGameLook();
  const { isCovered, proceed } = useProceedOnce();
  const { top, bottom } = useSafeAreaInsets();
  const [health, setHealth] = useState<CardsHealth>({});
  const [isLost, setIsLost] = useState(false);
  const finish = () => proceed(() => openGameStep(componentId, 'MatchResults', { username, emailVerified }));
  return (
    <Animated.View style={[styles.screen, { paddingBottom: bottom + space.page }, fadeIn(500)]}>
      <View style={[styles.replay, { paddingTop: top }]}>
        {isLost && (
          <View style={styles.lost}>
            <PlatformImage source={inferno} contentFit="cover" style={styles.ground} />
            <EmphasizedText of={LOST} word="CONTINUE" />
          </View>
        )}
        {/* Beneath the result it would play on. */}
        {!isLost && !isCovered && (
          <ReplayView
            url={MATCH}
            // The page may tell of other things too.
            onHealth={(news) => 'message' in news || setHealth(news)}
            onEnd={finish}
            onError={() => setIsLost(true)}
          />
        )}
      </View>
      <View style={styles.map}>
        <TranslatedText translationKey="onboardingLabel_Map" style={texts.label}>
          MAP
        </TranslatedText>
        <TranslatedText style={texts.section}>INFERNO</TranslatedText>
      </View>
      <Side userId={0} rating={USER_SIDE.rating} color={colors.gameCT} cards={userRoster} health={health} />
      <Side rating={NUVRA_SIDE.rating} color={colors.gameT} cards={nuvraRoster} health={health} />
      <WayOn label="CONTINUE" onContinue={finish} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: space.m, paddingHorizontal: space.page, backgroundColor: colors.darkerPurple },
  replay: { flex: 1, marginHorizontal: -space.page, backgroundColor: colors.darkestPurple },
  lost: { flex: 1, justifyContent: 'center', padding: space.xl },
  ground: { ...StyleSheet.absoluteFill, opacity: 0.4 },
  map: { alignItems: 'flex-start' },
});
