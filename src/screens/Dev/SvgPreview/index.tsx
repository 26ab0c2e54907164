import { useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { colors } from '@/theme/colors';
import { TextInput } from '@/theme/TextInput';
import { SmallButton } from './SmallButton';
import { SAMPLE_SVG, templateOf } from './sampleCard';

export default function SvgTestComponent() {
  const [svg, setSvg] = useState(SAMPLE_SVG);
  const [mode, setMode] = useState<'SHOW_EDIT' | 'SHOW_PREVIEW'>('SHOW_EDIT');

  if (mode === 'SHOW_PREVIEW') {
    return (
      <View style={styles.preview}>
        <Card card={{ cardTemplate: templateOf(svg) }} />
        <SmallButton label="Edit" onPress={() => setMode('SHOW_EDIT')} />
      </View>
    );
  }
  return (
    <KeyboardAvoidingView style={styles.edit} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
      <TextInput
        accessibilityLabel="SVG"
        multiline
        value={svg}
        onChangeText={setSvg}
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.input}
      />
      <View style={styles.buttons}>
        <SmallButton label="Clear" onPress={() => setSvg('')} />
        <SmallButton label="Preview" onPress={() => setMode('SHOW_PREVIEW')} />
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  edit: { flex: 1 },
  input: { height: '70%', maxHeight: '80%', color: colors.white, textAlignVertical: 'top' },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 16 },
  preview: { flex: 1, alignItems: 'center', gap: 16 },
});
