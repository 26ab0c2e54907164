import type { Room } from '@/components/chat/createChatSlice';
import type { ShownMessage } from '@/components/chat/messages';
import { SECOND } from '@/platform/time';

export function generalRoom(categoryId: number | undefined): Room {
  const category = categoryId ? String(categoryId) : null;
  return {
    path: `messages/${category ?? 'all'}/trading`,
    last: 100,
    section: 'trading',
    sectionId: null,
    category,
  };
}

export const tradeRoom = (tradeId: number): Room => ({
  path: `messages/trade_offer/${tradeId}`,
  section: 'trade_offer',
  sectionId: String(tradeId),
  category: null,
});

/** After a pause of this length, the other user may no longer be looking at the chat. */
const CONVERSATION_PAUSE = 5 * SECOND;

/**
 * Whether a new message should send the other user a push notification. The first message of a chat does. Later ones
 * only do after a pause, and only if the other user has written something in this chat.
 */
export function isPushDue(
  history: readonly ShownMessage[],
  userId: number | undefined,
  now = Date.now(),
): boolean {
  const [newest] = history;
  if (!newest) return true;
  return history.some(({ user }) => user._id !== userId) && now - newest.createdAt > CONVERSATION_PAUSE;
}
