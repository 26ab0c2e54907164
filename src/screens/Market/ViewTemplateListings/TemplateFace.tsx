/*
 * Draws the picture at the head of a template's listings, in front of a thin background strip. The
 * type guards choose between pack, card and sticker, and the sticker branch is simply what remains
 * after the other two.
 */
import shards from '@assets/images/backgrounds/shards.jpg';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ItemFace } from '@/components/cards/ItemFace';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { ShiningCard } from '@/components/cards/ShiningCard';
import { growIn } from '@/components/ui/entrances';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { space } from '@/theme/scale';
import { type ItemTemplate, isCardTemplate, isPackTemplate } from '../itemTemplate';

export function TemplateFace({ template }: { template: ItemTemplate }) {
  const window = useWindowDimensions();
  // The smaller limit wins, so the picture fits both orientations: a 400 by 800 window gives
  // min(260, 240) = 240, and an 800 by 400 window gives min(520, 120) = 120.
  const width = Math.min(window.width * 0.65, window.height * 0.3);
  const background = imageSourceFromList(template.treatment?.images, { name: 'background' }) ?? shards;
  return (
    <View style={styles.block}>
      <PlatformImage source={background} contentFit="cover" style={styles.strip} />
      <Animated.View style={growIn(300)}>
        {isPackTemplate(template) ? (
          <PackTemplateImage packTemplate={template} width={width} />
        ) : isCardTemplate(template) ? (
          <ShiningCard cardTemplate={template} width={width} />
        ) : (
          <ItemFace stickerTemplate={template} solidGhost width={width} />
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The strip is positioned absolutely, so it doesn't disturb the centred picture, and its two
 * insets of -2% make it 104% of the block's width.
 */
const styles = StyleSheet.create({
  // The padding makes room for the glow around a card, which the list would cut off.
  block: {
    minHeight: 300,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 2 * space.page,
    paddingBottom: space.page,
  },
  // Wider than the screen, because a card's background image has transparent edges.
  strip: { position: 'absolute', left: '-2%', right: '-2%', bottom: 0, height: 5 },
});
