/*
 * Places a player's portrait on a 2019 card. `framingOf` derives the pose and the cropping from
 * the treatment, and `Portrait2019` looks up the image's size for that pose. If the portrait is
 * cropped, the image goes into a view for the requested opening, otherwise it is returned bare.
 */
import { View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Treatment } from '@/data/records';
import { scaledStyles } from '../scaledStyles';
import type { BlockStyle } from '../textStyles';
import type { FaceContent } from './content';

/** The area that a portrait is cropped to: the upper part of the card, or its full height. `open` doesn't crop it. */
type Opening = 'window' | 'card' | 'open';

const BARE_TIERS = ['Legendary Roles', 'Limited Editions'];

/** `isCropped` cuts off everything outside of the `Opening`. */
export function framingOf({ designation, variation, tier, gameSide }: Treatment): {
  isCropped: boolean;
  pose: 'team' | 'straight' | 'left';
} {
  // This has to come before the check of the tier: a `Team` treatment in `Legendary Roles` is
  // still cropped.
  if (designation === 'Team' || variation === 'full_2019_both') return { isCropped: true, pose: 'team' };
  if (BARE_TIERS.includes(tier) || tier === 'Onboarding') return { isCropped: false, pose: 'straight' };
  return { isCropped: true, pose: gameSide === 'T' ? 'left' : 'straight' };
}

export function Portrait2019({ content, opening }: { content: FaceContent; opening: Opening }) {
  const { treatment } = content.template;
  const styles = sheet(content.baseRatio);
  const isPlain = opening === 'window';
  // With the other fields blank, only `gameSide` counts in a window: the portrait is cropped, and
  // the pose is `left` for `T` and `straight` for anything else.
  const { isCropped, pose } = isPlain
    ? framingOf({ ...treatment, designation: '', variation: '', tier: '' })
    : framingOf(treatment);
  const image = (
    <PlatformImage
      source={content.images.player('portrait')}
      contentFit="contain"
      style={isPlain ? POSES_IN_WINDOW[pose] : POSES[pose]}
    />
  );
  return isCropped ? <View style={styles[opening]}>{image}</View> : image;
}

const straight: BlockStyle = { width: '100%', height: '100%' };

const POSES: Record<ReturnType<typeof framingOf>['pose'], BlockStyle> = {
  straight,
  left: straight,
  team: { width: '125%', height: '75%', marginLeft: '-30%', marginTop: '15%' },
};

/**
 * The pose `team` can't occur in a window, but the type requires an entry for it.
 */
const POSES_IN_WINDOW: typeof POSES = {
  straight: { width: '110%', height: '100%', marginLeft: '13.5%' },
  left: { width: '110%', height: '100%', marginLeft: '-24%' },
  team: straight,
};

/**
 * `open` has no `overflow: 'hidden'`, so its view doesn't cut anything off.
 */
const sheet = scaledStyles((fraction) => ({
  window: {
    position: 'absolute',
    top: '4.25%',
    left: '6.25%',
    right: '6.25%',
    height: fraction(3.8),
    overflow: 'hidden',
  },
  card: {
    position: 'absolute',
    top: 0,
    left: '6%',
    right: '6%',
    height: '100%',
    overflow: 'hidden',
  },
  open: { width: '100%', height: '100%' },
}));
