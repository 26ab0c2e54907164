import { type ReactNode, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  type LayoutChangeEvent,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewInstance,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  children: ReactNode;
  /**
   * For what stands under a scrolling view at the screen's lower end, such as a chat's field. Scrolling views make
   * room on iPhones by themselves.
   */
  onIphonesToo?: boolean;
}

/** What it holds ends where the keyboard begins. */
export function AboveKeyboard({ children, onIphonesToo = false }: Props) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const frame = useRef<ViewInstance>(null);
  // The keyboard tells where it begins in the window, and a top bar may lie above this.
  const [top, setTop] = useState(0);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // An iPhone would leave out what lies above a sheet.
    if (Platform.OS === 'ios') setTop(height - layout.height);
    else frame.current?.measureInWindow((_, y) => setTop(y));
  };

  return (
    <View ref={frame} onLayout={measure} style={styles.fill}>
      <KeyboardAvoidingView
        behavior="padding"
        enabled={onIphonesToo || Platform.OS === 'android'}
        // A field at the screen's end keeps clear of the system's bar, which the keyboard covers.
        keyboardVerticalOffset={onIphonesToo ? top - bottom : top}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
