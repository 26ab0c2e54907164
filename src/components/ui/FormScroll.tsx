import { type ReactNode, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface Props {
  children: ReactNode;
  /** Of the content; it is at least as high as the screen. */
  contentStyle?: StyleProp<ViewStyle>;
}

/** On Android what it holds ends where the keyboard begins; iOS lets scrolling views make room by themselves. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  // The keyboard tells where it begins in the window, and a top bar may lie above the form.
  const [top, setTop] = useState(0);
  return (
    <View
      ref={frame}
      onLayout={() => frame.current?.measureInWindow((_, y) => setTop(y))}
      style={styles.fill}
    >
      <KeyboardAvoidingView
        behavior="padding"
        enabled={Platform.OS === 'android'}
        keyboardVerticalOffset={top}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

/**
 * The keyboard never covers the field in use: iOS scrolls to it by itself, Android does as soon as the view
 * gets shorter.
 */
export const FormScroll = ({ children, contentStyle }: Props) => (
  <AboveKeyboard>
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, contentStyle]}
    >
      {children}
    </ScrollView>
  </AboveKeyboard>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });
