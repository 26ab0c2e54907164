import { useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import { typedCode } from '@/platform/keyboard';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TextInput } from '@/theme/TextInput';

interface Props {
  /** Called on every change, with the code as entered so far. */
  onChange: (code: string) => void;
  onSubmitEditing?: () => void;
  accessibilityLabel: string;
  keyboardType?: KeyboardTypeOptions;
  autoFocus?: boolean;
  focusColor?: string;
  testID?: string;
}

const BOXES = ['1', '2', '3', '4', '5', '6'];

/**
 * A single transparent text field covers the boxes, so that pasting, deleting and the phone's suggestion of the code
 * work as usual.
 */
export function CodeInput({
  onChange,
  onSubmitEditing,
  accessibilityLabel,
  keyboardType = 'number-pad',
  autoFocus = true,
  focusColor = colors.inactive60,
  testID,
}: Props) {
  const [code, setCode] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  const next = Math.min(code.length, BOXES.length - 1);

  const change = (text: string) => {
    const typed = typedCode(text).slice(0, BOXES.length);
    setCode(typed);
    onChange(typed);
  };

  return (
    <View style={styles.row}>
      {BOXES.map((box, index) => (
        <View
          key={box}
          // Screen readers read the text field instead.
          aria-hidden
          style={[styles.box, isFocused && index === next && { borderWidth: 2, borderColor: focusColor }]}
        >
          <Text style={styles.character}>{code[index]}</Text>
        </View>
      ))}
      <TextInput
        value={code}
        onChangeText={change}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        autoFocus={autoFocus}
        onSubmitEditing={onSubmitEditing}
        returnKeyType="go"
        keyboardType={keyboardType}
        autoComplete="one-time-code"
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        caretHidden
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: space.s },
  box: {
    flex: 1,
    maxWidth: 44,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.lightPurple,
    borderRadius: 10,
    backgroundColor: colors.darkPurple,
  },
  character: texts.largeFigure,
  // Only the colors are transparent. With `opacity: 0`, the field would get no touches on iOS.
  field: {
    ...StyleSheet.absoluteFill,
    color: colors.transparent,
    backgroundColor: colors.transparent,
  },
});
