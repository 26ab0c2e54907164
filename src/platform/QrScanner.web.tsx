import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { TextInput } from '@/theme/TextInput';
import type { QrScannerProps } from './QrScanner';

/** Browsers show a text field instead of the camera: type the code's text and press Enter. */
export function QrScanner({ isReading, onRead, children }: QrScannerProps) {
  const [text, setText] = useState('nuvra://qr/');
  return (
    <View style={styles.fill}>
      {children}
      <TextInput
        accessibilityLabel="QR code"
        editable={isReading}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => onRead(text)}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'flex-end' },
  field: {
    // Small and low enough not to cover `children`.
    height: 44,
    marginBottom: 60,
    marginHorizontal: 40,
    zIndex: 1,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colors.lightestPurple,
    color: colors.white,
    fontSize: 16,
  },
});
