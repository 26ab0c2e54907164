/*
 * Creates the trade chat's slice under the trades prefix and types its state.
 */
import { type ChatState, createChatSlice } from '@/components/chat/createChatSlice';
import { TRADES_PREFIX } from '../Home/slice';

declare module '@/core/state' {
  interface ScreenStates {
    'trade/Chat': ChatState;
  }
}

export const tradeChat = createChatSlice(TRADES_PREFIX);
