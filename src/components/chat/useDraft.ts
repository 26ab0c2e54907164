import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import { addNotification } from '@/core/notices/slice';
import { useAppDispatch } from '@/core/store';
import { t } from '@/translations/t';
import type { ChatSlice, Draft, Room } from './createChatSlice';
import type { ShownMessage } from './messages';

interface Options {
  chat: ChatSlice;
  room: Room;
  /** What the room holds, newest first. */
  messages: readonly ShownMessage[] | undefined;
  onSent: (text: string, history: readonly ShownMessage[]) => void;
}

/** The text being written. What doesn't reach the room comes back, and is sent again as the same message. */
export function useDraft({ chat, room, messages = [], onSent }: Options) {
  const dispatch = useAppDispatch();
  const [text, onChangeText] = useState('');
  const [failed, setFailed] = useState<Draft>();
  const shown = useRef(messages);
  useEffect(() => {
    shown.current = messages;
  });

  // It has arrived all the same.
  if (failed && messages.some(({ _id }) => _id === failed._id)) {
    setFailed(undefined);
    if (text === failed.text) onChangeText('');
  }

  const onSend = () => {
    const said = text.trim();
    const draft = failed?.text === said ? failed : { _id: nanoid(), text: said };
    onChangeText('');
    const outcome = {
      onSent: () => onSent(said, messages),
      onFailed: (reason: string) => {
        // Only its answer was lost.
        if (shown.current.some(({ _id }) => _id === draft._id)) {
          onSent(said, messages);
          return;
        }
        setFailed(draft);
        // More may have been written meanwhile.
        onChangeText((since) => (since === '' ? said : `${said}\n${since}`));
        const title = t('notification_messageNotSent', 'Your message was not sent');
        dispatch(addNotification({ type: 'error', title, subtitle: reason }));
      },
    };
    dispatch(chat.send(room, draft, outcome));
  };

  return { text, onChangeText, onSend };
}
