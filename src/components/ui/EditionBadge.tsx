import { colors } from '@/theme/colors';
import { Pill } from './Pill';

interface Props {
  /** Size of the edition. With 0, no badge is shown. */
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
