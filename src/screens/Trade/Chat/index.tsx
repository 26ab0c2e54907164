/*
 * Shows one chat screen for two kinds of room: the private chat of a trade, or the general chat of
 * the current category. ChatRoom does the messaging and calls onSent afterwards, which records an
 * analytics event and decides whether to notify anyone.
 */
import tradeIcon from '@assets/images/icons/trade_icon.png';
import { ChatRoom } from '@/components/chat/ChatRoom';
import type { ShownMessage } from '@/components/chat/messages';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { pushCreateTrade } from '@/routes/trade';
import { t } from '@/translations/t';
import { generalRoom, isPushDue, tradeRoom } from './rooms';
import { tradeChat } from './slice';

export default function Chat({
  componentId,
  section,
  sectionId: tradeId,
}: ShownScreenProps<'nuvra.trade.screens.chat'>) {
  const dispatch = useAppDispatch();
  const state = useAppSelector(({ screens }) => screens.trade.Chat);
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const categoryId = useCategoryId();
  // Both props are needed; with just one of them the general room opens.
  const isPrivate = section !== undefined && tradeId !== undefined;

  const onSent = (text: string, history: readonly ShownMessage[]) => {
    if (isPrivate) {
      sendEvent('Mobile Trade Private Message', '');
      // The history must not include the message just sent, or a first message would never find it
      // empty and trigger its push.
      if (isPushDue(history, userId)) dispatch(tradeChat.push({ tradeId }, text));
      return;
    }
    sendEvent('Mobile Trade General Message', '');
    // A text that yields no mention gives nothing to dispatch.
    const mention = tradeChat.mention(text);
    if (mention) dispatch(mention);
  };

  return (
    <ChatRoom
      chat={tradeChat}
      state={state}
      room={isPrivate ? tradeRoom(tradeId) : generalRoom(categoryId)}
      action={{
        icon: tradeIcon,
        label: t('button_sendTrade', 'Trade'),
        onPress: ({ _id: id, name: username, avatar, group }) =>
          pushCreateTrade(componentId, { otherUser: { id, username, avatar, group }, push: true }),
      }}
      onSent={onSent}
    />
  );
}
