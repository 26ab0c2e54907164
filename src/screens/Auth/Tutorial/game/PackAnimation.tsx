import { useState } from 'react';
import type { ShownScreenProps } from '@/navigation/types';
import Film from '../steps/PackAnimation';
import { useGameLook } from './looks';

export default function PackAnimation(
  props: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoPackAnimation'>,
) {
  const look = useGameLook();
  // Settings that come late change no film that runs.
  const [film] = useState(look.film);
  return <Film {...props} script={{ flow: 'game', film, canSkipFilm: false }} />;
}
