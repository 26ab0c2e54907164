import { colors } from '@/theme/colors';
import { Pill } from './Pill';
import { tierName } from './tierName';

interface Props {
  /** The tier of a card or the rarity of a sticker, as sent by the service. */
  tier: string;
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
