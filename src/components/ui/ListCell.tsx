import type { Ref } from 'react';
import { type LayoutChangeEvent, View, type ViewInstance, type ViewProps } from 'react-native';
import { logInfo } from '@/platform/log';

interface Props extends ViewProps {
  ref?: Ref<ViewInstance>;
  /** The row's position in the list, which `FlashList` passes. */
  index?: number;
}

/**
 * Use this as the `CellRendererComponent` of a `FlashList` that can become shorter. If a removed row still reports
 * its size, the list throws an error, which would crash the app.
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
