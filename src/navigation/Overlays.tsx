/*
 * Draws the open overlays from a shared list, later ones above earlier ones, and renders again
 * when that list changes.
 */
import { StyleSheet } from 'react-native';
import { Coverable } from './Coverable';
import { OverlayHost } from './OverlayHost';
import { isBlocking, overlays } from './overlays';
import { ShownScreen } from './ShownScreen';
import { useValue } from './signal';

/** What lies above everything, each overlay over the whole screen. */
export function Overlays() {
  const shown = useValue(overlays);
  // If only the second of three overlays blocks, this is 1 and the first is covered. If none
  // blocks, it is -1 and none is covered.
  const lastBlocking = shown.findLastIndex(isBlocking);
  return shown.map(({ showing, passTouches }, place) => (
    <OverlayHost key={showing.key} passTouches={passTouches}>
      <Coverable
        isCovered={place < lastBlocking}
        style={[StyleSheet.absoluteFill, { backgroundColor: showing.options.get().background }]}
        pointerEvents={passTouches ? 'box-none' : 'auto'}
      >
        <ShownScreen showing={showing} isShown />
      </Coverable>
    </OverlayHost>
  ));
}
