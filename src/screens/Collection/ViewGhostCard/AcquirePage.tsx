/*
 * Builds the page for acquiring an item as one table: the market listings are its rows, and the
 * name, options, large picture and packs sit above them in the preheader. One hook loads listings
 * and packs. The options at the top scroll down to the sections, whose positions are recorded as
 * they are laid out.
 */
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
import { AcquireOptions } from './AcquireOptions';
import { PackShelf } from './PackShelf';
import { isObtainable } from './packAvailability';
import { TemplateFace, TemplateName } from './TemplateFace';
import { useAcquireOptions } from './useAcquireOptions';

interface Props {
  template: Template;
  type: ItemType;
  onPurchase: () => void;
}

export function AcquirePage({ template, type, onPurchase }: Props) {
  // The remaining fields go to the table as they are; the listings are taken out because the
  // options need them too.
  const { listings, packs, now, ...list } = useAcquireOptions(type, template.id);

  const page = useRef<FlashListRef<TableRow>>(null);
  // Kept in a ref, since a new position needs no render: it is read when an option is pressed.
  const positions = useRef({ packs: 0, market: 0 });
  // The layout's y is relative to the parent view. It serves as a scroll offset because both
  // measured views are direct children of the preheader's outer view, so wrapping either in
  // another view would break the scrolling.
  const savePosition = (part: 'packs' | 'market') => (event: LayoutChangeEvent) => {
    positions.current[part] = event.nativeEvent.layout.y;
  };
  // The position is looked up on press, not when the handler is made. Packs that load later push
  // the market section down, and its new layout is then used.
  const scrollTo = (part: 'packs' | 'market') => () =>
    page.current?.scrollToOffset({ offset: positions.current[part], animated: true });

  // The options get just the packs that can be obtained now, while the shelf gets all loaded ones
  // and marks those out of stock. So the shelf can show packs without an "In packs" button above.
  // A refused purchase reloads the list, which removes a listing that has gone.
  return (
    <TableList
      ref={page}
      {...list}
      {...listingTable(listings, { type, template, onPurchase, onRefused: list.reload })}
      preheader={
        <View style={styles.page}>
          <TemplateName template={template} />
          <AcquireOptions
            packs={packs.data?.filter((pack) => isObtainable(pack, now))}
            listings={listings}
            onPressPacks={scrollTo('packs')}
            onPressMarket={scrollTo('market')}
          />
          <TemplateFace template={template} />
          <View onLayout={savePosition('packs')} style={styles.packs}>
            <LoadedContent {...packs}>
              {(loaded) =>
                loaded.length > 0 && (
                  <>
                    <SectionTitle
                      title="Find In These Packs"
                      titleTranslationKey="label_findInThesePacks"
                      style={styles.beside}
                    />
                    <PackShelf packs={loaded} now={now} />
                  </>
                )
              }
            </LoadedContent>
          </View>
          <View onLayout={savePosition('market')}>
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
