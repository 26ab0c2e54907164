import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { type ListenedRoom, listenToRoom } from '@/platform/chatRooms';
import type { ChatSlice } from './createChatSlice';

/** Loads the messages of a chat room and keeps them up to date. Returns whether the connection is lost. */
export function useChatRoom({ actions }: Pick<ChatSlice, 'actions'>, { path, last }: ListenedRoom): boolean {
  const dispatch = useAppDispatch();
  const jwt = useAppSelector(({ auth }) => auth.jwt);
  const [isDisconnected, setIsDisconnected] = useState(false);
  // The effect below depends on this instead of the token, so that renewing the token doesn't reconnect.
  const isSignedIn = Boolean(jwt);
  useEffect(() => {
    if (!jwt) return;
    return listenToRoom({
      path,
      last,
      jwt,
      onMessages: (messages) => dispatch(actions.FETCHED_FIREBASE({ path, messages })),
      onStatus: (status) => setIsDisconnected(status !== 'connected'),
    });
  }, [dispatch, actions, isSignedIn, path, last]);
  return isDisconnected;
}
