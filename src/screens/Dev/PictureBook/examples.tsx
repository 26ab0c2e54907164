import { StyleSheet, View } from 'react-native';
import { BADGE_ICONS } from '@/components/cards/badges';
import Card from '@/components/cards/Card';
import { ItemFace } from '@/components/cards/ItemFace';
import { RenderedItemFace } from '@/components/cards/RenderedItemFace';
import { StickerView } from '@/components/cards/StickerView';
import type { Card as CardRecord, PackTemplate, StickerTemplate } from '@/data/records';

/** Widths in points. MEDIUM is the width of the Library's tiles on a phone that is 390 points wide. */
const SMALL = 68;
const MEDIUM = 122;
const LARGE = 250;

const { marketBadge, blockchainBadge, rosterBadge } = BADGE_ICONS;

export function CardExamples({ card }: { card: CardRecord }) {
  const { cardTemplate } = card;
  const extras = {
    imageSize: 'large',
    badges: [marketBadge, blockchainBadge, rosterBadge],
    label: 'NEED',
    count: 3,
  } as const;
  return (
    <>
      <View style={styles.row}>
        <Card card={card} width={SMALL} {...extras} />
        <Card card={card} width={MEDIUM} {...extras} />
        <Card card={{ cardTemplate }} width={MEDIUM} ghost />
      </View>
      <Card card={card} width={LARGE} imageSize="large" thumbnail={false} />
    </>
  );
}

export function StickerExamples({ template }: { template: StickerTemplate }) {
  return (
    <View style={styles.row}>
      <StickerView stickerTemplate={template} width={SMALL} count={3} need />
      <StickerView stickerTemplate={template} width={MEDIUM} ghost />
      <ItemFace stickerTemplate={template} width={MEDIUM} solidGhost />
    </View>
  );
}

export function PackExamples({ template }: { template: PackTemplate }) {
  return (
    <View style={styles.row}>
      <RenderedItemFace pack={template} width={SMALL} need />
      <RenderedItemFace pack={template} width={MEDIUM} count={3} />
      <ItemFace pack={template} width={MEDIUM} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 14 } });
