import { StyleSheet, View, type ViewStyle } from 'react-native';
import { getImageUrlFromArray } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Treatment } from '@/data/records';
import { colors } from '@/theme/colors';

export interface FrameLook {
  background: ViewStyle;
  /** Whether to show the border image of the card's treatment (its design) in front of the background. */
  hasBorder?: boolean;
}

const rounded = (aspectRatio: number, more?: ViewStyle): FrameLook => ({
  background: { width: '100%', aspectRatio, backgroundColor: colors.darkestPurple, ...more },
});

export const FRAME_LOOKS = {
  filled: {
    background: { width: '100%', height: '100%', backgroundColor: colors.darkestPurple },
    hasBorder: true,
  },
  // No border here: `BlastPortrait` uses the border image as a ring around the portrait.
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

/** Corner radius as a share of the card's width, the same as on the front. */
const CORNER_RADIUS = 0.055;

interface Props {
  treatment?: Treatment;
  look: FrameLook;
  width: number;
  /** Replaces the frame's own height if the card's front is shorter. */
  reducedHeight?: number;
}

export function CardBackFrame({ treatment, look, width, reducedHeight }: Props) {
  const contentFit = reducedHeight ? 'fill' : 'contain';
  const imageUrl = getImageUrlFromArray(treatment?.images);
  return (
    <View style={styles.frame}>
      <View
        style={[
          styles.background,
          { borderRadius: width * CORNER_RADIUS },
          look.background,
          reducedHeight !== undefined && { height: reducedHeight, aspectRatio: undefined },
        ]}
      >
        <PlatformImage source={imageUrl('backBackground')} contentFit={contentFit} style={styles.image} />
      </View>
      {look.hasBorder && (
        <PlatformImage
          source={imageUrl('backBorder')}
          contentFit={contentFit}
          style={[styles.image, styles.border]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  background: { overflow: 'hidden' },
  image: { width: '100%', height: '100%' },
  border: { position: 'absolute' },
});
