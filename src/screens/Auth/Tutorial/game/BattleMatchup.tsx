/*
 * Presents the tutorial's match before it is played: the user's side, the map and the opponent's
 * side, one below the other. Names, chances and other side details come from the fixed `USER_SIDE`
 * and `NUVRA_SIDE`, while the cards come from `useGameAssets`. Nothing is computed or stored here.
 * The continue button opens `WatchGame` and hands on `username` and `emailVerified`, which a later
 * step needs.
 */
import inferno from '@assets/images/onboarding/csgo-2020/inferno.jpg';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContenderLine } from '@/components/match/ContenderLine';
import { MapBox } from '@/components/match/MapBox';
import { SideAvatar } from '@/components/match/SideAvatar';
import { fadeIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { ShownScreenProps } from '@/navigation/types';
import { openGameStep } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { ContinueButton } from '../parts/ContinueButton';
import { PageFooter } from '../parts/PageFooter';
import { useGameAssets } from './gameAssets';
import { EmphasizedText } from './parts/EmphasizedText';
import { RosterSummaryCard } from './parts/RosterSummaryCard';
import { NUVRA_SIDE, USER_SIDE } from './rosters';

/**
 * `username` may be missing or empty: `||` then shows "You", where `??` would let an empty name
 * through.
 */
export default function BattleMatchup({
  componentId,
  username,
  emailVerified,
}: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoBattleMatchup'>) {
  const { userRoster, nuvraRoster } = useGameAssets();
  const { top } = useSafeAreaInsets();
  // The background comes first, so everything after it is drawn on top. Which side is favored is
  // written out by hand and not derived from the two chances, so it must be changed along with
  // them.
  return (
    <Animated.View style={[styles.screen, { paddingTop: top }, fadeIn(500)]}>
      <PlatformImage source={inferno} contentFit="cover" blurRadius={2} style={styles.background} />
      <TranslatedText style={styles.game}>NUVRA ZARN</TranslatedText>
      <TranslatedText translationKey="label_BattleMatchup" role="heading" style={styles.title}>
        Battle Matchup
      </TranslatedText>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.side}>
          <ContenderLine
            avatar={<SideAvatar side={{ id: 0 }} />}
            name={username || 'You'}
            chance={USER_SIDE.chance}
            isFavored={false}
          />
          <RosterSummaryCard {...USER_SIDE} cards={userRoster} />
        </View>
        <MapBox name="Inferno" image={inferno} />
        <View style={styles.side}>
          <ContenderLine
            avatar={<SideAvatar side={{}} />}
            name="Nuvra"
            chance={NUVRA_SIDE.chance}
            isFavored
          />
          <RosterSummaryCard {...NUVRA_SIDE} cards={nuvraRoster} />
        </View>
        <View>
          <TranslatedText multiline style={styles.opponent}>
            {NUVRA_SIDE.name}! {t('onboarding_OpponentLooksGood', 'This opponent looks good!')}
          </TranslatedText>
          <EmphasizedText text={{ text: 'Hit Continue to play this match.' }} word="Continue" />
        </View>
      </ScrollView>
      <PageFooter>
        <ContinueButton
          label="CONTINUE"
          onContinue={() => openGameStep(componentId, 'WatchGame', { username, emailVerified })}
        />
      </PageFooter>
    </Animated.View>
  );
}

/**
 * The game name and title don't shrink, which leaves the scroll view to give up height on a small
 * screen. In `content`, `flexGrow: 1` with `justifyContent` centers the match when there is room
 * to spare, and still lets it scroll when it is taller than the view.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkermorePurple },
  background: { ...StyleSheet.absoluteFill, opacity: 0.28 },
  game: { ...texts.label, flexShrink: 0, color: colors.darkGreen, textAlign: 'center' },
  title: { ...texts.heading, flexShrink: 0, textAlign: 'center' },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.page,
  },
  side: { gap: space.s },
  opponent: { ...texts.name, textAlign: 'center', textTransform: 'uppercase' },
});
