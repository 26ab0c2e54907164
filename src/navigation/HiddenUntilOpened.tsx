import { useIsFocused } from '@react-navigation/native';
import { Activity, type ReactNode, useState } from 'react';

/** Renders a preloaded screen out of sight. Its effects don't run until it is shown. */
export function HiddenUntilOpened({ children }: { children: ReactNode }) {
  const isShown = useIsFocused();
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  return <Activity mode={wasShown ? 'visible' : 'hidden'}>{children}</Activity>;
}
