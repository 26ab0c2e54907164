import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useMarketCounterOffers } from '@/data/queryHooks';
import type { MarketCounterOffer } from '@/data/records';
import { space } from '@/theme/scale';

interface Props {
  isOutgoing: boolean;
  renderOffer: (offer: MarketCounterOffer) => ReactElement;
  empty: ReactElement;
}

export function OfferList({ isOutgoing, renderOffer, empty }: Props) {
  const offers = useMarketCounterOffers({ self: isOutgoing });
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
