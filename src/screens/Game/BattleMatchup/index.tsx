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
import { useMatchBack } from '../match/useMatchBack';
import { useMatchTemplates } from '../match/useMatchTemplates';
import { Contender } from './Contender';

const FADE_IN_DELAY = 500;
const FADE_IN_DURATION = 250;

/** The first screen when the user watches a match. The next ones open on top of it. */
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
  useMatchBack(match, () => proceed(() => openGameResult(componentId, match)));

  useEffect(() => {
    dispatch(beginMatch());
    return () => void dispatch(endMatch());
  }, [dispatch]);

  const isRendered = useIsShown() && !isLoading;
  // Ignore repeated taps until the screen has faded in, or a double tap could press a button that isn't visible yet.
  useEffect(
    () => (isRendered ? guardOpeningSheet(FADE_IN_DELAY + FADE_IN_DURATION) : undefined),
    [isRendered],
  );

  if (isLoading) return <Loader />;
  const background = imageSourceFromList(map?.images, { name: 'background' });
  const isFirstFavoured = chanceOf(user1) >= chanceOf(user2);
  const contender = { stageData, cardTemplates, width: width - 2 * space.page };
  return (
    <Animated.View
      style={[styles.screen, { paddingTop: top + space.s }, fadeIn(FADE_IN_DURATION, FADE_IN_DELAY)]}
    >
      {background && (
        <Animated.View style={[StyleSheet.absoluteFill, fadeIn(FADE_IN_DURATION, 1500)]}>
          <PlatformImage source={background} contentFit="cover" blurRadius={2} style={styles.background} />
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
        <MapBox name={map?.name} image={background} />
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
  background: { flex: 1, opacity: 0.28 },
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
