import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import type { ShownMessage } from './messages';

/** Points from the end within which somebody reads the newest message. */
const NEAR_END = 60;

/** For the list of messages: whoever reads the newest one goes on doing so until they scroll up. */
export function useNewestInSight(messages: readonly ShownMessage[] | undefined, userId: number | undefined) {
  const ref = useRef<FlashListRef<ShownMessage>>(null);
  const isAtEnd = useRef(true);
  const last = useRef({ offset: 0, height: 0 });
  const stayAtEnd = () => {
    // The list's types take the component for what a ref to it gives.
    const list = ref.current?.getNativeScrollRef() as ScrollViewInstance | null | undefined;
    if (isAtEnd.current) list?.scrollToEnd({ animated: false });
  };

  // What one has just said is to be seen, wherever one was reading.
  const ownNewest = messages?.find(({ user }) => user._id === userId)?._id;
  useEffect(() => {
    if (ownNewest) isAtEnd.current = true;
  }, [ownNewest]);
  useEffect(stayAtEnd, [messages]);

  return {
    ref,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const { offset, height } = last.current;
      last.current = { offset: contentOffset.y, height: contentSize.height };
      const isNearEnd = contentSize.height - contentOffset.y - layoutMeasurement.height < NEAR_END;
      // What comes in moves the list too, but changes its height.
      const hasScrolledUp = contentOffset.y < offset && contentSize.height === height;
      if (isNearEnd || hasScrolledUp) isAtEnd.current = isNearEnd;
    },
    // Rows get their true heights only when they are drawn.
    onContentSizeChange: stayAtEnd,
    // The keyboard and a longer text take room from below.
    onLayout: stayAtEnd,
  };
}
