import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { ItemFace } from '@/components/cards/ItemFace';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { StickerView } from '@/components/cards/StickerView';
import { isOldSeason } from '@/components/cards/seasons';
import { BADGE_ICONS } from '@/components/cards/tile/CardBadges';
import type { Card as CardRecord, PackTemplate, StickerTemplate } from '@/data/records';

const SMALL = 100;
const LARGE = 236;

/** The tile as owned and as missing, and the card shown large. Old relics have a full view as well. */
export function CardExamples({ card }: { card: CardRecord }) {
  const { cardTemplate } = card;
  return (
    <View style={styles.row}>
      <View style={styles.tiles}>
        <Card card={card} width={SMALL} count={3} badges={[BADGE_ICONS.marketBadge]} />
        <Card card={{ cardTemplate }} width={SMALL} ghost />
      </View>
      <Card card={card} width={LARGE} imageSize="large" thumbnail={false} />
      {card.relic && isOldSeason(cardTemplate?.properties.season) && (
        <Card card={card} width={LARGE} imageSize="large" />
      )}
    </View>
  );
}

export function StickerExamples({ template }: { template: StickerTemplate }) {
  return (
    <View style={styles.row}>
      <View style={styles.tiles}>
        <StickerView stickerTemplate={template} width={SMALL} count={3} label="NEED" />
        <StickerView stickerTemplate={template} width={SMALL} ghost />
      </View>
      <View style={{ width: LARGE }}>
        <ItemFace stickerTemplate={template} solidGhost need />
      </View>
    </View>
  );
}

export function PackExamples({ template }: { template: PackTemplate }) {
  return (
    <View style={styles.row}>
      <View style={{ width: SMALL, height: SMALL / 0.59 }}>
        <PackTemplateImage packTemplate={template} thumbnail />
      </View>
      <ItemFace pack={template} width={LARGE} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  tiles: { gap: 24 },
});
