import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import type { ShownScreenProps } from '@/navigation/types';
import { useOwnSticker } from '../useOwnSticker';
import { DetailHeader } from '../ViewCard/DetailHeader';
import { useDetailCardWidth } from '../ViewCard/detailCardWidth';
import { StickerInHand } from './StickerInHand';

/** One of the user's stickers. */
export default function ViewSticker({
  componentId,
  ...place
}: ShownScreenProps<'nuvra.collection.screens.ViewSticker'>) {
  const sticker = useOwnSticker(place);
  const cardWidth = useDetailCardWidth();
  if (sticker.data) {
    return <StickerInHand componentId={componentId} sticker={sticker.data} cardWidth={cardWidth} />;
  }
  return (
    <View style={styles.screen}>
      <DetailHeader componentId={componentId} />
      <LoadedContent {...sticker}>{() => null}</LoadedContent>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
