import offerIcon from '@assets/images/icons/buyoffer_icon.png';
import { StyleSheet } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { MarketCounterOffer } from '@/data/records';
import { t } from '@/translations/t';
import { OfferList } from '../Offers/OfferList';
import { OfferRow } from '../Offers/OfferRow';
import { withdrawOffer } from './withdrawOffer';

export default function Outgoing() {
  return (
    <OfferList
      isOutgoing
      renderOffer={(offer) => <OutgoingOffer offer={offer} />}
      empty={
        <EmptyMessage
          icon={offerIcon}
          translate
          messageTranslationKey="noOutgoingOffers"
          message="No outgoing offers"
        />
      }
    />
  );
}

function OutgoingOffer({ offer }: { offer: MarketCounterOffer }) {
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector(({ screens }) => screens.market.Outgoing.busy.includes(offer.id));
  return (
    <OfferRow offer={offer} otherUser={offer.toUser} label={t('label_youOffered', 'YOU OFFERED')}>
      <PillButton
        look="quietOnPanel"
        label="WITHDRAW OFFER"
        translationKey="button_withdrawOffer"
        loading={isBusy}
        onPress={() => dispatch(withdrawOffer(offer))}
        style={styles.button}
      />
    </OfferRow>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
