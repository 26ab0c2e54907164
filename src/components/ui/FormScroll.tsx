import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';

interface Props {
  children: ReactNode;
  /** Style of the content, which is at least as high as the visible area. */
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * A scroll view for forms. It keeps the focused text field above the keyboard: iOS scrolls to the field by itself, and
 * Android does once `AboveKeyboard` has made the view shorter.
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

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
