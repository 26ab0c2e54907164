import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useMarketCounterOffers } from '@/data/queryHooks';
import type { MarketCounterOffer } from '@/data/records';
import { space } from '@/theme/scale';

interface Props {
  /** Those that the user has made, not received. */
  isMaker: boolean;
  renderOffer: (offer: MarketCounterOffer) => ReactElement;
  empty: ReactElement;
}

/** The offers that still wait for an answer. */
export function OfferList({ isMaker, renderOffer, empty }: Props) {
  const offers = useMarketCounterOffers({ self: isMaker });
  return (
    <PagedList
      {...queryList(offers, offers.data)}
      keyOf={({ id }) => id}
      renderItem={({ item }) => renderOffer(item)}
      contentContainerStyle={styles.list}
      empty={empty}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: space.m, paddingHorizontal: space.page } });
