/*
 * Shows everything that is for sale of one template, with its picture and facts above the list.
 * The template and the listings load separately, and the screen has content as soon as it knows
 * the template, or once listings have loaded without one. A purchase made from the list reloads
 * the results and closes the screen.
 */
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
import { useCardTemplates, useMarketResults, usePackTemplate, useStickerOnSale } from '@/data/queryHooks';
import { useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { isCardTemplate } from '../itemTemplate';
import { listingTable } from '../listingTable';
import { TemplateFace } from './TemplateFace';
import { TemplateFacts } from './TemplateFacts';

export default function ViewTemplateListings({
  type,
  templateId,
  template: given,
  handleClose,
}: ShownScreenProps<'nuvra.screens.market.ViewTemplateListings'>) {
  useCloseModal(handleClose);
  const categoryId = useCategoryId();
  // Hooks must run in the same order on every render, so the card and pack queries are called for
  // every type and get an empty list or undefined when the type is another one.
  const cards = useCardTemplates(type === 'card' ? [templateId] : []);
  const pack = usePackTemplate(type === 'pack' ? templateId : undefined);
  const results = useMarketResults({ type, templateId, sort: 'price' });
  const listings = results.data?.pages.flat();
  // Links open this screen without a template. For stickers, take it from a copy that is for sale.
  const sticker = useStickerOnSale(type === 'sticker' && !given ? templateId : undefined, categoryId);
  // A loaded card or pack template wins over the one given by the caller, which can be shown while
  // loading. The final ?? undefined turns null into undefined, because the checks below compare
  // with undefined only.
  const template = cards.data?.[0] ?? pack.data ?? given ?? sticker.data ?? undefined;
  const sources = [cards, pack, results, sticker];
  // One loading or failed source is enough to set a flag. With a template, neither flag affects
  // hasContent. Without one, both must be false and at least one listing must have loaded.
  const isLoading = sources.some((source) => source.isLoading);
  const isError = sources.some((source) => source.isError);
  // Even without the template, the user can buy what is for sale.
  const hasContent = template !== undefined || (!isLoading && !isError && Boolean(listings?.length));

  // Levels apply only to cards of the game category, and not to team cards. While the template is
  // unknown this is false, so a list shown without a template has no levels.
  const hasLevels =
    categoryId === GAME_CATEGORY &&
    template !== undefined &&
    isCardTemplate(template) &&
    template.cardType !== 'team';
  // Runs after a purchase from the list. With cancelRefetch off, a reload that is already running
  // is kept and not restarted. Closing doesn't wait for the reload.
  const finish = () => {
    void results.refetch({ cancelRefetch: false });
    handleClose();
  };

  return (
    <LoadedContent
      data={hasContent || undefined}
      error={isError}
      isLoading={isLoading}
      onRetry={() => {
        // Only the failed sources are loaded again, so what has already arrived is kept.
        for (const source of sources) if (source.isError) void source.refetch();
      }}
      empty={
        <EmptyMessage
          translate
          titleTranslationKey="nothingOnMarket"
          title="There's nothing on the market right now"
        />
      }
    >
      {() => (
        <TableList
          {...queryList(results, listings)}
          {...listingTable(listings, { type, template, hasLevels, onPurchase: finish })}
          preheader={
            <View style={styles.head}>
              {template && <TemplateFace template={template} />}
              {template && <TemplateFacts template={template} />}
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
