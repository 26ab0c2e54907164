import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FIRST_SPEED, ReplayView } from '@/components/match/ReplayView';
import { PillButton } from '@/components/ui/PillButton';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { useTimeout } from '@/components/ui/useTimeout';
import type { ShownScreenProps } from '@/navigation/types';
import { SECOND } from '@/platform/time';
import type { CardsHealth } from '@/routes/game';
import { openGameResult } from '@/routes/matches';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { SideRoster } from '../match/SideRoster';
import { sidesOf } from '../match/sides';
import { useMatchBack } from '../match/useMatchBack';
import { useMatchTemplates } from '../match/useMatchTemplates';
import { GameControls } from './GameControls';

/** If the replay hasn't loaded by then, the result opens instead. */
const MAX_LOADING_TIME = 20 * SECOND;

/** Milliseconds before the result opens, so that the pressed button can show its new label. */
const ENDING_DELAY = 100;

export default function WatchGame({
  componentId,
  ...match
}: ShownScreenProps<'nuvra.screens.game.WatchGame'>) {
  const { breakdown, stageData } = match;
  const { isCovered, proceed } = useProceedOnce();
  const { top, bottom } = useSafeAreaInsets();
  const cardTemplates = useMatchTemplates(breakdown);
  const [speed, setSpeed] = useState(FIRST_SPEED);
  const [isLoaded, setIsLoaded] = useState(false);
  const [isEnding, setIsEnding] = useState(false);
  const [health, setHealth] = useState<CardsHealth>();

  const viewResults = (last?: CardsHealth) =>
    proceed(() => openGameResult(componentId, { ...match, health: last }));
  useMatchBack(match, viewResults);
  useTimeout(!isLoaded, viewResults, MAX_LOADING_TIME);
  useTimeout(isEnding, viewResults, ENDING_DELAY);

  return (
    <View style={[styles.screen, { paddingBottom: Math.max(bottom, space.m) }]}>
      <View style={[styles.replay, { paddingTop: top }]}>
        {/* Removed once the result covers this screen, or the replay would continue below it. */}
        {!isCovered && (
          <ReplayView
            url={breakdown.replay}
            speed={speed}
            onHealth={setHealth}
            onEnd={viewResults}
            onLoad={() => setIsLoaded(true)}
            onError={() => viewResults()}
          />
        )}
      </View>
      <GameControls mapId={breakdown.mapId} speed={speed} onChange={setSpeed} />
      {sidesOf(breakdown).map(({ side, color }) => (
        <SideRoster
          key={side.side}
          side={side}
          color={color}
          stageData={stageData}
          cardTemplates={cardTemplates}
          cardsHealth={health}
          style={[styles.side, { borderColor: color }]}
        />
      ))}
      <PillButton
        {...(isEnding
          ? { label: 'ENDING BATTLE', translationKey: 'button_endingBattle' }
          : { label: 'SKIP TO SUMMARY', translationKey: 'button_skipToSummary' })}
        look={isEnding ? 'outline' : 'quiet'}
        size="large"
        disabled={!isLoaded}
        loading={isEnding}
        onPress={() => setIsEnding(true)}
        style={styles.skip}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: space.s },
  replay: { flex: 1, backgroundColor: colors.darkestPurple },
  side: { paddingLeft: space.s, paddingRight: space.m, borderLeftWidth: 8 },
  skip: { marginTop: space.xs, marginHorizontal: space.page },
});
