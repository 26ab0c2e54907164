import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { mergeOptions } from '@/navigation/navigator';
import { colors } from '@/theme/colors';

/** Scroll position from which the top bar shows the name, in points. */
const BAR_THRESHOLD = 16;

/** Shows a name in the screen's top bar once the list below has been scrolled. Returns the list's `onScroll`. */
export function useNameInBar(componentId: string, name: string) {
  const isInBar = useRef(false);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isBehindBar = nativeEvent.contentOffset.y > BAR_THRESHOLD;
    if (isBehindBar === isInBar.current) return;
    isInBar.current = isBehindBar;
    const topBar = isBehindBar
      ? { title: name.toUpperCase(), background: colors.darkerPurple }
      : { title: '', background: colors.transparent };
    mergeOptions(componentId, { topBar });
  };
}
