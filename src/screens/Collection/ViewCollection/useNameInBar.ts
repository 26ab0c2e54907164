import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { mergeOptions } from '@/navigation/navigator';
import { colors } from '@/theme/colors';

/** Points that the list moves up before it would show through the bar. */
const UNDER_THE_BAR = 16;

/** For a list's `onScroll`: once the name over the list goes, the screen's transparent bar takes it up. */
export function useNameInBar(componentId: string, name: string) {
  const isInBar = useRef(false);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const goesUnder = nativeEvent.contentOffset.y > UNDER_THE_BAR;
    if (goesUnder === isInBar.current) return;
    isInBar.current = goesUnder;
    const topBar = goesUnder
      ? { title: name.toUpperCase(), background: colors.darkerPurple }
      : { title: '', background: colors.transparent };
    mergeOptions(componentId, { topBar });
  };
}
