import challengeIcon from '@assets/images/icons/challenge_icon.png';
import { ChatRoom } from '@/components/chat/ChatRoom';
import type { Room } from '@/components/chat/createChatSlice';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { sendPvpChallengeModal } from '@/routes/matches';
import { t } from '@/translations/t';
import { gameChat } from './slice';

function roomOf(categoryId: number): Room {
  const category = String(categoryId);
  return { path: `messages/${category}/pvp`, last: 100, section: category, sectionId: 'pvp', category };
}

export default function Chat() {
  const dispatch = useAppDispatch();
  const state = useAppSelector(({ screens }) => screens.game.Chat);
  const categoryId = useCategoryId();

  const onSent = (text: string) => {
    sendEvent('Mobile Trade General Message', '');
    const mention = gameChat.mention(text);
    if (mention) dispatch(mention);
  };

  return (
    <ChatRoom
      chat={gameChat}
      state={state}
      room={roomOf(categoryId)}
      action={{
        icon: challengeIcon,
        label: t('button_pvpChallenge', 'CHALLENGE'),
        onPress: ({ _id: id, name: username, avatar, group }) =>
          sendPvpChallengeModal({ id, username, avatar, group }),
      }}
      onSent={onSent}
    />
  );
}
