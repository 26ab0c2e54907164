import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MapBox } from '@/components/match/MapBox';
import { fadeIn } from '@/components/ui/entrances';
import { imageSourceFromList } from '@/components/ui/images';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useProceedOnce } from '@/components/ui/useProceedOnce';
import { beginMatch, endMatch } from '@/core/liveEvents/celebrations';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { useMap } from '@/data/queryHooks';
import { useIsShown } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { guardOpeningSheet } from '@/platform/repeatedTaps';
import { openGameResult, startGame } from '@/routes/matches';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { chanceOf } from '../match/sides';
import { useMatchTemplates } from '../match/useMatchTemplates';
import { useWayOut } from '../match/useWayOut';
import { Contender } from './Contender';

/** Milliseconds before the screen fades in, and until it has. */
const DELAY = 500;
const FADE = 250;

/** Who meets whom, where, and who is favoured. Stays beneath the whole match. */
export default function BattleMatchup({
  componentId,
  ...match
}: ShownScreenProps<'nuvra.screens.game.BattleMatchup'>) {
  const { breakdown, stageData } = match;
  const { user1, user2, mapId } = breakdown;
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { data: map, isLoading } = useMap({ categoryId: useCategoryId(), mapId });
  const cardTemplates = useMatchTemplates(breakdown);
  const { proceed } = useProceedOnce();
  useWayOut(match, () => proceed(() => openGameResult(componentId, match)));

  useEffect(() => {
    dispatch(beginMatch());
    return () => void dispatch(endMatch());
  }, [dispatch]);

  // A second tap on the bans must not press what can't be seen yet.
  const isDrawn = useIsShown() && !isLoading;
  useEffect(() => (isDrawn ? guardOpeningSheet(DELAY + FADE) : undefined), [isDrawn]);

  if (isLoading) return <Loader />;
  const ground = imageSourceFromList(map?.images, { name: 'background' });
  const isFirstFavoured = chanceOf(user1) >= chanceOf(user2);
  const contender = { stageData, cardTemplates, width: width - 2 * space.page };
  return (
    <Animated.View style={[styles.screen, { paddingTop: top + space.s }, fadeIn(FADE, DELAY)]}>
      {ground && (
        <Animated.View style={[StyleSheet.absoluteFill, fadeIn(FADE, 1500)]}>
          <PlatformImage source={ground} contentFit="cover" blurRadius={2} style={styles.ground} />
        </Animated.View>
      )}
      <TranslatedText translationKey="label_nuvraZarn" style={styles.game}>
        NUVRA ZARN
      </TranslatedText>
      <TranslatedText translationKey="label_battleMatchup" role="heading" style={styles.title}>
        Battle Matchup
      </TranslatedText>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Contender {...contender} side={user1} isFavored={isFirstFavoured} />
        <MapBox name={map?.name} image={ground} />
        <Contender {...contender} side={user2} isFavored={!isFirstFavoured} />
      </ScrollView>
      <PillButton
        shortCooldown
        label="CONTINUE"
        translationKey="button_continue"
        look="success"
        size="large"
        onPress={() => proceed(() => startGame(componentId, match))}
        style={[styles.button, { marginBottom: Math.max(bottom, space.l) }]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  ground: { flex: 1, opacity: 0.28 },
  game: { ...texts.label, flexShrink: 0, color: colors.darkGreen, textAlign: 'center' },
  title: { ...texts.heading, flexShrink: 0, textAlign: 'center' },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.page,
    paddingTop: space.s,
  },
  button: { marginTop: space.s, marginHorizontal: space.page },
});
