import infoIcon from '@assets/images/icons/info_icon.png';
import marketIcon from '@assets/images/icons/market_plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { ItemFace } from '@/components/cards/ItemFace';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { TierBadge } from '@/components/ui/TierBadge';
import { useAppSelector } from '@/core/store';
import { useSticker } from '@/data/queryHooks';
import type { Sticker } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { viewStickerDetails } from '@/routes/collection';
import { openSellItem } from '@/routes/market';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { ActionBar, type ActionBarItem } from '../ViewCard/ActionBar';
import { DetailHeader } from '../ViewCard/DetailHeader';
import { useDetailCardWidth } from '../ViewCard/detailCardWidth';
import { StatusBadges } from '../ViewCard/StatusBadges';

function actionsOf(sticker: Sticker): ActionBarItem[] {
  const { id: stickerId, stickerTemplateId, status } = sticker;
  const info: ActionBarItem = {
    label: t('screenTitle_itemInfo', 'Item Info'),
    icon: infoIcon,
    handlePress: () => viewStickerDetails({ stickerId, stickerTemplateId }),
  };
  if (status !== 'available') return [info];
  const sell: ActionBarItem = {
    label: t('screenTitle_listOnMarket', 'List on Market'),
    icon: marketIcon,
    handlePress: () => openSellItem({ sticker }),
  };
  return [info, sell];
}

/** One of the user's stickers. */
export default function ViewSticker({
  componentId,
  stickerId,
  stickerTemplateId,
}: ShownScreenProps<'nuvra.collection.screens.ViewSticker'>) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data: sticker, error, isLoading, refetch } = useSticker({ userId, stickerId, stickerTemplateId });
  return (
    <ActionBar actions={sticker ? actionsOf(sticker) : []}>
      <DetailHeader componentId={componentId}>{sticker && <StatusBadges item={sticker} />}</DetailHeader>
      <LoadedContent
        data={sticker}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<EmptyMessage message={t('label_stickerGone', 'You no longer have this sticker.')} />}
      >
        {(shown) => <ShownSticker sticker={shown} />}
      </LoadedContent>
    </ActionBar>
  );
}

function ShownSticker({ sticker }: { sticker: Sticker }) {
  const { stickerTemplate } = sticker;
  const width = useDetailCardWidth() / 3 - 8;
  return (
    <>
      <View style={styles.badges}>
        {Boolean(stickerTemplate.rarity) && <TierBadge tier={stickerTemplate.rarity} />}
        <EditionBadge edition={stickerTemplate.inCirculation ?? 0} />
      </View>
      <View style={styles.middle}>
        <ItemFace stickerTemplate={stickerTemplate} fullSticker={sticker} width={width} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.page },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
