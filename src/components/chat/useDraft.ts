import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import { t } from '@/translations/t';
import type { ChatSlice, Draft, Room } from './createChatSlice';
import { isArrived, type ShownMessage } from './messages';

interface Options {
  chat: ChatSlice;
  room: Room;
  /** What the room holds, newest first. */
  messages: readonly ShownMessage[] | undefined;
  /** What didn't reach it, perhaps after the user had left. */
  returned: readonly Draft[] | undefined;
  onSent: (text: string, history: readonly ShownMessage[]) => void;
}

/** What stands in the field: first what has come back, each in lines of its own, then what has been written since. */
interface Field {
  text: string;
  /** Oldest first. */
  returned: readonly Draft[];
}

const EMPTY: Field = { text: '', returned: [] };

const linesOf = (drafts: readonly Draft[]) => drafts.map(({ text }) => `${text}\n`).join('');

/** Whoever has changed what came back writes something else. */
const unchanged = ({ text, returned }: Field) => (`${text}\n`.startsWith(linesOf(returned)) ? returned : []);

const writtenSince = (field: Field) => field.text.slice(linesOf(unchanged(field)).length);

const withReturned = (field: Field, returned: readonly Draft[]): Field => ({
  text: `${linesOf(returned)}${writtenSince(field)}`.trimEnd(),
  returned,
});

const withDraft = (field: Field, draft: Draft): Field => {
  const others = unchanged(field);
  const earlier = others.filter(({ createdAt }) => createdAt < draft.createdAt);
  const later = others.filter(({ createdAt }) => createdAt > draft.createdAt);
  return withReturned(field, [...earlier, draft, ...later]);
};

/** The text being written. What doesn't reach the room comes back, and is sent again as the same messages. */
export function useDraft({ chat, room, messages = [], returned, onSent }: Options) {
  const dispatch = useAppDispatch();
  const [field, setField] = useState(EMPTY);
  const shown = useRef(messages);
  useEffect(() => {
    shown.current = messages;
  });

  useEffect(() => {
    if (!returned) return;
    setField((since) => returned.reduce(withDraft, since));
    dispatch(chat.actions.DRAFTS_TAKEN(room.path));
  }, [dispatch, chat, room.path, returned]);

  const awaited = unchanged(field).filter((draft) => !isArrived(messages, draft));
  // Some have arrived all the same.
  if (awaited.length < unchanged(field).length) setField(withReturned(field, awaited));

  const send = (draft: Draft) => {
    const { text } = draft;
    const outcome = {
      onSent: () => onSent(text, messages),
      onFailed: (reason: string) => {
        // Only its answer was lost.
        if (isArrived(shown.current, draft)) {
          onSent(text, messages);
          return;
        }
        dispatch(chat.actions.RETURN_DRAFT({ path: room.path, draft }));
        const title = t('notification_messageNotSent', 'Your message was not sent');
        dispatch(addNotification({ type: 'error', title, subtitle: reason }));
      },
    };
    dispatch(chat.send(room, draft, outcome));
  };

  return {
    text: field.text,
    onChangeText: (text: string) => setField(({ returned }) => ({ text, returned })),
    onSend: () => {
      const said = { ...field, text: field.text.trim() };
      const news = writtenSince(said).trim();
      const drafts = [...unchanged(said), ...(news === '' ? [] : [{ _id: nanoid(), text: news }])];
      setField(EMPTY);
      // The room orders them by their time.
      const now = Date.now();
      for (const [place, draft] of drafts.entries()) send({ ...draft, createdAt: now + place });
    },
  };
}
