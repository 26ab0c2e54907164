import { Suspense, useEffect, useState } from 'react';
import { wayBack } from './back';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { screenMounted } from './events';
import { leave } from './navigator';
import { overlays } from './overlays';
import { registeredScreen } from './registry';
import { ScreenContext } from './screenContext';
import type { ScreenInstance } from './screenInstances';

interface Props {
  showing: ScreenInstance;
  /** Whether it is the one on top. */
  isShown: boolean;
}

/** A registered screen's component, with its properties and inside what the app puts around every screen. */
export function ShownScreen({ showing, isShown }: Props) {
  // Kept while it is shown, also when the screens are registered anew.
  const [{ component, load, wrap }] = useState(() => registeredScreen(showing.name));
  const [Component, setComponent] = useState(() => component);
  const LateScreen = useValue(defaults)?.lateScreen;
  const isOverlay = overlays.get().some((overlay) => overlay.showing === showing);
  const onLeave = isOverlay || wayBack.countSteps() > 0 ? () => leave(showing.key) : undefined;

  const content = Component ? (
    <>
      <Component {...showing.props} componentId={showing.key} />
      <Mounted showing={showing} />
    </>
  ) : (
    LateScreen && (
      <LateScreen
        load={async () => {
          const loaded = await load();
          setComponent(() => loaded);
        }}
        onLeave={onLeave}
      />
    )
  );
  return (
    <ScreenContext value={{ showing, isShown }}>
      <Suspense fallback={null}>{wrap(content, onLeave)}</Suspense>
    </ScreenContext>
  );
}

/** Waits for the same texts as the component beside it, so its effect says that the screen is there. */
function Mounted({ showing }: Pick<Props, 'showing'>) {
  useEffect(() => screenMounted(showing), [showing]);
  return null;
}
