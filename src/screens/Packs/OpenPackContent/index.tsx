import { Loader } from '@/components/ui/Loader';
import { useHandOver } from '@/components/ui/useHandOver';
import { useCardTemplates } from '@/data/queryHooks';
import { useBack } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { viewPackSummary } from '@/routes/packs';
import { findsOf } from '../finds';
import { cardTemplateIdsOf } from '../items';
import { Reveal } from './Reveal';
import { useContents } from './useContents';

/** Shows what came out, one item after the other. */
export default function OpenPackContent({
  componentId,
  contents: givenContents,
  packTemplate,
  slot,
}: ShownScreenProps<'nuvra.packs.screens.OpenPackContent'>) {
  const contents = useContents(givenContents);
  const { isCovered, handOver } = useHandOver();
  const ids = cardTemplateIdsOf(contents.cards);
  const { data: templates, isLoading } = useCardTemplates(ids);
  useBack(() => true);

  const showSummary = () => {
    const { cards, stickers } = contents;
    const craftPrize = slot ? (cards[0] ?? stickers[0] ?? null) : null;
    handOver(() => viewPackSummary(componentId, { packTemplate, cards, stickers, slot, craftPrize }));
  };

  if (isCovered) return null;
  if (ids.length > 0 && isLoading) return <Loader />;
  return <Reveal finds={findsOf(contents, { templates, isCrafted: Boolean(slot) })} onEnd={showSummary} />;
}
