import { StyleSheet } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { MarketCounterOffer } from '@/data/records';
import { t } from '@/translations/t';
import { OfferList } from '../Offers/OfferList';
import { OfferRow } from '../Offers/OfferRow';
import { incomeOf } from '../prices';
import { acceptOffer, declineOffer } from './answerOffer';

/** What buyers offer for the user's listings. */
export default function Incoming() {
  return (
    <OfferList
      isMaker={false}
      renderOffer={(offer) => <IncomingOffer offer={offer} />}
      empty={<EmptyMessage translate messageTranslationKey="noIncomingOffers" message="No incoming offers" />}
    />
  );
}

function IncomingOffer({ offer }: { offer: MarketCounterOffer }) {
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector(({ screens }) => screens.market.Incoming.busy.includes(offer.id));
  return (
    <OfferRow
      offer={offer}
      other={offer.fromUser}
      label={t('label_offers', 'OFFERS')}
      note={`${t('label_youReceive', 'YOU RECEIVE')} $${incomeOf(offer.counterPrice.toFixed(2))}`}
    >
      <PillButton
        look="quietOnPanel"
        label="DECLINE"
        translationKey="button_decline"
        disabled={isBusy}
        onPress={() => dispatch(declineOffer(offer))}
        style={styles.button}
      />
      <PillButton
        look="primary"
        label="ACCEPT OFFER"
        translationKey="label_acceptOffer"
        loading={isBusy}
        onPress={() => dispatch(acceptOffer(offer))}
        style={styles.button}
      />
    </OfferRow>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
