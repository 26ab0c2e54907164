import type { ComponentType } from 'react';
import { AppSubHeader } from './topBar/AppSubHeader';

/** Puts the app's top bar above the first screen of a tab, which gets its properties as they are. */
export function withAppSubHeader<Props extends object>(Root: ComponentType<Props>) {
  return function TabRoot(props: Props) {
    return (
      <AppSubHeader>
        <Root {...props} />
      </AppSubHeader>
    );
  };
}
