import type { ChatMessage } from '@/data/records/trades';
import { CHAT_DATABASE_URL } from './config';
import { watchDatabase } from './database';
import { logError } from './log';
import { keepConnected, type SocketStatus } from './serviceSocket';

export interface ListenedRoom {
  /** 'messages/1/trading'. */
  path: string;
  /** Only so many of the latest messages; all by default. */
  last?: number;
}

interface Options extends ListenedRoom {
  jwt: string;
  /** Gets the whole selection, oldest first: at once, and after every change of the room. */
  onMessages: (messages: ChatMessage[]) => void;
  onStatus?: (status: SocketStatus) => void;
}

/** Listens to one room until the operation that it gives is called. */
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
