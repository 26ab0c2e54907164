import type { ReactNode, Ref } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';

interface Props extends Pick<ViewProps, 'style' | 'pointerEvents'> {
  isCovered: boolean;
  ref?: Ref<ViewInstance>;
  children: ReactNode;
}

/** Hides covered content from screen readers and, in browsers, from the keyboard. */
export function Coverable({ isCovered, ...rest }: Props) {
  // React Native's types don't know `inert`. Browsers need it in addition to `aria-hidden`.
  const browserOnly = { inert: isCovered };
  return (
    // Without `collapsable={false}`, phones would add or remove this native view, and reattach all its content,
    // whenever `isCovered` changes.
    <View {...rest} {...browserOnly} aria-hidden={isCovered} collapsable={false} />
  );
}
