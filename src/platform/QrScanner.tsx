import { CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

export interface QrScannerProps {
  /** One code is read each time this turns true; then nothing until it does so again. */
  isReading: boolean;
  onRead: (text: string) => void;
  /** Drawn over the camera's picture. */
  children?: ReactNode;
  /** Shown in the picture's place when the user doesn't allow the camera. */
  whenRefused?: ReactNode;
}

/** The camera, filling its parent, as a reader of QR codes. */
export function QrScanner({ isReading, onRead, children, whenRefused }: QrScannerProps) {
  const [permission, requestPermission] = useCameraPermissions();
  const isWaiting = useRef(false);

  useEffect(() => {
    if (permission && !permission.granted && permission.canAskAgain) requestPermission();
  }, [permission?.granted]);

  useEffect(() => {
    isWaiting.current = isReading;
  }, [isReading]);

  /** The camera reports the same code many times a second. */
  const read = (text: string) => {
    if (!isWaiting.current) return;
    isWaiting.current = false;
    onRead(text);
  };

  return (
    <View style={styles.fill}>
      {permission?.granted && (
        <CameraView
          style={StyleSheet.absoluteFill}
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={({ data }) => read(data)}
        />
      )}
      {permission && !permission.granted && !permission.canAskAgain && whenRefused}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
