import { Suspense, useEffect, useState } from 'react';
import { backNavigation } from './backNavigation';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { screenMounted } from './events';
import { leave } from './navigator';
import { overlays } from './overlays';
import { registeredScreen } from './registry';
import { ScreenContext } from './screenContext';
import type { ScreenInstance } from './screenInstances';

interface Props {
  instance: ScreenInstance;
  /** What `useIsShown` returns in this screen. */
  isShown: boolean;
}

export function ShownScreen({ instance, isShown }: Props) {
  // Keep the component while the screen is open, even if its id is registered again.
  const [{ component, load, wrap }] = useState(() => registeredScreen(instance.name));
  const [Component, setComponent] = useState(() => component);
  const ScreenLoader = useValue(defaults)?.screenLoader;
  const isOverlay = overlays.get().some((overlay) => overlay.instance === instance);
  const onLeave = isOverlay || backNavigation.countSteps() > 0 ? () => leave(instance.key) : undefined;

  const content = Component ? (
    <>
      <Component {...instance.props} componentId={instance.key} />
      <Mounted instance={instance} />
    </>
  ) : (
    ScreenLoader && (
      <ScreenLoader
        load={async () => {
          const loaded = await load();
          setComponent(() => loaded);
        }}
        onLeave={onLeave}
      />
    )
  );
  return (
    <ScreenContext value={{ instance, isShown }}>
      <Suspense fallback={null}>{wrap(content, onLeave)}</Suspense>
    </ScreenContext>
  );
}

/** Reports that the screen has been mounted. Rendered next to its component, so that both suspend together. */
function Mounted({ instance }: Pick<Props, 'instance'>) {
  useEffect(() => screenMounted(instance), [instance]);
  return null;
}
