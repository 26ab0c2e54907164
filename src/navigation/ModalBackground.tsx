/*
 * Wraps a modal's content in its entrance movement and adjusts the safe area that the content
 * sees.
 */
import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenEntrance } from './ScreenEntrance';
import type { ModalLayout } from './types';

interface Props extends Pick<ModalLayout, 'presentation' | 'animation'> {
  children: ReactNode;
}

export function ModalBackground({ presentation = 'sheet', animation = 'default', children }: Props) {
  const insets = useSafeAreaInsets();
  // An iOS sheet starts beneath the status bar, so the top inset would leave a gap: top 59 and
  // bottom 34 become 0 and 34. Otherwise the insets stay as they are.
  const isBelowClock = presentation === 'sheet' && Platform.OS === 'ios';
  return (
    <SafeAreaInsetsContext value={isBelowClock ? { ...insets, top: 0 } : insets}>
      <ScreenEntrance
        move={animation === 'default' ? 'rise' : animation}
        isSeeThrough={presentation === 'overFullScreen'}
      >
        {children}
      </ScreenEntrance>
    </SafeAreaInsetsContext>
  );
}
