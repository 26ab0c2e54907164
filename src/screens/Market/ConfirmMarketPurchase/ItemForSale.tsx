import { StyleSheet, View } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { useAppSelector } from '@/core/store';
import type { Amount, User } from '@/data/records';
import type { MarketItem } from '@/routes/market';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { ItemSummary } from '../ItemSummary';
import { dollars } from '../prices';

interface Props {
  item: MarketItem;
  seller?: Pick<User, 'username'>;
  price: Amount;
  /** The price that the user saw before opening the sheet. */
  seenPrice: Amount;
  isShortScreen: boolean;
}

export function ItemForSale({ item, seller, price, seenPrice, isShortScreen }: Props) {
  const balance = useAppSelector(({ auth }) => auth.funds?.usd);
  const hasChanged = Number(price) !== Number(seenPrice);
  return (
    <Panel>
      <ItemSummary item={item} width={isShortScreen ? 56 : 84}>
        <Text numberOfLines={1} style={styles.seller}>
          {seller?.username ?? '–'}
        </Text>
        <View aria-live="polite" style={styles.prices}>
          {hasChanged && <Text style={styles.oldPrice}>{dollars(seenPrice)}</Text>}
          <Text style={styles.price}>{dollars(price)}</Text>
        </View>
        {hasChanged && (
          <TranslatedText translationKey="label_priceChanged" multiline style={styles.change}>
            The price has changed.
          </TranslatedText>
        )}
        {balance !== undefined && (
          <Text style={[styles.balance, balance < Number(price) && styles.tooLow]}>
            {t('label_yourBalance', 'Your balance')}: {dollars(balance)}
          </Text>
        )}
      </ItemSummary>
    </Panel>
  );
}

const styles = StyleSheet.create({
  seller: { ...texts.note, textAlign: 'left' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  oldPrice: { ...texts.figure, color: colors.inactive, textDecorationLine: 'line-through' },
  price: texts.largeFigure,
  change: { ...texts.note, textAlign: 'left', color: colors.gold },
  balance: { ...texts.note, textAlign: 'left' },
  tooLow: { color: colors.gold },
});
