import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppSelector } from '@/core/store';
import { useSticker } from '@/data/queryHooks';
import type { Sticker } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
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

/** The facts about one of the user's stickers. */
export default function ViewStickerInfo({
  stickerId,
  stickerTemplateId,
}: ShownScreenProps<'nuvra.collection.screens.ViewStickerInfo'>) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data, error, isLoading, refetch } = useSticker({ userId, stickerId, stickerTemplateId });
  if (isLoading) return <StickerInfoSkeleton />;
  return (
    <LoadedContent
      data={data}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={<EmptyMessage message={t('label_stickerGone', 'You no longer have this sticker.')} />}
    >
      {(sticker) => <StickerInfo sticker={sticker} />}
    </LoadedContent>
  );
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
      <TokenLink transaction={facts.creation} label="VIEW TOKEN" translationKey="label_viewToken" />
    </InfoSheet>
  );
}
