import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { faceHeight } from '../scaledStyles';
import type { FaceContent } from './content';
import type { LayeredFamily } from './family';

interface Props {
  family: LayeredFamily;
  content: FaceContent;
  width: number;
  /** Not owned. */
  ghost?: boolean;
}

/** A card put together from pictures, films and words that lie on one another. */
export function LayeredFace({ family, content, width, ghost }: Props) {
  const { baseRatio, template } = content;
  const design = family.designs[template.treatment.variation];
  const blocks = { ...family.blocks, ...design?.blocks };
  const places = { ...family.places(baseRatio), ...design?.places?.(baseRatio) };
  return (
    // Fades as a whole: Android would fade each layer, and all would shine through.
    <View
      needsOffscreenAlphaCompositing={ghost}
      style={[{ width, height: faceHeight(width) }, styles.card, ghost && styles.ghost]}
    >
      {family.order.map((name) => (
        <Fragment key={name}>{blocks[name]?.(content, places[name])}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // A level of its own, so that what its blocks lift up stays inside the card.
  card: { alignItems: 'center', zIndex: 4 },
  ghost: { opacity: 0.3 },
});
