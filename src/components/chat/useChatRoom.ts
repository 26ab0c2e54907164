import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { type ListenedRoom, listenToRoom } from '@/platform/chatRooms';
import type { ChatSlice } from './createChatSlice';

/** Keeps a slice's messages up to date with a room, while the screen is there. Tells whether it is cut off. */
export function useChatRoom({ actions }: Pick<ChatSlice, 'actions'>, { path, last }: ListenedRoom): boolean {
  const dispatch = useAppDispatch();
  const jwt = useAppSelector(({ auth }) => auth.jwt);
  const [isCutOff, setIsCutOff] = useState(false);
  // A renewed token needs no new connection.
  const isSignedIn = Boolean(jwt);
  useEffect(() => {
    if (!jwt) return;
    return listenToRoom({
      path,
      last,
      jwt,
      onMessages: (messages) => dispatch(actions.FETCHED_FIREBASE({ path, messages })),
      onStatus: (status) => setIsCutOff(status !== 'connected'),
    });
  }, [dispatch, actions, isSignedIn, path, last]);
  return isCutOff;
}
