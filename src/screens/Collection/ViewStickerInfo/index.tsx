import { LoadedContent } from '@/components/ui/LoadedContent';
import type { Sticker } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { useOwnSticker } from '../useOwnSticker';
import {
  InfoFigures,
  InfoNames,
  InfoSheet,
  ItemId,
  ItemStatusChips,
  TokenLink,
} from '../ViewCardInfo/InfoSheet';
import { itemFacts } from '../ViewCardInfo/itemFacts';
import { StickerInfoSkeleton } from './StickerInfoSkeleton';

export default function ViewStickerInfo({
  stickerId,
  stickerTemplateId,
}: ShownScreenProps<'nuvra.collection.screens.ViewStickerInfo'>) {
  const sticker = useOwnSticker({ stickerId, stickerTemplateId });
  if (sticker.isLoading) return <StickerInfoSkeleton />;
  return <LoadedContent {...sticker}>{(loaded) => <StickerInfo sticker={loaded} />}</LoadedContent>;
}

function StickerInfo({ sticker }: { sticker: Sticker }) {
  const { properties, title, team, inCirculation } = sticker.stickerTemplate;
  const facts = itemFacts(sticker);
  return (
    <InfoSheet>
      <InfoNames season={properties?.season} title={title || team?.shortName} />
      <ItemStatusChips facts={facts} />
      <InfoFigures
        facts={[
          { label: 'MINT', translationKey: 'label_mint', value: facts.mint },
          { label: 'ITEM SCORE', translationKey: 'label_itemScore', value: facts.score },
          {
            label: 'IN CIRCULATION',
            translationKey: 'label_inCirculation',
            value: inCirculation ?? '-',
          },
        ]}
      />
      <ItemId label="STICKER ID" translationKey="label_stickerId" value={sticker.uuid} />
      <TokenLink transaction={facts.tokenTransaction} label="VIEW TOKEN" translationKey="label_viewToken" />
    </InfoSheet>
  );
}
