/*
 * Shows the written facts about a template below its picture. Packs get a season, a description
 * and a disclaimer, while cards and stickers share one layout of badges, a heading and labelled
 * rows. Values from the treatment come first, with the template's own fields as the fallback.
 */
import { StyleSheet, View } from 'react-native';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { TierBadge } from '@/components/ui/TierBadge';
import { seasonOf } from '@/data/format/seasons';
import type { PackTemplate } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { type ItemTemplate, isCardTemplate, isPackTemplate } from '../itemTemplate';

export function TemplateFacts({ template }: { template: ItemTemplate }) {
  return isPackTemplate(template) ? <PackFacts pack={template} /> : <ItemFacts template={template} />;
}

/**
 * Handles cards and stickers, so isCardTemplate only has to choose the label of the last row. That
 * row joins the treatment's name and designation and turns underscores into spaces: "Big_Win" and
 * "A_1" give "Big Win (A 1)". Without a treatment it shows the title.
 */
function ItemFacts({ template }: { template: Exclude<ItemTemplate, PackTemplate> }) {
  const { treatment, rarity, inCirculation, game, team, player, streamer, title } = template;
  const tier = treatment?.tier ?? rarity;
  // Dropping missing handles avoids a stray space. With neither handle the result is an empty
  // string, which is why the heading falls back with || and not ??: first to the team's short
  // name, then to the title.
  const people = [player?.handle, streamer?.handle].filter(Boolean).join(' ');
  return (
    <View style={styles.facts}>
      <View style={styles.badges}>
        {tier && <TierBadge tier={tier} />}
        <EditionBadge edition={inCirculation} />
      </View>
      <Text role="heading" style={styles.title}>
        {people || team?.shortName || title}
      </Text>
      {game && <Fact label={t('label_game', 'Game')} value={game.name} />}
      {team && <Fact label={t('label_team', 'Team')} value={team.name} />}
      <Fact
        label={
          isCardTemplate(template) ? t('label_cardType', 'Card Type') : t('label_stickerType', 'Sticker Type')
        }
        value={treatment ? `${treatment.name} (${treatment.designation})`.replaceAll('_', ' ') : title}
      />
    </View>
  );
}

function PackFacts({ pack: { name, description, treatment, properties } }: { pack: PackTemplate }) {
  // The name of the treatment's first season wins over the first season in the pack's properties.
  // If seasonOf finds nothing, the row is left out.
  const season = seasonOf(treatment?.seasons?.[0]?.name ?? properties.seasons[0]);
  return (
    <View style={styles.facts}>
      <Text role="heading" style={styles.title}>
        {treatment?.name ?? name}
      </Text>
      {season && <Fact label={t('label_season', 'SEASON')} value={season.name} />}
      <Text style={styles.description}>{treatment?.description ?? description}</Text>
      <TranslatedText translationKey="label_prizesDisclaimer" multiline style={styles.disclaimer}>
        * Packs potentially containing special prizes bought from the market may not contain these prizes
      </TranslatedText>
    </View>
  );
}

/**
 * The label has a fixed width, so the values of consecutive rows line up in a column.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: space.s, paddingHorizontal: space.page },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  title: texts.heading,
  fact: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  label: { ...texts.label, width: 88 },
  value: { ...texts.name, flex: 1 },
  description: texts.body,
  disclaimer: { ...texts.note, opacity: 0.75 },
});
