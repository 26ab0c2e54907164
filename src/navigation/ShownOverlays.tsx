import { StyleSheet } from 'react-native';
import { Coverable } from './Coverable';
import { useValue } from './emitter';
import { OverlayHost } from './OverlayHost';
import { isBlocking, overlays } from './overlays';
import { ShownScreen } from './ShownScreen';

export function ShownOverlays() {
  const shown = useValue(overlays);
  const questions = shown.filter(isBlocking);
  const lastQuestion = questions.at(-1);
  // Keep toasts above dialogs: they may explain why an action in a dialog failed.
  const inOrder = [...questions, ...shown.filter((overlay) => !isBlocking(overlay))];
  return inOrder.map((overlay) => {
    const { instance, passTouches } = overlay;
    return (
      <OverlayHost key={instance.key} passTouches={passTouches} lastQuestion={lastQuestion?.instance.key}>
        <Coverable
          isCovered={!passTouches && overlay !== lastQuestion}
          style={[StyleSheet.absoluteFill, { backgroundColor: instance.options.get().background }]}
          pointerEvents={passTouches ? 'box-none' : 'auto'}
        >
          <ShownScreen instance={instance} isShown />
        </Coverable>
      </OverlayHost>
    );
  });
}
