import type { ReactNode, Ref } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';

interface Props extends Pick<ViewProps, 'style' | 'pointerEvents'> {
  /** Out of reach for now: a blocking overlay lies above, or it is out of sight. */
  isCovered: boolean;
  ref?: Ref<ViewInstance>;
  children: ReactNode;
}

/** What touches can't reach, screen readers don't reach either, nor in the browser the keyboard. */
export function Coverable({ isCovered, ...rest }: Props) {
  // Phones don't know this property, and the browser wants it beside the other.
  const browserOnly = { inert: isCovered };
  return (
    // Without `collapsable` phones would add and remove this view, and move all that it holds each time.
    <View {...rest} {...browserOnly} aria-hidden={isCovered} collapsable={false} />
  );
}
