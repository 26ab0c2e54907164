import { type ChatState, createChatSlice } from '@/components/chat/createChatSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'game/Chat': ChatState;
  }
}

export const gameChat = createChatSlice('nuvramobile/screens/game/chat');
