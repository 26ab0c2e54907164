import type { Room } from '@/components/chat/createChatSlice';
import type { ShownMessage } from '@/components/chat/messages';
import { SECOND } from '@/platform/time';

/** The room that everybody of a category shares. */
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

/** The room of the two parties of a trade. */
export const tradeRoom = (tradeId: number): Room => ({
  path: `messages/trade_offer/${tradeId}`,
  section: 'trade_offer',
  sectionId: String(tradeId),
  category: null,
});

const CONVERSATION = 5 * SECOND;

/**
 * Whether the other party should be told of a message. Not while they are talking, and not again before they have
 * answered.
 */
export function isPushDue(
  history: readonly ShownMessage[],
  userId: number | undefined,
  now = Date.now(),
): boolean {
  const [newest] = history;
  if (!newest) return true;
  return history.some(({ user }) => user._id !== userId) && now - newest.createdAt > CONVERSATION;
}
