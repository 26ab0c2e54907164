import { CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { onForeground } from './foreground';
import { openUrl } from './links';

export interface QrScannerProps {
  /** Turns the scanner on. It stops at the first accepted code. To read another, set this to false and true again. */
  isReading: boolean;
  /** Return true to accept the code, or false to keep scanning. */
  onRead: (text: string) => boolean;
  /** Rendered on top of the camera image. */
  children?: ReactNode;
  /** Rendered instead of the scanner if the app may not use the camera. `askAgain` asks again or opens the settings. */
  renderWithoutPermission?: (askAgain: () => void) => ReactNode;
}

/** Fills its parent. */
export function QrScanner({ isReading, onRead, children, renderWithoutPermission }: QrScannerProps) {
  const [permission, requestPermission, readPermission] = useCameraPermissions();
  const isWaiting = useRef(false);

  const isUnasked = permission?.status === 'undetermined';
  useEffect(() => {
    if (isUnasked) requestPermission();
  }, [isUnasked]);

  // The user may have changed the permission in the phone's settings.
  const refreshPermission = useEffectEvent(readPermission);
  useEffect(() => onForeground(() => refreshPermission()), []);

  useEffect(() => {
    isWaiting.current = isReading;
  }, [isReading]);

  /** The camera reports the same code many times a second. Stop reading once `onRead` has accepted one. */
  const read = (text: string) => {
    if (isWaiting.current) isWaiting.current = !onRead(text);
  };

  if (permission && !permission.granted && !isUnasked) {
    return renderWithoutPermission?.(
      () => void (permission.canAskAgain ? requestPermission() : openUrl('app-settings:')),
    );
  }
  return (
    <View style={styles.fill}>
      {permission?.granted && (
        <CameraView
          style={StyleSheet.absoluteFill}
          active={isReading}
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={({ data }) => read(data)}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
