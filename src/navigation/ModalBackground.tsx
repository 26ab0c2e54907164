import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Arrival } from './Arrival';
import type { ModalLayout } from './types';

interface Props extends Pick<ModalLayout, 'presentation' | 'animation'> {
  children: ReactNode;
}

/** What a modal's stack stands on. */
export function ModalBackground({ presentation = 'sheet', animation = 'default', children }: Props) {
  const insets = useSafeAreaInsets();
  // An iPhone's sheet begins below the clock.
  const isBelowClock = presentation === 'sheet' && Platform.OS === 'ios';
  return (
    <SafeAreaInsetsContext value={isBelowClock ? { ...insets, top: 0 } : insets}>
      <Arrival
        move={animation === 'default' ? 'rise' : animation}
        isSeeThrough={presentation === 'overFullScreen'}
      >
        {children}
      </Arrival>
    </SafeAreaInsetsContext>
  );
}
