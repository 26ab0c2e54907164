import { useEffect, useState } from 'react';
import { resumeApp } from '@/core/session/resumeApp';
import { splashCover } from '@/core/splashCover';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { useLeaveSplash } from './useLeaveSplash';

/** The first screen of every start and sign-in: restores the session. The logo is on the cover that lies over it. */
export default function SplashScreen({ componentId }: ShownScreenProps<'nuvra.splashScreen'>) {
  const dispatch = useAppDispatch();
  const awaitsConnection = useAppSelector(({ auth }) => auth.awaitsConnection);
  const [hasLogoGone, setHasLogoGone] = useState(false);
  useLeaveSplash({ componentId, isReady: hasLogoGone });

  useEffect(() => {
    dispatch(resumeApp());
  }, [dispatch]);
  useEffect(() => splashCover.set({ awaitsConnection, onLogoGone: setHasLogoGone }), [awaitsConnection]);

  return null;
}
