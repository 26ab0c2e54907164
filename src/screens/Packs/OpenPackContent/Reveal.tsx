import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Burst } from '@/components/reveal/Burst';
import { backgroundOf } from '@/components/reveal/backgrounds';
import type { Find } from '@/components/reveal/finds';
import { prefetchImages } from '@/components/reveal/imageQueue';
import { Flash } from '@/components/reveal/light/Flash';
import { SwipeDeck } from '@/components/reveal/SwipeDeck';
import { PillButton } from '@/components/ui/PillButton';
import { guardOpeningSheet } from '@/platform/repeatedTaps';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { Backgrounds } from './Backgrounds';
import { DeckItem } from './DeckItem';

interface Props {
  finds: readonly Find[];
  /** Stands for a card that nobody tells what it is. */
  unknownCard: ReactNode;
  /** The last one has been swiped away, or the user has seen enough. */
  onEnd: () => void;
}

/** Cards stand below the middle of the screen, under their names. */
const UNDER_NAMES = 45;

/** Milliseconds in which the light of the opening fades from the first one. */
const FLASH = 600;

/** The last item is seen leaving before the summary comes. */
const LAST_FLIGHT = 260;

/** The deck of all that came out, each item on the ground of its tier. */
export function Reveal({ finds, unknownCard, onEnd }: Props) {
  const [index, setIndex] = useState(0);
  const { top, bottom } = useSafeAreaInsets();
  const current = finds[index];

  const pictures = finds.slice(index).map(({ imageUrl }) => imageUrl);
  useEffect(() => prefetchImages(pictures), [pictures.join()]);

  // One tap too many on the film must not skip all of them.
  useEffect(() => guardOpeningSheet(FLASH), []);

  const moveOn = (next: number) => {
    setIndex(next);
    if (next >= finds.length) setTimeout(onEnd, LAST_FLIGHT);
  };

  return (
    <View style={styles.screen}>
      <Backgrounds
        pictures={finds.map(({ look }) => backgroundOf(look))}
        shown={current && backgroundOf(current.look)}
      />
      {current && <Burst key={index} {...current} offsetY={UNDER_NAMES} />}
      <View style={[styles.content, { paddingTop: space.l + top, paddingBottom: space.page + bottom }]}>
        <TranslatedText translationKey="swipeToDismiss" style={styles.hint}>
          Swipe To View Next Item
        </TranslatedText>
        <SwipeDeck
          items={finds}
          index={index}
          onSwiped={moveOn}
          renderItem={(find, place) => <DeckItem find={find} unknownCard={unknownCard} place={place} />}
        />
        <PillButton
          shortCooldown
          label="SKIP TO SUMMARY"
          translationKey="button_skipToSummary"
          onPress={onEnd}
          style={styles.skip}
        />
      </View>
      <Flash color={colors.white} duration={FLASH} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.darkPurple },
  content: { flex: 1, alignItems: 'center' },
  hint: { ...texts.label, color: colors.white, opacity: 0.8 },
  skip: { backgroundColor: colors.darkPurple75 },
});
