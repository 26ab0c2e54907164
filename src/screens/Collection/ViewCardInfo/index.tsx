import { StyleSheet, View } from 'react-native';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { TierBadge } from '@/components/ui/TierBadge';
import { useCard, useCardTemplates } from '@/data/queryHooks';
import type { Card, CardTemplate } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { InfoFigures, InfoNames, InfoSheet, ItemId, ItemStatusChips, TokenLink } from './InfoSheet';
import { itemFacts } from './itemFacts';

/** Also opened for other users' cards, such as in a trade. */
export default function ViewCardInfo({ cardId }: ShownScreenProps<'nuvra.collection.screens.ViewCardInfo'>) {
  const card = useCard(cardId);
  const templates = useCardTemplates(card.data ? [Number(card.data.cardTemplateId)] : []);
  const template = templates.data?.[0];
  return (
    <LoadedContent
      data={card.data && template && { card: card.data, template }}
      // If the template no longer exists, the service sends an empty list. Show that as an error.
      error={card.error || templates.error || templates.data}
      isLoading={card.isLoading || templates.isLoading}
      onRetry={() => (card.data ? templates : card).refetch()}
    >
      {(loaded) => <CardInfo {...loaded} />}
    </LoadedContent>
  );
}

function CardInfo({ card, template }: { card: Card; template: CardTemplate }) {
  const { treatment, player, streamer, insert, team, inCirculation } = template;
  const facts = itemFacts(card);
  return (
    <InfoSheet>
      <View style={styles.badges}>
        {Boolean(treatment?.tier) && <TierBadge tier={treatment.tier} />}
        <EditionBadge edition={inCirculation ?? 0} />
      </View>
      <InfoNames
        season={`Season ${treatment?.season ?? '…'}`}
        title={player?.handle || streamer?.handle || insert?.name || team?.shortName}
        subtitle={treatment?.name ?? ''}
      />
      {card.active && <ItemStatusChips facts={facts} />}
      <InfoFigures
        facts={[
          { label: 'MINT', translationKey: 'label_mint', value: facts.mint },
          { label: 'ITEM SCORE', translationKey: 'label_itemScore', value: facts.score },
        ]}
      />
      <ItemId label="CARD ID" translationKey="label_cardId" value={card.uuid} />
      <TokenLink transaction={facts.tokenTransaction} label="VIEW NFT" translationKey="button_viewNFT" />
    </InfoSheet>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.xs },
});
