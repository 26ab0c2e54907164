import type { Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewInstance, type ViewProps } from 'react-native';
import { logInfo } from '@/platform/log';

interface Props extends ViewProps {
  ref?: Ref<ViewInstance>;
  /** Told by the list; a view knows no such thing. */
  index?: number;
}

/**
 * For a FlashList's `CellRendererComponent`: the list throws when it hears of a row's size after it has become
 * shorter, and that would end the app.
 */
export function ListCell({ onLayout, index, ...view }: Props) {
  const measure = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event);
    } catch (error) {
      logInfo(`Row ${index} had gone before its size came: ${error}`);
    }
  };
  return <View {...view} onLayout={measure} />;
}
