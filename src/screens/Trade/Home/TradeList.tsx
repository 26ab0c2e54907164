/*
 * Lists the user's trades in one direction. One query holds both directions, and `direction`
 * selects the incoming or the outgoing part. Its offers become the rows of a paged list, while its
 * transfer requests are drawn in the header above them, as they need a different row.
 */
import handshakeIcon from '@assets/images/icons/trade_accepted_icon.png';
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useAppSelector } from '@/core/store';
import { useTradesInOut } from '@/data/queryHooks';
import type { Trade } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { space } from '@/theme/scale';
import { InHeader, OutHeader } from '../table/headers';
import { TradeRow } from './TradeRow';
import { TransferRequestRow } from './TransferRequestRow';

export function TradeList({ direction }: { direction: TradeDirection }) {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const trades = useTradesInOut(userId);
  // Before the data arrives, `offers` is undefined and there are no requests. `queryList` gets the
  // query as well as the offers, so the undefined list comes with the query's state.
  const { offers, transferRequests = [] } = trades.data?.[direction === 'in' ? 'incoming' : 'outgoing'] ?? {};
  // The header waits for `trades.data`, so the headings of the two sides don't appear before there
  // is a result.
  return (
    <PagedList
      {...queryList(trades, offers)}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <TradeRow item={item} direction={direction} />}
      ListHeaderComponent={
        trades.data && (
          <>
            <TransferRequests requests={transferRequests} direction={direction} />
            <View style={styles.sides}>
              <InHeader />
              <OutHeader />
            </View>
          </>
        )
      }
      empty={<NoTrades />}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * Gives false for an empty list, which React draws as nothing, so no heading stands alone. The
 * requests are mapped directly and not paged: all of them are rendered with the header.
 */
const TransferRequests = ({ requests, direction }: { requests: Trade[]; direction: TradeDirection }) =>
  requests.length > 0 && (
    <View style={styles.requests}>
      <SectionTitle
        title="TRANSFER REQUESTS"
        titleTranslationKey="label_transferRequests"
        style={styles.heading}
      />
      {requests.map((request) => (
        <TransferRequestRow key={request.id} item={request} direction={direction} />
      ))}
    </View>
  );

const NoTrades = () => (
  <EmptyMessage
    icon={handshakeIcon}
    translate
    messageTranslationKey="label_noTrades"
    message="You have no trades right now"
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.page, paddingTop: space.s },
  requests: { marginBottom: space.m },
  heading: { marginBottom: space.s },
  sides: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: space.s },
});
