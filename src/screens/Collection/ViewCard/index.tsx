import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardHeight } from '@/components/cards/seasons';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useAppSelector } from '@/core/store';
import { useIsCardInShowcase } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { prepareScreens } from '@/navigation/navigator';
import type { ScreenId, ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { CardBack } from './CardBack';
import { CardInHand } from './CardInHand';
import { DetailHeader } from './DetailHeader';
import { useDetailCardWidth } from './detailCardWidth';
import { useCardInHand } from './useCardInHand';

/** One of the user's cards, large. */
export default function ViewCard({
  componentId,
  cardId,
  editListing,
}: ShownScreenProps<'nuvra.collection.screens.ViewCard'>) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data: isCardInShowcase = false } = useIsCardInShowcase(userId, cardId);
  const { card, isWhole, isGone, hasFailed, isLoading, costs, reload } = useCardInHand(cardId);
  const width = useDetailCardWidth();
  const height = cardHeight(card?.cardTemplate, width);
  useEffect(() => prepareScreens(SCREENS), []);

  const waiting = hasFailed && !isLoading ? <LoadFailure onRetry={reload} /> : <Loader />;
  if (!card || isGone) {
    return (
      <View style={styles.screen}>
        <DetailHeader componentId={componentId} />
        {isGone ? <EmptyMessage message={t('label_cardGone', 'You no longer have this card.')} /> : waiting}
      </View>
    );
  }
  return (
    <CardInHand
      componentId={componentId}
      card={card}
      width={width}
      costs={costs}
      isCardInShowcase={isCardInShowcase}
      editListing={editListing}
      back={
        isWhole ? (
          <CardBack card={card as Card} width={width} frontHeight={height} />
        ) : (
          <View style={[styles.waitingBack, { width, height }]}>{waiting}</View>
        )
      }
    />
  );
}

/** What a press on the card's buttons may open. */
const SCREENS: ScreenId[] = [
  'nuvra.screens.collection.ConfirmUpgradeCard',
  'nuvra.screens.collection.ConfirmShowcaseList',
  'nuvra.collection.screens.ViewCardInfo',
];

const styles = StyleSheet.create({
  screen: { flex: 1 },
  waitingBack: { borderRadius: 20, backgroundColor: colors.darkestPurple },
});
