import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardHeight } from '@/components/cards/seasons';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useAppSelector } from '@/core/store';
import { refetchFailed } from '@/data/queryClient';
import { useIsCardInShowcase } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { prepareScreens } from '@/navigation/navigator';
import type { ScreenId, ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { CardBack } from './CardBack';
import { CardWithActions } from './CardWithActions';
import { DetailHeader } from './DetailHeader';
import { useDetailCardWidth } from './detailCardWidth';
import { useOwnCard } from './useOwnCard';

/** The page of one of the user's cards. */
export default function ViewCard({
  componentId,
  cardId,
  editListing,
}: ShownScreenProps<'nuvra.collection.screens.ViewCard'>) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data: isCardInShowcase = false } = useIsCardInShowcase(userId, cardId);
  const { card, isComplete, isGone, hasFailed, isLoading, costs, reload } = useOwnCard(cardId);
  const width = useDetailCardWidth();
  const height = cardHeight(card?.cardTemplate, width);
  useEffect(() => prepareScreens(SCREENS), []);

  const canRetry = hasFailed && !isLoading;
  const placeholder = canRetry ? <LoadFailure onRetry={reload} /> : <Loader />;
  if (!card || isGone) {
    return (
      <View style={styles.screen}>
        <DetailHeader componentId={componentId} />
        {isGone ? (
          <EmptyMessage message={t('label_cardGone', 'You no longer have this card.')} />
        ) : (
          placeholder
        )}
      </View>
    );
  }
  return (
    <CardWithActions
      componentId={componentId}
      card={card}
      width={width}
      costs={costs}
      isCardInShowcase={isCardInShowcase}
      editListing={editListing}
      onRetry={canRetry && !isComplete ? refetchFailed : undefined}
      back={
        isComplete ? (
          <CardBack card={card as Card} width={width} frontHeight={height} />
        ) : (
          <View style={[styles.placeholderBack, { width, height }]}>{placeholder}</View>
        )
      }
    />
  );
}

/** Screens that the card's buttons may open. Their code is preloaded. */
const SCREENS: ScreenId[] = [
  'nuvra.screens.collection.ConfirmUpgradeCard',
  'nuvra.screens.collection.ConfirmShowcaseList',
  'nuvra.collection.screens.ViewCardInfo',
];

const styles = StyleSheet.create({
  screen: { flex: 1 },
  placeholderBack: { borderRadius: 20, backgroundColor: colors.darkestPurple },
});
