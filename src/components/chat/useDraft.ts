import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import { t } from '@/translations/t';
import type { ChatSlice, Draft, Room } from './createChatSlice';
import { hasArrived, type ShownMessage } from './messages';

interface Options {
  chat: ChatSlice;
  room: Room;
  /** Newest first. */
  messages: readonly ShownMessage[] | undefined;
  /** Messages that couldn't be sent. Some may have failed after the user had left the screen. */
  unsent: readonly Draft[] | undefined;
  onSent: (text: string, history: readonly ShownMessage[]) => void;
}

/** The content of the text field: first the messages that couldn't be sent, each on a new line, then the new text. */
interface Field {
  text: string;
  /** Messages that couldn't be sent, oldest first. */
  unsent: readonly Draft[];
}

const EMPTY: Field = { text: '', unsent: [] };

const linesOf = (drafts: readonly Draft[]) => drafts.map(({ text }) => `${text}\n`).join('');

/**
 * The unsent messages in the field. If the user has edited them, there are none: all of the text is then a new message.
 */
const unsentIn = ({ text, unsent }: Field) => (`${text}\n`.startsWith(linesOf(unsent)) ? unsent : []);

const newTextIn = (field: Field) => field.text.slice(linesOf(unsentIn(field)).length);

const withUnsent = (field: Field, unsent: readonly Draft[]): Field => ({
  text: `${linesOf(unsent)}${newTextIn(field)}`.trimEnd(),
  unsent,
});

const addUnsent = (field: Field, draft: Draft): Field => {
  const others = unsentIn(field);
  const earlier = others.filter(({ createdAt }) => createdAt < draft.createdAt);
  const later = others.filter(({ createdAt }) => createdAt > draft.createdAt);
  return withUnsent(field, [...earlier, draft, ...later]);
};

/**
 * The text field for a new message. Messages that couldn't be sent return to the field. If the user sends them again
 * unchanged, they keep their ids, so that the chat shows each only once.
 */
export function useDraft({ chat, room, messages = [], unsent, onSent }: Options) {
  const dispatch = useAppDispatch();
  const [field, setField] = useState(EMPTY);
  const latestMessages = useRef(messages);
  useEffect(() => {
    latestMessages.current = messages;
  });

  useEffect(() => {
    if (!unsent) return;
    setField((current) => unsent.reduce(addUnsent, current));
    dispatch(chat.actions.DRAFTS_TAKEN(room.path));
  }, [dispatch, chat, room.path, unsent]);

  const stillUnsent = unsentIn(field).filter((draft) => !hasArrived(messages, draft));
  // Some messages may have arrived after all. Remove them from the field.
  if (stillUnsent.length < unsentIn(field).length) setField(withUnsent(field, stillUnsent));

  const send = (draft: Draft) => {
    const { text } = draft;
    const outcome = {
      onSent: () => onSent(text, messages),
      onFailed: (reason: string) => {
        // A message can arrive even if its response is lost.
        if (hasArrived(latestMessages.current, draft)) {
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
    onChangeText: (text: string) => setField(({ unsent }) => ({ text, unsent })),
    onSend: () => {
      const trimmed = { ...field, text: field.text.trim() };
      const newText = newTextIn(trimmed).trim();
      const drafts = [...unsentIn(trimmed), ...(newText === '' ? [] : [{ _id: nanoid(), text: newText }])];
      setField(EMPTY);
      // Each message gets its own time, because the chat sorts messages that arrive together by time.
      const now = Date.now();
      for (const [index, draft] of drafts.entries()) send({ ...draft, createdAt: now + index });
    },
  };
}
