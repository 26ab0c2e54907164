/*
 * Shows the bundles on sale for real money, one pressable row each, with image, description, bonus
 * and price. A press dispatches `purchaseProduct`, and `usePayment` tells the row how far the
 * payment for its product has come. The row therefore has three looks: on sale, busy, and paid but
 * not credited.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { PillLabel } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { BonusBadge } from '../BonusBadge';
import type { ShownProduct } from '../Home/slice';
import { purchaseProduct } from '../payments/purchaseProduct';
import { usePayment } from '../payments/usePayment';

export const FundsBundleRows = ({ bundles }: { bundles: ShownProduct[] }) => (
  <View style={styles.rows}>
    {bundles.map((bundle) => (
      <BundleRow key={bundle.id} bundle={bundle} />
    ))}
  </View>
);

/**
 * Each row is a component of its own so that it can call `usePayment` for its own product; a hook
 * cannot be called inside the `map` above.
 */
function BundleRow({ bundle }: { bundle: ShownProduct }) {
  const dispatch = useAppDispatch();
  const { title, description, bonus, images, identifier, priceString } = bundle;
  const payment = usePayment(identifier);
  // The user has already paid in this state. The row then replaces the description with a note,
  // hides the price and offers TRY AGAIN instead of BUY, so that it does not look like a second
  // purchase.
  const isPaid = payment === 'waiting';
  // The press handler is the same in both cases, so telling a retry from a new purchase is left to
  // `purchaseProduct`. The gradient comes first because later children are drawn over it. A price
  // that is still undefined is left out, but the button stays.
  return (
    <DebouncedButton
      accessibilityLabel={title}
      cooldown={2000}
      busy={payment === 'inProgress'}
      onPress={() => dispatch(purchaseProduct(bundle))}
      style={styles.row}
    >
      <LinearGradient colors={PINK} start={START} end={END} style={styles.background} />
      <PlatformImage
        source={imageSource(images?.background?.url, true)}
        contentFit="contain"
        style={styles.image}
      />
      <View style={styles.offer}>
        <Text numberOfLines={2} style={[styles.description, isPaid && styles.paid]}>
          {isPaid ? t('label_paidNotCredited', 'Paid, not credited yet') : description}
        </Text>
        <View style={styles.end}>
          <BonusBadge bonus={bonus} fontSize={10} />
          <PillLabel
            look="primary"
            label={isPaid ? 'TRY AGAIN' : 'BUY'}
            translationKey={isPaid ? 'button_tryAgain' : 'button_buy'}
            style={styles.buy}
          >
            {!isPaid && priceString !== undefined && <Text style={styles.price}>{priceString}</Text>}
          </PillLabel>
        </View>
      </View>
    </DebouncedButton>
  );
}

/**
 * These three stay outside the component, so the gradient gets the same objects on each render. It
 * runs from left to right.
 */
const PINK = [colors.darkPink30, colors.darkPink05] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/**
 * The image is 90 high with a top margin of -30, so it takes up 60 in the layout, the row's
 * minimum height, and the rest sticks out above. In a narrow row, the button block wraps below the
 * description, and its automatic left margin keeps it at the right edge.
 */
const styles = StyleSheet.create({
  // Leaves space for the first row's image, which sticks out at the top.
  rows: { gap: space.page, paddingTop: space.l },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: space.s, paddingRight: space.m },
  background: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderColor: colors.darkPink,
    borderRadius: corner.card,
  },
  image: { width: 100, height: 90, marginTop: -30 },
  offer: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.s,
  },
  description: { ...texts.body, flexGrow: 1, flexShrink: 1, flexBasis: 100, color: colors.white },
  paid: { color: colors.gold },
  end: { alignItems: 'flex-end', gap: space.xs, marginLeft: 'auto' },
  buy: { gap: space.xs },
  price: texts.figure,
});
