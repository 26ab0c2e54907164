import offerIcon from '@assets/images/icons/buyoffer_icon.png';
import { StyleSheet } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { MarketCounterOffer } from '@/data/records';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { OfferList } from '../Offers/OfferList';
import { OfferRow } from '../Offers/OfferRow';
import { dollars, incomeOf, priceText } from '../prices';
import { acceptOffer, answerKeyOf, declineOffer } from './answerOffer';

export default function Incoming() {
  return (
    <OfferList
      isOutgoing={false}
      renderOffer={(offer) => <IncomingOffer offer={offer} />}
      empty={
        <EmptyMessage
          icon={offerIcon}
          translate
          messageTranslationKey="noIncomingOffers"
          message="No incoming offers"
        />
      }
    />
  );
}

function IncomingOffer({ offer }: { offer: MarketCounterOffer }) {
  const dispatch = useAppDispatch();
  const { busy } = useAppSelector(({ screens }) => screens.market.Incoming);
  const isAccepting = busy.includes(answerKeyOf('accept', offer));
  const isDeclining = busy.includes(answerKeyOf('decline', offer));
  return (
    <OfferRow
      offer={offer}
      otherUser={offer.fromUser}
      label={t('label_offers', 'OFFERS')}
      note={`${t('label_youReceive', 'YOU RECEIVE')} ${dollars(incomeOf(priceText(offer.counterPrice)))}`}
    >
      <PillButton
        look="quietOnPanel"
        label="DECLINE"
        translationKey="button_decline"
        loading={isDeclining}
        disabled={isAccepting}
        onPress={() => dispatch(declineOffer(offer))}
        style={styles.button}
      />
      <PillButton
        look="primary"
        label="ACCEPT OFFER"
        translationKey="label_acceptOffer"
        loading={isAccepting}
        disabled={isDeclining}
        onPress={() => dispatch(acceptOffer(offer))}
        style={styles.button}
      />
    </OfferRow>
  );
}

const styles = StyleSheet.create({ button: { flex: 1, paddingHorizontal: space.s } });
