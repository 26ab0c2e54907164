import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';

interface Props {
  children: ReactNode;
  /** For what stands under a scrolling view, such as a chat's field. Scrolling views make room there by themselves. */
  onIphonesToo?: boolean;
}

/** What it holds ends where the keyboard begins. */
export function AboveKeyboard({ children, onIphonesToo = false }: Props) {
  const frame = useRef<View>(null);
  // The keyboard tells where it begins in the window, and a top bar may lie above this.
  const [top, setTop] = useState(0);
  return (
    <View
      ref={frame}
      onLayout={() => frame.current?.measureInWindow((_, y) => setTop(y))}
      style={styles.fill}
    >
      <KeyboardAvoidingView
        behavior="padding"
        enabled={onIphonesToo || Platform.OS === 'android'}
        keyboardVerticalOffset={top}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
