import infoIcon from '@assets/images/icons/info_icon.png';
import marketIcon from '@assets/images/icons/market_plus_icon.png';
import { StyleSheet, View } from 'react-native';
import { ItemFace } from '@/components/cards/ItemFace';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { TierBadge } from '@/components/ui/TierBadge';
import type { Sticker } from '@/data/records';
import { viewStickerDetails } from '@/routes/collection';
import { openSellItem } from '@/routes/market';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { ActionBar, type ActionBarItem } from '../ViewCard/ActionBar';
import { DetailHeader } from '../ViewCard/DetailHeader';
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

interface Props {
  componentId: string;
  sticker: Sticker;
  /** Width that a card would have on this page. A sticker is about a third as wide. */
  cardWidth: number;
}

export function StickerWithActions({ componentId, sticker, cardWidth }: Props) {
  const { stickerTemplate } = sticker;
  return (
    <ActionBar actions={actionsOf(sticker)}>
      <DetailHeader componentId={componentId}>
        <StatusBadges item={sticker} />
      </DetailHeader>
      <View style={styles.badges}>
        {stickerTemplate.rarity && <TierBadge tier={stickerTemplate.rarity} />}
        <EditionBadge edition={stickerTemplate.inCirculation ?? 0} />
      </View>
      <View style={styles.middle}>
        <ItemFace stickerTemplate={stickerTemplate} fullSticker={sticker} width={cardWidth / 3 - 8} />
      </View>
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  badges: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: space.xs,
    paddingHorizontal: space.page,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
