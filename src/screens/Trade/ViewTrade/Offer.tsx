/*
 * Shows a trade between two users with the answers open to the signed-in one: withdrawing their
 * own offer, or declining or accepting the partner's. Each answer first goes through a
 * confirmation from the routes, whose callback sends the matching action from the slice. `useSend`
 * provides both the sending function and the flag that holds the buttons back meanwhile.
 * `TradeView` draws the items themselves.
 */
import chatIcon from '@assets/images/icons/chat_icon.png';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Trade } from '@/data/records';
import { confirmAcceptTrade, confirmDeclineTrade, confirmWithdrawTrade, openTradeChat } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { t } from '@/translations/t';
import { PartnerRow } from '../table/PartnerRow';
import { useCloseTrade } from '../useCloseTrade';
import { useSend } from '../useSend';
import { acceptOffer, declineOffer } from './slice';
import { TradeView } from './TradeView';

interface Props {
  componentId: string;
  trade: Trade;
  /** The signed-in user. */
  userId: number;
}

export function Offer({ componentId, trade: { id: tradeId, status, user1, user2 }, userId }: Props) {
  const { bottom } = useSafeAreaInsets();
  // One flag covers all the answers. While it is set, the accept or withdraw button shows that it
  // is loading and the decline button is disabled.
  const { isSending, send } = useSend('ViewTrade');
  // `user1` counts as the side that made the offer, which is why only that user gets the withdraw
  // button.
  const isOwn = user1.id === userId;
  // Puts the signed-in user first, whichever side they are on. With `user1` 5 and `user2` 8, user
  // 8 sees themselves as `user` and 5 as `partner`. An id that matches neither is treated as
  // `user2`.
  const [user, partner] = isOwn ? [user1, user2] : [user2, user1];
  // The part that all the answers share. `close` comes from a hook, so it has to be created here
  // on each render and not inside a press handler.
  const answer = { tradeId, userId, close: useCloseTrade(componentId) };

  return (
    <View style={styles.page}>
      <TradeView
        user={user}
        partner={partner}
        hasEnded={status !== 'open'}
        header={
          <DebouncedButton
            accessibilityLabel={`${t('screenTitle_tradeChat', 'Trade Chat')}, ${partner.username}`}
            onPress={() => openTradeChat(componentId, tradeId)}
          >
            <PartnerRow partner={partner} title={t('label_tradingWith', 'You are trading with')}>
              <View style={styles.chat}>
                <PlatformImage source={chatIcon} tintColor={colors.white} style={styles.chatIcon} />
              </View>
            </PartnerRow>
          </DebouncedButton>
        }
      />
      <View style={[styles.buttons, { paddingBottom: space.m + bottom }]}>
        {isOwn ? (
          <PillButton
            label="WITHDRAW OFFER"
            translationKey="button_withdrawOffer"
            loading={isSending}
            onPress={() =>
              confirmWithdrawTrade({
                // Withdrawing goes through the same action as declining; `withdrawing` is what
                // sets it apart.
                withdrawTrade: () => send(declineOffer({ ...answer, withdrawing: true })),
              })
            }
            style={[styles.button, styles.refusing]}
          />
        ) : (
          <>
            <PillButton
              label="DECLINE"
              translationKey="button_decline"
              disabled={isSending}
              onPress={() =>
                confirmDeclineTrade({
                  // The message comes from the confirmation and is added to the shared part of the
                  // answer.
                  declineTrade: ({ message }) => send(declineOffer({ ...answer, message })),
                })
              }
              style={[styles.button, styles.refusing]}
            />
            <PillButton
              look="success"
              label="ACCEPT OFFER"
              translationKey="button_acceptOffer"
              loading={isSending}
              onPress={() => confirmAcceptTrade({ acceptTrade: () => send(acceptOffer(answer)) })}
              style={styles.wideButton}
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * In the row with two buttons, `wideButton` takes 1.5 shares of the free width to the one share of
 * `button`, so accepting gets more room than declining.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  chat: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  chatIcon: { width: 18, height: 18 },
  buttons: { flexDirection: 'row', gap: space.m, paddingTop: space.m, paddingHorizontal: space.page },
  button: { flex: 1, paddingHorizontal: space.xs },
  wideButton: { flex: 1.5, paddingHorizontal: space.s },
  refusing: { backgroundColor: colors.negative },
});
