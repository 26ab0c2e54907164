import offerIcon from '@assets/images/icons/buyoffer_icon.png';
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { queryList } from '@/components/ui/queryList';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { TableList } from '@/components/ui/TableList';
import { useCategoryId } from '@/core/store';
import { GAME_CATEGORY } from '@/data/format/categories';
import { useCardTemplates, useMarketResults, usePackTemplate } from '@/data/queryHooks';
import { useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { type ItemTemplate, isCardTemplate } from '../itemTemplate';
import { listingTable } from '../listingTable';
import { TemplateFace } from './TemplateFace';
import { TemplateFacts } from './TemplateFacts';

/** One card, sticker or pack, and everybody who sells it, the cheapest first. */
export default function ViewTemplateListings({
  type,
  templateId,
  template: given,
  handleClose,
}: ShownScreenProps<'nuvra.screens.market.ViewTemplateListings'>) {
  useCloseModal(handleClose);
  const categoryId = useCategoryId();
  const cards = useCardTemplates(type === 'card' ? [templateId] : []);
  const pack = usePackTemplate(type === 'pack' ? templateId : undefined);
  const results = useMarketResults({ type, templateId, sort: 'price' });
  const listings = results.data?.pages.flat();
  // Nothing gives a sticker's template by its id, but every listing brings it along.
  const template = cards.data?.[0] ?? pack.data ?? given ?? listings?.[0]?.sticker?.stickerTemplate;
  const sources = [cards, pack, results];

  const hasLevels = (shown: ItemTemplate) =>
    categoryId === GAME_CATEGORY && isCardTemplate(shown) && shown.cardType !== 'team';
  const finish = () => {
    void results.refetch({ cancelRefetch: false });
    handleClose();
  };

  return (
    <LoadedContent
      data={template}
      error={sources.some(({ isError }) => isError)}
      isLoading={sources.some(({ isLoading }) => isLoading)}
      onRetry={() => {
        for (const { isError, refetch } of sources) if (isError) void refetch();
      }}
      empty={
        <EmptyMessage
          translate
          titleTranslationKey="nothingOnMarket"
          title="There's nothing on the market right now"
        />
      }
    >
      {(shown) => (
        <TableList
          {...queryList(results, listings)}
          {...listingTable(listings, { type, hasLevels: hasLevels(shown), onPurchase: finish })}
          preheader={
            <View style={styles.head}>
              <TemplateFace template={shown} />
              <TemplateFacts template={shown} />
              <SectionTitle
                title="Available Items"
                titleTranslationKey="label_availableItems"
                style={styles.title}
              >
                <OffersLegend />
              </SectionTitle>
            </View>
          }
          empty={
            <EmptyMessage
              translate
              messageTranslationKey="label_noMarketListingsAvailable"
              message="No market listings available."
            />
          }
        />
      )}
    </LoadedContent>
  );
}

/** Explains the sign of sellers who take other prices. */
const OffersLegend = () => (
  <View style={styles.legend}>
    <PlatformImage source={offerIcon} tintColor={colors.inactive} style={styles.icon} />
    <TranslatedText translationKey="label_buyOfferWelcome" style={styles.legendText}>
      BUY OFFER
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  head: { gap: space.l, paddingBottom: space.m },
  title: { marginHorizontal: space.page },
  legend: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  icon: { width: 16, height: 16 },
  legendText: texts.label,
});
