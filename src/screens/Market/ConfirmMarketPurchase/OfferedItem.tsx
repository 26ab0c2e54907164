import { StyleSheet } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { Panel } from '@/components/ui/Panel';
import type { MarketListing } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { ItemSummary } from '../ItemSummary';
import { dollars } from '../prices';

interface Props {
  /** Absent until it has been read. */
  listing: MarketListing | undefined;
  price: number;
}

/** What the buyer gets, from whom, and for how much. */
export const OfferedItem = ({ listing, price }: Props) => (
  <Panel style={styles.panel}>
    {listing ? (
      <ItemSummary item={listing}>
        <Text style={styles.seller}>
          {listing.user.username} · {dollars(price)}
        </Text>
      </ItemSummary>
    ) : (
      <Loader size={24} />
    )}
  </Panel>
);

const styles = StyleSheet.create({
  // As high as with the item, which comes a moment later.
  panel: { minHeight: 120, justifyContent: 'center' },
  seller: { ...texts.note, marginTop: space.xs },
});
