/*
 * Draws the address form, with one labelled text field for each entry of `FIELDS`. It holds no
 * state: an edit is passed up as a whole new form, and the parent decides which fields to mark as
 * missing.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextField } from '@/components/ui/TextField';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { TextInputHandle } from '@/theme/TextInput';
import { type AddressForm, FIELDS, type FieldName } from './address';

/**
 * The parent uses these to focus a field, and each field uses them to find the one that follows
 * it.
 */
export type FieldRefs = Record<FieldName, RefObject<TextInputHandle | null>>;

interface Props {
  form: AddressForm;
  onChange: (form: AddressForm) => void;
  missing: readonly FieldName[];
  refs: FieldRefs;
}

export function AddressFields({ form, onChange, missing, refs }: Props) {
  return (
    <View style={styles.form}>
      {FIELDS.map(({ name, label, placeholder, ...purpose }, index) => {
        // For 'email' this is 'fullname'. After the last field, 'postalcode', it is undefined, so
        // that field gets no successor.
        const next = FIELDS[index + 1]?.name;
        const isMissing = missing.includes(name);
        return (
          <View key={name}>
            <Text style={[styles.label, isMissing && styles.missingLabel]}>{label}</Text>
            <TextField
              ref={refs[name]}
              next={next && refs[next]}
              accessibilityLabel={label}
              placeholder={placeholder}
              autoCapitalize={name === 'email' ? 'none' : 'words'}
              {...purpose}
              value={form[name] ?? ''}
              onChangeText={(text) => onChange({ ...form, [name]: text })}
              style={[styles.field, isMissing && styles.missing]}
            />
          </View>
        );
      })}
    </View>
  );
}

/**
 * Fields have a border even when nothing is wrong, only a transparent one. Marking a field
 * therefore changes its colour but not its size.
 */
const styles = StyleSheet.create({
  form: { gap: space.m },
  label: { ...texts.note, marginBottom: space.xs },
  missingLabel: { color: colors.negative },
  field: { borderWidth: 1, borderColor: colors.transparent, borderRadius: corner.round },
  missing: { borderColor: colors.negative },
});
