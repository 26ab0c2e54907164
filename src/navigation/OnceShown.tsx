import { useIsFocused } from '@react-navigation/native';
import { Activity, type ReactNode, useState } from 'react';

/** What is prepared ahead is only drawn, out of sight. Its effects wait until it is first shown. */
export function OnceShown({ children }: { children: ReactNode }) {
  const isShown = useIsFocused();
  const [wasShown, setWasShown] = useState(isShown);
  if (isShown && !wasShown) setWasShown(true);
  return <Activity mode={wasShown ? 'visible' : 'hidden'}>{children}</Activity>;
}
