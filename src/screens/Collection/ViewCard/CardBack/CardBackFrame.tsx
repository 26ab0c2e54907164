import { StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageUrlFromArray } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Treatment } from '@/data/records';
import { colors } from '@/theme/colors';

export interface FrameLook {
  /** Where the background lies, and what it lies on. */
  background: ViewStyle;
  /** Draws the treatment's border over it. */
  hasBorder?: boolean;
}

const rounded = (aspectRatio: number, more?: ViewStyle): FrameLook => ({
  background: { width: '100%', aspectRatio, backgroundColor: colors.darkestPurple, ...more },
});

/** The shapes of the backs. The newer ones are only as high as their cards' fronts. */
export const FRAME_LOOKS = {
  filled: {
    background: { width: '100%', height: '100%', backgroundColor: colors.darkestPurple },
    hasBorder: true,
  },
  // Its border rings the portrait instead.
  blast: { background: { position: 'absolute', top: '1.5%', left: '0.9%', width: '98.2%', height: '96%' } },
  rounded2020: rounded(0.672, {
    borderRadius: 10,
    borderWidth: 5,
    borderColor: '#090909',
    backgroundColor: colors.black,
  }),
  rounded2021: rounded(0.672),
  rounded2022: rounded(0.725),
} satisfies Record<string, FrameLook>;

/** The corners are as round as the front's: this share of the card's width. */
const CORNER = 0.055;

interface Props {
  /** Without its pictures the frame is drawn empty. */
  treatment?: Treatment;
  look: FrameLook;
  /** The card's. */
  width: number;
  /** A height in place of the frame's own, which would stand out behind the card's front. */
  lowerTo?: number;
}

/** The artwork of a card's back. */
export function CardBackFrame({ treatment, look, width, lowerTo }: Props) {
  const contentFit = lowerTo ? 'fill' : 'contain';
  const picture = getImageUrlFromArray(treatment?.images);
  return (
    <View style={styles.frame}>
      <View
        style={[
          styles.background,
          { borderRadius: width * CORNER },
          look.background,
          lowerTo !== undefined && { height: lowerTo, aspectRatio: undefined },
        ]}
      >
        <PlatformImage source={picture('backBackground')} contentFit={contentFit} style={styles.picture} />
      </View>
      {look.hasBorder && (
        <PlatformImage
          source={picture('backBorder')}
          contentFit={contentFit}
          style={[styles.picture, styles.border]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  background: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  border: { position: 'absolute' },
});
