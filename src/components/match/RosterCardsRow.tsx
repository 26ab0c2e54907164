import skullIcon from '@assets/images/icons/skull_icon.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { shrinkIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardTemplate, Card as OwnedCard } from '@/data/records';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { corner } from '@/theme/scale';
import { HealthBar } from './HealthBar';

interface Props {
  cards: readonly { card: OwnedCard }[];
  /** Those that are missing the tiles load by themselves. */
  cardTemplates?: readonly CardTemplate[];
  /** Of the whole row. */
  width: number;
  spacing?: number;
  isPVE?: boolean;
  showHealth?: boolean;
  /** Absent as long as nothing is known: then there are no bars. */
  cardsHealth?: CardsHealth;
  /** Of the bars. */
  highlightColor: string;
  healthBgColor?: string;
}

const COUNT = 5;

/** A roster's cards in a match, with what is left of each. */
export function RosterCardsRow({
  cards,
  cardTemplates = [],
  width,
  spacing = 0,
  isPVE = false,
  showHealth = false,
  cardsHealth,
  highlightColor,
  healthBgColor,
}: Props) {
  const tile = Math.floor((width - (COUNT - 1) * spacing) / COUNT);
  return (
    <View style={[styles.row, { width, gap: spacing }]}>
      {cards.map(({ card }) => {
        const { health = 0, alive = true } = cardsHealth?.[card.id] ?? {};
        return (
          <View key={card.id} style={[styles.tile, { width: tile }]}>
            <Card
              card={{ ...card, cardTemplate: cardTemplates.find(({ id }) => id === card.cardTemplateId) }}
              width={tile}
              imageSize={isPVE ? 'small' : 'large'}
            />
            {showHealth && cardsHealth && (
              <HealthBar health={health} color={highlightColor} bgColor={healthBgColor} />
            )}
            {showHealth && cardsHealth && !alive && (
              <View
                accessible
                accessibilityLabel="Fallen"
                style={[styles.veil, { width: tile, height: tile * 1.5 }]}
              >
                <Animated.View style={shrinkIn(250)}>
                  <PlatformImage source={skullIcon} contentFit="contain" style={styles.skull} />
                </Animated.View>
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
  // Cards of older seasons are taller; the bars stand in one line all the same.
  tile: { justifyContent: 'space-between' },
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    backgroundColor: colors.darkPurple75,
  },
  skull: { width: 21, height: 24 },
});
