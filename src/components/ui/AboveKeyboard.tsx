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
   * Set this if a text field is fixed to the bottom of the screen, as in a chat. Otherwise this component does nothing
   * on iPhones: there, scroll views with `automaticallyAdjustKeyboardInsets` make room for the keyboard themselves.
   */
  hasBottomInput?: boolean;
}

export function AboveKeyboard({ children, hasBottomInput = false }: Props) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const frame = useRef<ViewInstance>(null);
  // Distance from the top of the window to this component. `KeyboardAvoidingView` doesn't measure it.
  const [top, setTop] = useState(0);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In a sheet on an iPhone, `measureInWindow` ignores the space above the sheet. This view reaches to the bottom of
    // the window, so its top can be calculated from its height.
    if (Platform.OS === 'ios') setTop(height - layout.height);
    else frame.current?.measureInWindow((_, y) => setTop(y));
  };

  return (
    <View ref={frame} onLayout={measure} style={styles.fill}>
      <KeyboardAvoidingView
        behavior="padding"
        enabled={hasBottomInput || Platform.OS === 'android'}
        // A text field at the bottom leaves space for the system's navigation bar or home indicator. The keyboard
        // covers those, so that space isn't needed while it is open.
        keyboardVerticalOffset={hasBottomInput ? top - bottom : top}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
