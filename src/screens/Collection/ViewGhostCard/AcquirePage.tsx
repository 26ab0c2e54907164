import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Panel } from '@/components/ui/Panel';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { TableList, type TableRow } from '@/components/ui/TableList';
import type { ItemType } from '@/routes/collection';
import { listingTable } from '@/screens/Market/shared';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { Template } from '../templates';
import { PackShelf } from './PackShelf';
import { canBeHad } from './packsAtHand';
import { TemplateFace, TemplateName } from './TemplateFace';
import { useOffers } from './useOffers';
import { Ways } from './Ways';

interface Props {
  template: Template;
  type: ItemType;
  /** An item of this template has been bought. */
  onPurchase: () => void;
}

/** The item, and all ways to get it. */
export function AcquirePage({ template, type, onPurchase }: Props) {
  const { listings, packs, now, ...list } = useOffers(type, template.id);

  const page = useRef<FlashListRef<TableRow>>(null);
  const places = useRef({ packs: 0, market: 0 });
  const place = (part: 'packs' | 'market') => (event: LayoutChangeEvent) => {
    places.current[part] = event.nativeEvent.layout.y;
  };
  const scrollTo = (part: 'packs' | 'market') => () =>
    page.current?.scrollToOffset({ offset: places.current[part], animated: true });

  return (
    <TableList
      ref={page}
      {...list}
      {...listingTable(listings, { type, template, onPurchase, onRefused: list.reload })}
      preheader={
        <View style={styles.page}>
          <TemplateName template={template} />
          <Ways
            packs={packs.data?.filter((pack) => canBeHad(pack, now))}
            listings={listings}
            onPressPacks={scrollTo('packs')}
            onPressMarket={scrollTo('market')}
          />
          <TemplateFace template={template} />
          <View onLayout={place('packs')} style={styles.packs}>
            <LoadedContent {...packs}>
              {(known) =>
                known.length > 0 && (
                  <>
                    <SectionTitle
                      title="Find In These Packs"
                      titleTranslationKey="label_findInThesePacks"
                      style={styles.beside}
                    />
                    <PackShelf packs={known} now={now} />
                  </>
                )
              }
            </LoadedContent>
          </View>
          <View onLayout={place('market')}>
            <SectionTitle
              title="Market Listings"
              titleTranslationKey="label_marketListings"
              style={styles.beside}
            />
          </View>
        </View>
      }
      empty={
        <Panel style={styles.beside}>
          <TranslatedText translationKey="label_noMarketListingsAvailable" multiline style={styles.nothing}>
            No market listings available.
          </TranslatedText>
        </Panel>
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { gap: space.l, paddingTop: space.s, paddingBottom: space.m },
  packs: { gap: space.m },
  beside: { marginHorizontal: space.page },
  nothing: { ...texts.body, textAlign: 'center' },
});
