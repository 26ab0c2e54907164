import { StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightSemiBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { dollars, incomeOf } from '../prices';

export default function ConfirmMarketListing({
  componentId,
  title = t('label_thisCard', 'this card'),
  price,
  itemKey,
  listItem,
}: ShownScreenProps<'nuvra.screens.market.ConfirmListing'>) {
  const isListing = useAppSelector(({ screens }) => screens.market.SellItemModal.busy.includes(itemKey));
  const close = () => dismissOverlay(componentId);
  return (
    <BottomActionSheet
      title="List on Market"
      titleTranslationKey="screenTitle_listOnMarket"
      text={false}
      message={
        <Text style={styles.message}>
          {t('label_youAreListing', 'You are listing')}{' '}
          <Text style={styles.strong}>{title.replace(/common common/i, 'common')}</Text>{' '}
          {t('label_for', 'for')} <Text style={styles.strong}>{dollars(price)}</Text>.{' '}
          {t(
            'label_listingLeavesTradeList',
            'When you list this item on the market it will be removed from your trade list.',
          )}
        </Text>
      }
      actions={[{ label: 'CONTINUE', primary: true, loading: isListing, handlePress: () => listItem(close) }]}
      onCancel={close}
      isSending={isListing}
    >
      <View style={styles.income}>
        <Text style={styles.label}>{t('label_youReceive', 'YOU RECEIVE')}</Text>
        <Text style={texts.largeFigure}>${incomeOf(price)}</Text>
      </View>
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  message: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  income: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    marginTop: space.l,
  },
  label: texts.label,
  strong: { ...fontWeightBold(), color: colors.white },
});
