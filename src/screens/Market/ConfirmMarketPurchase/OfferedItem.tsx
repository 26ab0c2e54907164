import { StyleSheet, View } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { useAppSelector } from '@/core/store';
import type { MarketListing } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { ItemSummary } from '../ItemSummary';
import { dollars } from '../prices';

interface Props {
  listing: MarketListing;
  /** What it cost when the user asked for it. */
  seenPrice: number;
  /** Of the screen. */
  isShort: boolean;
}

/** What the buyer gets, from whom, for how much, and what there is to pay it with. */
export function OfferedItem({ listing, seenPrice, isShort }: Props) {
  const { price, user } = listing;
  const balance = useAppSelector(({ auth }) => auth.funds?.usd);
  const hasChanged = price !== seenPrice;
  return (
    <Panel>
      {/* What one is about to own deserves a look, where there is room. */}
      <ItemSummary item={listing} width={isShort ? 56 : 84}>
        <Text numberOfLines={1} style={styles.seller}>
          {user?.username ?? '–'}
        </Text>
        <View aria-live="polite" style={styles.prices}>
          {hasChanged && <Text style={styles.former}>{dollars(seenPrice)}</Text>}
          <Text style={styles.price}>{dollars(price)}</Text>
        </View>
        {hasChanged && (
          <TranslatedText translationKey="label_priceChanged" multiline style={styles.change}>
            The price has changed.
          </TranslatedText>
        )}
        {balance !== undefined && (
          <Text style={[styles.balance, balance < price && styles.short]}>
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
  former: { ...texts.figure, color: colors.inactive, textDecorationLine: 'line-through' },
  price: texts.largeFigure,
  change: { ...texts.note, textAlign: 'left', color: colors.gold },
  balance: { ...texts.note, textAlign: 'left' },
  short: { color: colors.gold },
});
