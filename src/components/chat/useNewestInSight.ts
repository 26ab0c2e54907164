import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { ShownMessage } from './messages';

/** Points from the end within which somebody reads the newest message. */
const NEAR_END = 60;

/** For the list of messages: keeps its end in sight where the list alone would lose it. */
export function useNewestInSight(newest: ShownMessage | undefined, userId: number | undefined) {
  const ref = useRef<FlashListRef<ShownMessage>>(null);
  const isAtEnd = useRef(true);

  // What one has just said is to be seen, wherever one was reading.
  const ownNewest = newest?.user._id === userId ? newest?._id : undefined;
  useEffect(() => {
    if (ownNewest) void ref.current?.scrollToEnd({ animated: false });
  }, [ownNewest]);

  return {
    ref,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      isAtEnd.current = contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR_END;
    },
    // The keyboard and a longer text take room from below.
    onLayout: () => {
      if (isAtEnd.current) void ref.current?.scrollToEnd({ animated: false });
    },
  };
}
