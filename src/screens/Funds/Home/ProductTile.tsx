/*
 * Draws the common frame of a product sold for real money: the gradient, the caller's contents, a
 * line of text and a button at the foot. `usePayment` looks up the payment by the product's
 * identifier, and its state decides what the tile says. A press dispatches `purchaseProduct` in
 * either case, whether the tile says "BUY" or "TRY AGAIN".
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillLabel } from '@/components/ui/PillButton';
import { useAppDispatch } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { purchaseProduct } from '../payments/purchaseProduct';
import { usePayment } from '../payments/usePayment';
import type { ShownProduct } from './slice';

/**
 * The caller chooses the colors and the contents; title, description and price are taken from
 * `product`.
 */
interface Props {
  product: ShownProduct;
  /** Colors of the background, from left to right. */
  gradient: readonly [string, string];
  children: ReactNode;
}

/** Needs no dialog: the phone's store asks for confirmation. */
export function ProductTile({ product, gradient, children }: Props) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // 'inProgress' makes the button busy. 'waiting' means the user has paid without being credited,
  // so the description gives way to that message and "BUY" to "TRY AGAIN".
  const payment = usePayment(product.identifier);
  // `priceString` is undefined until the phone's store has answered. Until then the pill says just
  // "BUY", and the accessibility label is the title alone instead of, say, "10 Dollars, $9.99".
  const { title, description, priceString } = product;
  // The width is half of what remains after both page margins and the grid's gap, rounded down so
  // that two tiles fit in a row. It relies on the `space.m` gap of `ProductGrid`, so the two must
  // change together.
  return (
    <DebouncedButton
      accessibilityLabel={[title, priceString].filter(Boolean).join(', ')}
      cooldown={2000}
      busy={payment === 'inProgress'}
      onPress={() => dispatch(purchaseProduct(product))}
      style={[styles.tile, { width: Math.floor((width - 2 * space.page - space.m) / 2) }]}
    >
      <LinearGradient colors={gradient} start={START} end={END} style={StyleSheet.absoluteFill} />
      {children}
      {payment === 'waiting' ? (
        <TranslatedText
          translationKey="label_paidNotCredited"
          multiline
          style={[styles.text, styles.waiting]}
        >
          Paid, not credited yet
        </TranslatedText>
      ) : (
        <Text style={styles.text}>{description}</Text>
      )}
      <View style={styles.foot}>
        {payment === 'waiting' ? (
          <PillLabel look="primary" label="TRY AGAIN" translationKey="button_tryAgain" />
        ) : (
          <PillLabel label="BUY" translationKey="button_buy" style={styles.buy} textStyle={styles.ink}>
            {priceString !== undefined && <Text style={[styles.price, styles.ink]}>{priceString}</Text>}
          </PillLabel>
        )}
      </View>
    </DebouncedButton>
  );
}

/**
 * Equal `y` values make the gradient run straight from left to right, the order in which
 * `gradient` lists its colors.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/**
 * `overflow: 'hidden'` clips the gradient, which fills the whole tile, to the rounded corners.
 * `foot` grows to take up spare height, which keeps the buttons of a row level when one tile is
 * taller.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.m,
    paddingHorizontal: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
    overflow: 'hidden',
  },
  text: { ...texts.note, color: colors.transwhite70, textAlign: 'center' },
  waiting: { color: colors.gold },
  foot: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: space.xs },
  buy: {
    flexWrap: 'wrap',
    alignContent: 'center',
    columnGap: 6,
    rowGap: 0,
    paddingHorizontal: space.s,
    backgroundColor: colors.white,
  },
  ink: { color: colors.darkPurple },
  price: texts.figure,
});
