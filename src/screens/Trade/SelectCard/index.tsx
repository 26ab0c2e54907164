/*
 * Shows a collection from which cards are picked for a trade. The cards chosen so far, the partner
 * and the category come from the state of `CreateTrade`, while the "need only" switch is local and
 * is passed down to `ViewCollection`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/components/ui/Switch';
import { useAppSelector, useCategoryId } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { ViewCollection } from '@/screens/Collection/shared';
import { fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { DoneButton } from '../DoneButton';

export default function SelectCard({
  componentId,
  direction,
  collectionId,
  backToTrade,
}: ShownScreenProps<'nuvra.trade.screens.SelectCard'>) {
  // Falls back to 0 when nobody is signed in, so that the id is a number in any case.
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  const appCategory = useCategoryId();
  // The defaults apply only where the trade's state holds undefined. Without a category of its
  // own, the trade uses the app's current one.
  const {
    cardsIn,
    cardsOut,
    otherUserId = 0,
    category = appCategory,
  } = useAppSelector(({ screens }) => screens.trade.CreateTrade);
  // Starts switched on each time the screen mounts, because the choice isn't kept in the store.
  const [showNeeded, setShowNeeded] = useState(true);
  // The owner is whoever gives the cards. If user 5 trades with user 8, 'in' gives owner 8 and
  // receiver 5, and 'out' the reverse.
  const [owner, receiver] = direction === 'in' ? [otherUserId, userId] : [userId, otherUserId];
  return (
    <View style={styles.page}>
      <View style={styles.switch}>
        <Text style={styles.label}>NEED ONLY</Text>
        <Switch accessibilityLabel="NEED ONLY" value={showNeeded} onValueChange={setShowNeeded} />
      </View>
      <ViewCollection
        {...{ componentId, collectionId, direction, cardsIn, cardsOut, showNeeded, backToTrade }}
        isTrade
        categoryId={category}
        userId={owner}
        otherUserId={receiver}
      />
      <DoneButton backToTrade={backToTrade} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.s,
    paddingHorizontal: space.page,
    paddingBottom: space.s,
  },
  label: { ...fontWeightBold(), fontSize: 11, lineHeight: 14, textTransform: 'uppercase' },
});
