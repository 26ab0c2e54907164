import { CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { onForeground } from './foreground';
import { openUrl } from './links';

export interface QrScannerProps {
  /** One code is taken each time this turns true; then nothing is read until it does so again. */
  isReading: boolean;
  /** Says whether the text is taken, or another is waited for. */
  onRead: (text: string) => boolean;
  /** Drawn over the camera's picture. */
  children?: ReactNode;
  /** Shown instead while the user doesn't allow the camera, with what asks for it again. */
  whenRefused?: (askAgain: () => void) => ReactNode;
}

/** The camera, filling its parent, as a reader of QR codes. */
export function QrScanner({ isReading, onRead, children, whenRefused }: QrScannerProps) {
  const [permission, requestPermission, readPermission] = useCameraPermissions();
  const isWaiting = useRef(false);

  const isUnasked = permission?.status === 'undetermined';
  useEffect(() => {
    if (isUnasked) requestPermission();
  }, [isUnasked]);

  // The user may come back from the phone's settings.
  const lookAgain = useEffectEvent(readPermission);
  useEffect(() => onForeground(() => lookAgain()), []);

  useEffect(() => {
    isWaiting.current = isReading;
  }, [isReading]);

  /** The camera reports the same code many times a second. */
  const read = (text: string) => {
    if (isWaiting.current) isWaiting.current = !onRead(text);
  };

  if (permission && !permission.granted && !isUnasked) {
    return whenRefused?.(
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
