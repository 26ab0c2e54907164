/*
 * Shows a colored icon, with a label on request, for users whose `group` is in the table, and
 * nothing for others.
 */
import verifyIcon from '@assets/images/icons/verify_icon.png';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { PlatformImage } from './PlatformImage';

interface Props {
  user: { group?: number | null };
  showLabel?: boolean;
  fontSize?: number;
  iconSize?: number;
}

/**
 * With `unknown` as the key type, a null or missing `group` can be looked up directly and simply
 * finds no entry.
 */
const GROUPS = new Map<unknown, { color: string; label: string }>([
  [1, { color: colors.darkPink, label: 'NUVRA STAFF' }],
  [2, { color: colors.darkGreen, label: 'PRO PLAYER' }],
  [3, { color: colors.twitchPurple, label: 'INFLUENCER' }],
]);

/** The icon and the label have no view around them, so place the badge in a row. */
export function VerifiedBadge({ user, showLabel = false, fontSize = 10, iconSize = 12 }: Props) {
  const group = GROUPS.get(user.group);
  if (!group) return null;
  // Without the visible label, the icon carries its text for screen readers; with it, the icon
  // stays silent, so the text isn't read twice.
  return (
    <>
      <PlatformImage
        source={verifyIcon}
        accessible={!showLabel}
        accessibilityLabel={showLabel ? undefined : group.label}
        tintColor={group.color}
        style={{ width: iconSize, height: iconSize }}
      />
      {showLabel && <Text style={{ color: group.color, fontSize }}>{` ${group.label}`}</Text>}
    </>
  );
}
