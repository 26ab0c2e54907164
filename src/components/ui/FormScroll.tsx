import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';

interface Props {
  children: ReactNode;
  /** Of the content; it is at least as high as the screen. */
  contentStyle?: StyleProp<ViewStyle>;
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

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
