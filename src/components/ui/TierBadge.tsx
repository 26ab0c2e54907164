import { colors } from '@/theme/colors';
import { Pill } from './Pill';
import { tierName } from './tierName';

interface Props {
  /** A treatment's tier or a sticker's rarity, as the service names it. */
  tier: string;
  /** For tiles, three of which stand side by side. */
  narrow?: boolean;
}

const TIER_COLORS = new Map<string, string>([
  ['uncommon', colors.uncommonTier],
  ['tier 1 superior', colors.superiorTier],
  ['tier 2 epic', colors.epicTier],
  ['tier 3 legendary', colors.legendaryTier],
]);

export function TierBadge({ tier, narrow }: Props) {
  const color = TIER_COLORS.get(tier.toLowerCase()) ?? colors.commonTier;
  return (
    <Pill
      label={tierName(tier)}
      color={color}
      narrow={narrow}
      style={{ borderWidth: 2, borderColor: color }}
    />
  );
}
