import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import type { ShownMessage } from './messages';

/** The list counts as scrolled to its end if it is less than this many points away from it. */
const NEAR_END = 60;

/** Props that keep the newest message visible when the list changes, until the user scrolls up. */
export function useStickToEnd(messages: readonly ShownMessage[] | undefined, userId: number | undefined) {
  const ref = useRef<FlashListRef<ShownMessage>>(null);
  const isAtEnd = useRef(true);
  const last = useRef({ offset: 0, height: 0 });
  const stayAtEnd = () => {
    // The list's types are wrong: they declare the component here, instead of its instance.
    const list = ref.current?.getNativeScrollRef() as ScrollViewInstance | null | undefined;
    if (isAtEnd.current) list?.scrollToEnd({ animated: false });
  };

  // When the user has sent a message, scroll down to it, even if the user had scrolled up before.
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
      // New messages can also change the scroll position, but then the height changes too.
      const hasScrolledUp = contentOffset.y < offset && contentSize.height === height;
      if (isNearEnd || hasScrolledUp) isAtEnd.current = isNearEnd;
    },
    // Rows get their real height only when they are rendered, so scroll to the end again.
    onContentSizeChange: stayAtEnd,
    // The list gets shorter when the keyboard opens or the message field grows.
    onLayout: stayAtEnd,
  };
}
