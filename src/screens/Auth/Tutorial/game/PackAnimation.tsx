import { useState } from 'react';
import type { ShownScreenProps } from '@/navigation/types';
import PackAnimationStep from '../steps/PackAnimation';
import { useGameAssets } from './gameAssets';

export default function PackAnimation(
  props: ShownScreenProps<'nuvra.auth.onboarding.csgo.CsgoPackAnimation'>,
) {
  const assets = useGameAssets();
  // If the settings arrive late, don't replace a video that is already playing.
  const [video] = useState(assets.video);
  return <PackAnimationStep {...props} script={{ flow: 'game', video, canSkipVideo: false }} />;
}
