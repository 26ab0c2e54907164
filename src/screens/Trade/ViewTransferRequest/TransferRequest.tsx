import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Avatar } from '@/components/shell/Avatar';
import { riseIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import type { Trade } from '@/data/records';
import {
  confirmAcceptTrade,
  confirmDeclineTrade,
  confirmWithdrawTrade,
  type TradeDirection,
} from '@/routes/trade';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { transferParties } from '../transferParties';
import { useCloseTrade } from '../useCloseTrade';
import { useSend } from '../useSend';
import { RequestedCard } from './RequestedCard';
import { acceptOffer, declineOffer } from './slice';

interface Props {
  componentId: string;
  request: Trade;
  /** `in`: the signed-in user owns the card. `out`: they have requested it. */
  direction: TradeDirection;
}

export function TransferRequest({ componentId, request, direction }: Props) {
  const { bottom } = useSafeAreaInsets();
  const { isSending, send } = useSend('ViewTransferRequest');
  const { requester, owner } = transferParties(request);
  const isIn = direction === 'in';
  const otherUser = isIn ? requester : owner;
  const answer = { tradeId: request.id, close: useCloseTrade(componentId) };
  const isTransferRequest = true;

  return (
    <View style={styles.page}>
      <RequestedCard card={owner.cards[0]} />
      <Animated.View style={[styles.otherUser, riseIn(300, 750)]}>
        <Avatar path={otherUser.avatar} size={40} />
        <View style={styles.words}>
          <Text style={texts.label}>
            {isIn ? t('label_requestBy', 'REQUEST BY') : t('label_ownedBy', 'OWNED BY')}
          </Text>
          <Text numberOfLines={1} style={texts.name}>
            {otherUser.username}
          </Text>
        </View>
      </Animated.View>
      {request.status === 'open' ? (
        isIn && (
          <TranslatedText translationKey="label_transferWarning" multiline style={styles.warning}>
            NOTE: This card will leave your account if you accept this transfer request.
          </TranslatedText>
        )
      ) : (
        <TranslatedText translationKey="label_requestEnded" multiline style={styles.ended}>
          This request has ended.
        </TranslatedText>
      )}
      <View style={[styles.buttons, { paddingBottom: space.m + bottom }]}>
        {isIn ? (
          <>
            <PillButton
              look="primary"
              label="DECLINE"
              translationKey="button_decline"
              disabled={isSending}
              onPress={() =>
                confirmDeclineTrade({
                  isTransferRequest,
                  declineTrade: ({ message }) => send(declineOffer({ ...answer, message })),
                })
              }
              style={styles.button}
            />
            <PillButton
              look="success"
              label="ACCEPT"
              translationKey="button_accept"
              loading={isSending}
              onPress={() =>
                confirmAcceptTrade({
                  isTransferRequest,
                  acceptTrade: () => send(acceptOffer(answer)),
                })
              }
              style={styles.button}
            />
          </>
        ) : (
          <PillButton
            label="WITHDRAW"
            translationKey="button_withdraw"
            loading={isSending}
            onPress={() =>
              confirmWithdrawTrade({
                isTransferRequest,
                withdrawTrade: () => send(declineOffer({ ...answer, withdrawing: true })),
              })
            }
            style={styles.button}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: space.m },
  otherUser: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: space.m,
    maxWidth: '90%',
    paddingVertical: space.s,
    paddingLeft: space.s,
    paddingRight: space.page,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  words: { flexShrink: 1 },
  warning: {
    ...texts.body,
    marginHorizontal: space.page,
    padding: space.m,
    borderRadius: corner.inner,
    backgroundColor: colors.darkPink10,
    color: colors.darkPink,
    textAlign: 'center',
  },
  ended: { ...texts.body, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: space.m, paddingHorizontal: space.page },
  button: { flex: 1, paddingHorizontal: space.s },
});
