/*
 * Presents a card or sticker template in two separate parts, so that the page can put its options
 * between them: the name with badges and season, and the large picture.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ItemFace } from '@/components/cards/ItemFace';
import { ShiningCard } from '@/components/cards/ShiningCard';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { growIn } from '@/components/ui/entrances';
import { TierBadge } from '@/components/ui/TierBadge';
import { seasonOf } from '@/data/format/seasons';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { isCardTemplate, type Template } from '../templates';

export function TemplateName({ template }: { template: Template }) {
  // The treatment can be absent, in which case there is no tier and no tier badge. Stickers don't
  // get that badge even with a tier. The edition badge keeps to the right either way through its
  // automatic margin.
  const { tier } = template.treatment ?? {};
  return (
    <View style={styles.name}>
      <View style={styles.badges}>
        {isCardTemplate(template) && tier && <TierBadge tier={tier} />}
        <View style={styles.edition}>
          <EditionBadge edition={template.inCirculation} />
        </View>
      </View>
      <Text style={styles.season}>{seasonOf(template.properties?.season)?.name}</Text>
      <Text role="heading" style={styles.title}>
        {template.title}
      </Text>
    </View>
  );
}

export function TemplateFace({ template }: { template: Template }) {
  // Sized by the window: at 360 points, a card is 300 wide and a sticker 240.
  const { width } = useWindowDimensions();
  return (
    <Animated.View style={[styles.face, growIn(300)]}>
      {isCardTemplate(template) ? (
        <ShiningCard cardTemplate={template} width={width / 1.2} />
      ) : (
        <ItemFace stickerTemplate={template} solidGhost width={width / 1.5} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  name: { paddingHorizontal: space.page, gap: space.xs },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginBottom: space.s },
  edition: { marginLeft: 'auto' },
  season: texts.label,
  title: texts.heading,
  face: { alignItems: 'center' },
});
