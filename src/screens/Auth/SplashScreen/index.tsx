/*
 * Links the session state to the cover: it passes on whether a connection is awaited, and the
 * cover reports through `setHasLogoGone` when the logo has left. Only then may `useLeaveSplash`
 * open the next screen.
 */
import { useEffect, useState } from 'react';
import { resumeApp } from '@/core/session/resumeApp';
import { splashCover } from '@/core/splashCover';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { useLeaveSplash } from './useLeaveSplash';

/** Restores the session after a start or a sign-in. Renders nothing: `SplashCover`, above it, shows the logo. */
export default function SplashScreen({ componentId }: ShownScreenProps<'nuvra.splashScreen'>) {
  const dispatch = useAppDispatch();
  const awaitsConnection = useAppSelector(({ auth }) => auth.awaitsConnection);
  const [hasLogoGone, setHasLogoGone] = useState(false);
  useLeaveSplash({ componentId, isReady: hasLogoGone });

  useEffect(() => {
    dispatch(resumeApp());
  }, [dispatch]);
  // Runs again when `awaitsConnection` changes, so the cover gets the new value.
  useEffect(() => splashCover.set({ awaitsConnection, onLogoGone: setHasLogoGone }), [awaitsConnection]);

  return null;
}
