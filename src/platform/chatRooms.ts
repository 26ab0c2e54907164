import type { ChatMessage } from '@/data/records/trades';
import { CHAT_DATABASE_URL } from './config';
import { watchDatabase } from './database';
import { logError } from './log';
import { keepConnected, type SocketStatus } from './serviceSocket';

export interface ListenedRoom {
  /** Such as 'messages/1/trading'. */
  path: string;
  /** Limits the list to this many of the latest messages. */
  last?: number;
}

interface Options extends ListenedRoom {
  jwt: string;
  /** Called with the whole list, oldest first: once after connecting, and again whenever the room changes. */
  onMessages: (messages: ChatMessage[]) => void;
  onStatus?: (status: SocketStatus) => void;
}

export function listenToRoom({ path, last, jwt, onMessages, onStatus }: Options): () => void {
  if (CHAT_DATABASE_URL) {
    const onEntries = (entries: unknown[]) => onMessages(entries as ChatMessage[]);
    return watchDatabase({ url: `${CHAT_DATABASE_URL}/${path}.json`, last, onEntries, onStatus });
  }
  return keepConnected({
    path: 'rooms',
    jwt,
    request: { path, last },
    onFrame: (frame) => {
      if (Array.isArray(frame)) onMessages(frame);
      else logError(`The room "${path}" came as no list of messages`);
    },
    onStatus,
  });
}
