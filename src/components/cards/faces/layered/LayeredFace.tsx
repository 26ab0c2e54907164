import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { faceHeight } from '../scaledStyles';
import type { FaceContent } from './content';
import type { LayeredFamily } from './family';

interface Props {
  family: LayeredFamily;
  content: FaceContent;
  width: number;
  ghost?: boolean;
}

export function LayeredFace({ family, content, width, ghost }: Props) {
  const { baseRatio, template } = content;
  const design = family.designs[template.treatment.variation];
  const blocks = { ...family.blocks, ...design?.blocks };
  const blockStyles = { ...family.styles(baseRatio), ...design?.styles?.(baseRatio) };
  return (
    // Without `needsOffscreenAlphaCompositing`, Android would make each block transparent, and lower blocks would show
    // through.
    <View
      needsOffscreenAlphaCompositing={ghost}
      style={[{ width, height: faceHeight(width) }, styles.card, ghost && styles.ghost]}
    >
      {family.order.map((name) => (
        <Fragment key={name}>{blocks[name]?.(content, blockStyles[name])}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Creates a stacking context, so that the `zIndex` of a block has no effect outside of the card.
  card: { alignItems: 'center', zIndex: 4 },
  ghost: { opacity: 0.3 },
});
