/*
 * Adds the team's logo and the boxed rating to a layered card, both scaled with the same
 * `baseRatio`.
 */
import { PlatformImage } from '@/components/ui/PlatformImage';
import { RatingBlock } from '../rendered/RatingBlock';
import { scaledStyles } from '../scaledStyles';
import type { FaceContent } from './content';

/**
 * The fragment adds no view of its own, so the logo's offsets are relative to the parent that
 * contains this block.
 */
export function FaceitDetails({ content }: { content: FaceContent }) {
  const { images, baseRatio, rating } = content;
  return (
    <>
      <PlatformImage source={images.team('team_logo')} contentFit="contain" style={sheet(baseRatio).team} />
      <RatingBlock rating={rating} position="box" baseRatio={baseRatio} />
    </>
  );
}

const sheet = scaledStyles((fraction) => ({
  team: {
    position: 'absolute',
    right: '45.5%',
    bottom: '23.5%',
    width: fraction(38),
    aspectRatio: 1,
    zIndex: 3,
  },
}));
