import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppSelector } from '@/core/store';
import { useSticker } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { DetailHeader } from '../ViewCard/DetailHeader';
import { useDetailCardWidth } from '../ViewCard/detailCardWidth';
import { StickerInHand } from './StickerInHand';

/** One of the user's stickers. */
export default function ViewSticker({
  componentId,
  stickerId,
  stickerTemplateId,
}: ShownScreenProps<'nuvra.collection.screens.ViewSticker'>) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data, error, isLoading, refetch } = useSticker({ userId, stickerId, stickerTemplateId });
  const cardWidth = useDetailCardWidth();
  if (data) return <StickerInHand componentId={componentId} sticker={data} cardWidth={cardWidth} />;
  return (
    <View style={styles.screen}>
      <DetailHeader componentId={componentId} />
      <LoadedContent
        data={data}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<EmptyMessage message={t('label_stickerGone', 'You no longer have this sticker.')} />}
      >
        {() => null}
      </LoadedContent>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
