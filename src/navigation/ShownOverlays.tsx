import { StyleSheet } from 'react-native';
import { Coverable } from './Coverable';
import { useValue } from './emitter';
import { OverlayHost } from './OverlayHost';
import { isBlocking, overlays } from './overlays';
import { ShownScreen } from './ShownScreen';

/** What lies above everything, each overlay over the whole screen. */
export function ShownOverlays() {
  const shown = useValue(overlays);
  const questions = shown.filter(isBlocking);
  const lastQuestion = questions.at(-1);
  // A question that comes after a notice must not hide it, nor the next one, which may tell why an answer failed.
  const inOrder = [...questions, ...shown.filter((overlay) => !isBlocking(overlay))];
  return inOrder.map((overlay) => {
    const { showing, passTouches } = overlay;
    return (
      <OverlayHost key={showing.key} passTouches={passTouches} lastQuestion={lastQuestion?.showing.key}>
        <Coverable
          isCovered={!passTouches && overlay !== lastQuestion}
          style={[StyleSheet.absoluteFill, { backgroundColor: showing.options.get().background }]}
          pointerEvents={passTouches ? 'box-none' : 'auto'}
        >
          <ShownScreen showing={showing} isShown />
        </Coverable>
      </OverlayHost>
    );
  });
}
