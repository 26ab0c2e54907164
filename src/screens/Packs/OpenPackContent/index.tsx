import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { useCardTemplates } from '@/data/queryHooks';
import { useBack } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { viewPackSummary } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { cardTemplateIdsOf, isSticker, itemsOf, type RevealedItem, templateOf } from '../items';
import { Flash } from '../light/Flash';
import { pictureOf } from '../preload';
import { SwipeDeck } from '../SwipeDeck';
import { CRAFTING_LOOK, tierLook } from '../tierLook';
import { useHandOver } from '../useHandOver';
import { Burst } from './Burst';
import { DeckItem } from './DeckItem';
import { Grounds } from './Grounds';
import { useContents } from './useContents';

/** Cards stand below the middle of the screen, under their names. */
const UNDER_NAMES = 45;

/** The last item is seen leaving before the summary comes. */
const LAST_FLIGHT = 260;

/** Shows what came out, one item after the other. */
export default function OpenPackContent({
  componentId,
  contents: givenContents,
  packTemplate,
  slot,
}: ShownScreenProps<'nuvra.packs.screens.OpenPackContent'>) {
  const contents = useContents(givenContents);
  const [index, setIndex] = useState(0);
  const { isCovered, handOver } = useHandOver();
  const { top, bottom } = useSafeAreaInsets();
  const ids = cardTemplateIdsOf(contents.cards);
  const { data: templates, isLoading } = useCardTemplates(ids);
  useBack(() => true);

  const showSummary = () => {
    const { cards, stickers } = contents;
    const craftPrize = slot ? (cards[0] ?? stickers[0] ?? null) : null;
    handOver(() => viewPackSummary(componentId, { packTemplate, cards, stickers, slot, craftPrize }));
  };

  if (isCovered) return null;
  if (ids.length > 0 && isLoading) return <Loader />;

  // A card that nobody knows how to draw would leave an empty place in the deck.
  const items = itemsOf(contents).filter((item) => isSticker(item) || templateOf(item, templates));
  const lookOf = (item: RevealedItem) => (slot ? CRAFTING_LOOK : tierLook(templateOf(item, templates)));
  const current = items[index];
  const look = current && lookOf(current);
  const moveOn = (next: number) => {
    setIndex(next);
    if (next >= items.length) setTimeout(showSummary, LAST_FLIGHT);
  };

  return (
    <View style={styles.screen}>
      <Grounds pictures={items.map((item) => lookOf(item).background)} shown={look?.background} />
      {look && (
        <Burst key={current.id} look={look} picture={pictureOf(current, templates)} lower={UNDER_NAMES} />
      )}
      <View style={[styles.content, { paddingTop: 16 + top, paddingBottom: 16 + bottom }]}>
        <TranslatedText translationKey="swipeToDismiss" style={styles.hint}>
          Swipe To View Next Item
        </TranslatedText>
        <SwipeDeck
          items={items}
          index={index}
          keyOf={({ id }) => id}
          onSwiped={moveOn}
          renderItem={(item, place) => (
            <DeckItem item={item} place={place} look={lookOf(item)} templates={templates} />
          )}
        />
        <PillButton
          label="SKIP TO SUMMARY"
          translationKey="button_skipToSummary"
          onPress={showSummary}
          style={styles.skip}
        />
      </View>
      <Flash color={colors.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.darkPurple },
  content: { flex: 1, alignItems: 'center' },
  hint: { color: colors.white, fontSize: 10, textTransform: 'uppercase', opacity: 0.8, ...fontWeightBold() },
  skip: { backgroundColor: colors.darkPurple75 },
});
