import { TextField } from '@/components/ui/TextField';
import { latinDigits } from '@/platform/keyboard';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { isTypable } from './prices';

interface Props {
  /** For screen readers. Other users see a text above the field. */
  label: string;
  value: string;
  onChange: (value: string) => void;
  placeholder?: string;
  autoFocus?: boolean;
  disabled?: boolean;
}

/** Accepts invalid amounts such as "1,000", so check the value before sending it. */
export const PriceField = ({ label, value, onChange, ...field }: Props) => (
  <TextField
    accessibilityLabel={label}
    keyboardType="decimal-pad"
    inputMode="decimal"
    placeholder="0.00"
    maxLength={8}
    before={<Text style={texts.figure}>$</Text>}
    value={value}
    onChangeText={(typed) => {
      // Pasted text may begin or end with a space.
      const text = latinDigits(typed).trim();
      if (isTypable(text)) onChange(text);
    }}
    {...field}
  />
);
