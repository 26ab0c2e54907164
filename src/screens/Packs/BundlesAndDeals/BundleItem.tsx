/*
 * Shows one bundle as a tile and starts its purchase when pressed. The payment state for the
 * product decides what the tile says and does: normally it shows the description and price and
 * asks the parent to confirm, but while a payment is 'waiting' it offers to try again and
 * dispatches the purchase itself. During 'inProgress' the button is busy.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PillLabel } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch } from '@/core/store';
import { BonusBadge, purchaseProduct, type ShownProduct, usePayment } from '@/screens/Funds/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

interface Props {
  item: ShownProduct;
  /**
   * Called for bundles that are not paid yet; the parent has to ask the user and start the
   * purchase.
   */
  confirmPurchase: (item: ShownProduct) => void;
}

export function BundleItem({ item, confirmPurchase }: Props) {
  const dispatch = useAppDispatch();
  // The image, the badge and the button text scale with the window, and this hook renders the tile
  // again when its size changes. A width of 450 makes the image 100 high.
  const { width } = useWindowDimensions();
  const { title, description, bonus, priceString, images } = item;
  // The text never gets smaller than 8: a width of 480 gives 10, but 320 would give about 6.7 and
  // is raised to 8. Both texts in the pill use this style, so they stay the same size.
  const buy = [styles.buy, { fontSize: Math.max(width / 48, 8) }];
  const payment = usePayment(item.identifier);
  // 'waiting' means that the user has paid but hasn't received the bundle. The price is then
  // hidden, so that trying again doesn't look like a second charge.
  const isPaid = payment === 'waiting';
  return (
    <DebouncedButton
      busy={payment === 'inProgress'}
      // If the bundle is already paid for, this only retries crediting it, so there is nothing to confirm.
      onPress={() => (isPaid ? dispatch(purchaseProduct(item)) : confirmPurchase(item))}
      style={styles.place}
    >
      <Panel style={styles.tile}>
        <LinearGradient
          colors={[colors.darkPink20, colors.darkPink05]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.gradient}
        />
        <PlatformImage
          source={imageSource(images?.background?.url, true)}
          contentFit="contain"
          style={{ width: '100%', height: width / 4.5 }}
        />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={2} style={[styles.description, isPaid && styles.paid]}>
          {isPaid ? t('label_paidNotCredited', 'Paid, not credited yet') : description}
        </Text>
        <BonusBadge bonus={bonus} fontSize={width / 42} />
        <PillLabel
          look="primary"
          label={isPaid ? 'TRY AGAIN' : 'BUY'}
          translationKey={isPaid ? 'button_tryAgain' : 'button_buy'}
          style={styles.pill}
          textStyle={buy}
        >
          {!isPaid && priceString !== undefined && <Text style={buy}>{priceString}</Text>}
        </PillLabel>
      </Panel>
    </DebouncedButton>
  );
}

/**
 * The automatic top margin of `pill` pushes the button to the bottom of the tile, however long the
 * description is.
 */
const styles = StyleSheet.create({
  place: { flex: 1, paddingHorizontal: space.xs },
  tile: { flex: 1, alignItems: 'center', padding: space.s },
  gradient: { ...StyleSheet.absoluteFill, borderRadius: corner.card },
  title: { ...texts.note, ...fontWeightBlack(), marginTop: space.s, color: colors.white },
  description: { ...texts.note, textAlign: 'center' },
  paid: { color: colors.gold },
  pill: { gap: space.xs, marginTop: 'auto' },
  buy: { ...fontNumberBold(), color: colors.white },
});
