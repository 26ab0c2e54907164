import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Burst } from '@/components/reveal/Burst';
import { backgroundOf } from '@/components/reveal/backgrounds';
import { prefetchImages } from '@/components/reveal/imageQueue';
import type { ItemReveal } from '@/components/reveal/itemReveals';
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
  reveals: readonly ItemReveal[];
  unknownCard: ReactNode;
  /** Called after the last item, or when the user skips the rest. */
  onEnd: () => void;
}

/** Cards are about this many points below the middle of the screen, because of the texts above them. */
const CARD_OFFSET = 45;

/** Milliseconds until the white light at the end of the opening has faded out. */
const FLASH_DURATION = 600;

/** Milliseconds for the last item to leave the screen before the summary opens. */
const LAST_SWIPE_DURATION = 260;

export function Reveal({ reveals, unknownCard, onEnd }: Props) {
  const [index, setIndex] = useState(0);
  const { top, bottom } = useSafeAreaInsets();
  const current = reveals[index];

  const imageUrls = reveals.slice(index).map(({ imageUrl }) => imageUrl);
  useEffect(() => prefetchImages(imageUrls), [imageUrls.join()]);

  // An extra tap on the video must not press SKIP TO SUMMARY.
  useEffect(() => guardOpeningSheet(FLASH_DURATION), []);

  const handleSwiped = (next: number) => {
    setIndex(next);
    if (next >= reveals.length) setTimeout(onEnd, LAST_SWIPE_DURATION);
  };

  return (
    <View style={styles.screen}>
      <Backgrounds
        images={reveals.map(({ look }) => backgroundOf(look))}
        shown={current && backgroundOf(current.look)}
      />
      {current && <Burst key={index} {...current} offsetY={CARD_OFFSET} />}
      <View style={[styles.content, { paddingTop: space.l + top, paddingBottom: space.page + bottom }]}>
        <TranslatedText translationKey="swipeToDismiss" style={styles.hint}>
          Swipe To View Next Item
        </TranslatedText>
        <SwipeDeck
          items={reveals}
          index={index}
          onSwiped={handleSwiped}
          renderItem={(reveal, place) => <DeckItem reveal={reveal} unknownCard={unknownCard} place={place} />}
        />
        <PillButton
          shortCooldown
          label="SKIP TO SUMMARY"
          translationKey="button_skipToSummary"
          onPress={onEnd}
          style={styles.skip}
        />
      </View>
      <Flash color={colors.white} duration={FLASH_DURATION} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.darkPurple },
  content: { flex: 1, alignItems: 'center' },
  hint: { ...texts.label, color: colors.white, opacity: 0.8 },
  skip: { backgroundColor: colors.darkPurple75 },
});
