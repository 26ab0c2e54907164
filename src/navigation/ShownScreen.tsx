import { Suspense, useEffect, useState } from 'react';
import { screenMounted } from './events';
import { registeredScreen } from './registry';
import { ScreenContext } from './screenContext';
import type { Showing } from './showings';

interface Props {
  showing: Showing;
  /** Whether it is the one on top. */
  isShown: boolean;
}

/** A registered screen's component, with its properties and inside what the app puts around every screen. */
export function ShownScreen({ showing, isShown }: Props) {
  // Kept while it is shown: the component that comes in place of its lazy twin would start anew.
  const [registered] = useState(() => registeredScreen(showing.name));
  if (!registered) return null;
  const { Component, wrap } = registered;
  return (
    <ScreenContext value={{ showing, isShown }}>
      <Suspense fallback={null}>
        {wrap(
          <>
            <Component {...showing.props} componentId={showing.id} />
            <Mounted showing={showing} />
          </>,
        )}
      </Suspense>
    </ScreenContext>
  );
}

/** Waits for the same code as the component beside it, so its effect says that the screen is there. */
function Mounted({ showing }: Pick<Props, 'showing'>) {
  useEffect(() => screenMounted(showing), [showing]);
  return null;
}
