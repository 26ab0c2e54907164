import { TextField } from '@/components/ui/TextField';
import { latinDigits } from '@/platform/keyboard';
import { texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { isTypable } from './prices';

interface Props {
  /** For screen readers; what stands beside the field says it to the others. */
  label: string;
  value: string;
  onChange: (value: string) => void;
  /** What stands there until something is typed. */
  placeholder?: string;
  autoFocus?: boolean;
  disabled?: boolean;
}

/** Takes an amount of dollars. Whoever sends it has to see whether it is one. */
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
      // Pasted texts often bring a blank along.
      const text = latinDigits(typed).trim();
      if (isTypable(text)) onChange(text);
    }}
    {...field}
  />
);
