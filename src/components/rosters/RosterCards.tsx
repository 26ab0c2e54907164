import { StyleSheet, View } from 'react-native';
import Animated, { css, cubicBezier } from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { CardTemplate, Card as OwnedCard } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { t } from '@/translations/t';

interface Props {
  /** The filled slots of a roster. */
  cards: readonly { card: OwnedCard }[];
  /** Templates of the cards. `Card` loads the ones that are missing here. */
  cardTemplates?: readonly CardTemplate[];
  /** Width of the tile around the row. */
  containerWidth: number;
  isPVE?: boolean;
  /** Called when the user presses an empty slot. Without this callback, empty slots are hidden. */
  onPressEmptySlot?: () => void;
  /** Whether the cards are inside of a button. If so, empty slots can't be buttons too. */
  isInButton?: boolean;
}

const SLOTS = 5;
const ASPECT_RATIO = 0.6711297350540075;

const isGoodMint = ({ mintBatch, mintNumber }: OwnedCard) => mintBatch === 'A' && mintNumber < 21;

export function RosterCards({
  cards,
  cardTemplates = [],
  containerWidth,
  isPVE = false,
  onPressEmptySlot,
  isInButton = false,
}: Props) {
  const width = Math.floor((containerWidth - 2 * space.l) / SLOTS);
  const filled = recordsOf(cards, 'card');
  const emptySlots = onPressEmptySlot ? Math.max(SLOTS - filled.length, 0) : 0;
  return (
    <View style={styles.row}>
      {filled.map(({ card }, index) => (
        <Animated.View key={card.id} style={[{ width }, dealt(index)]}>
          <Card
            card={{ ...card, cardTemplate: cardTemplates.find(({ id }) => id === card.cardTemplateId) }}
            width={width}
            imageSize={isPVE ? 'small' : 'large'}
          />
          {!isPVE && isGoodMint(card) && (
            <View style={styles.goodMint}>
              <PrintedText style={styles.goodMintSign}>#</PrintedText>
            </View>
          )}
        </Animated.View>
      ))}
      {Array.from({ length: emptySlots }, (_, index) => `empty ${index}`).map((key) => {
        const slot = {
          style: [styles.emptySlot, { width: width - 4 }],
          children: <PrintedText style={styles.plus}>+</PrintedText>,
        };
        if (isInButton) return <View key={key} {...slot} />;
        return (
          <DebouncedButton
            key={key}
            accessibilityLabel={t('label_emptySlot', 'Empty slot')}
            onPress={onPressEmptySlot}
            {...slot}
          />
        );
      })}
    </View>
  );
}

const dealing = css.keyframes({
  from: { opacity: 0, transform: [{ translateX: -12 }] },
  to: { opacity: 1, transform: [{ translateX: 0 }] },
});

const dealt = (index: number) =>
  ({
    animationName: dealing,
    animationDuration: 250,
    animationDelay: 500 + 25 * index,
    animationTimingFunction: cubicBezier(0.175, 0.885, 0.32, 1.275),
    animationFillMode: 'backwards',
  }) as const;

const styles = StyleSheet.create({
  // Centers the cards vertically, since old ones are taller than new ones.
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  goodMint: {
    position: 'absolute',
    top: '60%',
    right: -3,
    width: 15,
    height: 15,
    zIndex: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 7.5,
    borderColor: colors.darkerPurple,
    backgroundColor: colors.darkGreen,
  },
  goodMintSign: { fontFamily: 'Russo One', fontSize: 9, lineHeight: 12, color: colors.white },
  emptySlot: {
    aspectRatio: ASPECT_RATIO,
    // Card images have a transparent margin. With the same margin, an empty slot looks as large as a card.
    margin: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.badge,
    backgroundColor: colors.midPurple,
  },
  plus: { fontFamily: 'Russo One', fontSize: 18, color: colors.inactive70 },
});
