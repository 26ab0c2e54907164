/*
 * Says whose the card is, if there is something to say. The caller's flag wins and needs no owner.
 * Otherwise the owner comes from the Redux store, where it arrives after the card, and is named
 * only if it is another user.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Avatar } from '@/components/shell/Avatar';
import { fadeInUpward } from '@/components/ui/entrances';
import { useAppSelector } from '@/core/store';
import type { Card } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  card: Card;
  /**
   * Comes from the caller, because after a successful claim the card belongs to the user too, and
   * its owner alone couldn't tell the two cases apart.
   */
  wasOwnedBefore: boolean;
}

export function Ownership({ card, wasOwnedBefore }: Props) {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const owner = useAppSelector(({ screens }) => screens.nav.RedeemCard.user);
  if (wasOwnedBefore) {
    return (
      <Animated.View entering={fadeInUpward(300, 750)}>
        <TranslatedText translationKey="label_youAlreadyOwnThis" style={styles.label}>
          YOU ALREADY OWN THIS
        </TranslatedText>
      </Animated.View>
    );
  }
  // The stored user can belong to an earlier card, so the ids have to match. For a card of user 7,
  // a stored user 5 shows nothing until user 7 is loaded.
  if (!owner || owner.id !== card.userId || owner.id === userId) return null;
  return (
    <Animated.View entering={fadeInUpward(300, 750)}>
      <View style={styles.owner}>
        <Avatar path={owner.avatar} size={40} />
        <View>
          <TranslatedText translationKey="label_ownedBy" style={styles.label}>
            OWNED BY
          </TranslatedText>
          <Text style={styles.name}>{owner.username}</Text>
        </View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  owner: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  label: {
    ...fontWeightBold(),
    fontSize: 11,
    lineHeight: 14,
    textTransform: 'uppercase',
    color: colors.white,
  },
  name: { ...fontWeightBold(), fontSize: 20, lineHeight: 26, color: colors.white },
});
