import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FIRST_SPEED, ReplayView } from '@/components/match/ReplayView';
import { PillButton } from '@/components/ui/PillButton';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import type { ShownScreenProps } from '@/navigation/types';
import { SECOND } from '@/platform/time';
import type { CardsHealth } from '@/routes/game';
import { openGameResult } from '@/routes/matches';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { SideRoster } from '../match/SideRoster';
import { sidesOf } from '../match/sides';
import { useMatchTemplates } from '../match/useMatchTemplates';
import { useWayOut } from '../match/useWayOut';
import { GameControls } from './GameControls';

/** A replay that hasn't loaded by then won't. */
const LONGEST_WAIT = 20 * SECOND;

/** So long one sees that the button was pressed. */
const SHOWS_ENDING = 100;

/** The match itself, with every card's health. */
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
  useWayOut(match, viewResults);
  const leave = useEffectEvent(() => viewResults());

  useEffect(() => {
    if (isLoaded) return;
    const timer = setTimeout(() => leave(), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isLoaded]);

  useEffect(() => {
    if (!isEnding) return;
    const timer = setTimeout(() => leave(), SHOWS_ENDING);
    return () => clearTimeout(timer);
  }, [isEnding]);

  return (
    <View style={[styles.screen, { paddingBottom: Math.max(bottom, space.m) }]}>
      <View style={[styles.replay, { paddingTop: top }]}>
        {/* Beneath the result it would play on. */}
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
