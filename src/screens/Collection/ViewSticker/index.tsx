import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import type { ShownScreenProps } from '@/navigation/types';
import { useOwnSticker } from '../useOwnSticker';
import { DetailHeader } from '../ViewCard/DetailHeader';
import { useDetailCardWidth } from '../ViewCard/detailCardWidth';
import { StickerWithActions } from './StickerWithActions';

/** The page of one of the user's stickers. */
export default function ViewSticker({
  componentId,
  ...ids
}: ShownScreenProps<'nuvra.collection.screens.ViewSticker'>) {
  const sticker = useOwnSticker(ids);
  const cardWidth = useDetailCardWidth();
  if (sticker.data) {
    return <StickerWithActions componentId={componentId} sticker={sticker.data} cardWidth={cardWidth} />;
  }
  return (
    <View style={styles.screen}>
      <DetailHeader componentId={componentId} />
      <LoadedContent {...sticker}>{() => null}</LoadedContent>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
