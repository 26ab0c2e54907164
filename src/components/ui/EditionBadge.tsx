import { colors } from '@/theme/colors';
import { Pill } from './Pill';

interface Props {
  /** How many were made; nothing is drawn for 0. */
  edition: number;
}

export function EditionBadge({ edition }: Props) {
  if (edition === 0) return null;
  return (
    <Pill
      label={`Edition of ${edition}`}
      color={colors.darkPurple}
      style={{ backgroundColor: colors.white }}
    />
  );
}
