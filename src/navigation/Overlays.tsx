import { StyleSheet, View } from 'react-native';
import { OverlayHost } from './OverlayHost';
import { overlays } from './overlays';
import { ShownScreen } from './ShownScreen';
import { useValue } from './signal';

/** What lies above everything, each overlay over the whole screen. */
export function Overlays() {
  return useValue(overlays).map(({ showing, passTouches }) => (
    <OverlayHost key={showing.key} passTouches={passTouches}>
      <View
        style={[StyleSheet.absoluteFill, { backgroundColor: showing.options.get().background }]}
        pointerEvents={passTouches ? 'box-none' : 'auto'}
      >
        <ShownScreen showing={showing} isShown />
      </View>
    </OverlayHost>
  ));
}
