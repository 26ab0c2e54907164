import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { FaceMarks, type Marks } from '../FaceMarks';
import { faceHeight } from '../scaledStyles';
import type { FaceContent } from './content';
import type { LayeredFamily } from './family';

interface Props extends Marks {
  family: LayeredFamily;
  content: FaceContent;
  width: number;
  /** Not owned. */
  ghost?: boolean;
}

/** A card put together from pictures, films and words that lie on one another. */
export function LayeredFace({ family, content, width, ghost, ...marks }: Props) {
  const { baseRatio, template } = content;
  const design = family.designs[template.treatment.variation];
  const blocks = { ...family.blocks, ...design?.blocks };
  const places = { ...family.places(baseRatio), ...design?.places?.(baseRatio) };
  const size = { width, height: faceHeight(width) };
  const faceMarks = <FaceMarks {...marks} baseRatio={baseRatio} />;
  return (
    <View style={[size, styles.tile]}>
      {/* Fades as a whole: Android would fade each layer, and all would shine through. */}
      <View needsOffscreenAlphaCompositing={ghost} style={[size, styles.card, ghost && styles.ghost]}>
        {family.order.map((name) => (
          <Fragment key={name}>{blocks[name]?.(content, places[name])}</Fragment>
        ))}
        {family.fadesMarks && faceMarks}
      </View>
      {!family.fadesMarks && faceMarks}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center' },
  // A level of its own, so that what its blocks lift up stays inside the card.
  card: { alignItems: 'center', zIndex: 4 },
  ghost: { opacity: 0.3 },
});
