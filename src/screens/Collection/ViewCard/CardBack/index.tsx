import { memo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Card } from '@/data/records';
import { TabMenu } from '../TabMenu';
import { type CardBackDesign, chooseCardBack } from './backs';
import { CardBackFrame } from './CardBackFrame';
import type { PaneProps } from './PaneProps';

interface Props {
  /** With its template. Nothing is drawn without one. */
  card?: Card;
  width?: number;
  /** Of the card's other side: the back becomes no higher than that. */
  frontHeight?: number;
  /** The place of the tab that is selected at first. */
  initialTab?: number;
}

/**
 * The back of a card: its story, in up to two tabs. It is drawn once for a card and a width, and then keeps the card
 * as it was: neither a newer version of it nor the screen around it that is drawn anew costs anything.
 */
export const CardBack = memo(
  ({ card, width = 104, frontHeight, initialTab = 0 }: Props) => {
    const template = card?.cardTemplate;
    const design = template && chooseCardBack(card);
    return design ? (
      <Back
        // Another card begins with its own first tab.
        key={card.id}
        card={{ ...card, cardTemplate: template }}
        width={width}
        frontHeight={frontHeight}
        initialTab={initialTab}
        design={design}
      />
    ) : null;
  },
  (before, after) => before.card?.id === after.card?.id && before.width === after.width,
);

interface BackProps {
  card: PaneProps['card'];
  width: number;
  frontHeight: number | undefined;
  initialTab: number;
  design: CardBackDesign;
}

function Back({ card, width, frontHeight, initialTab, design }: BackProps) {
  const [selected, select] = useState(initialTab);
  const { tabs, tabLook, frame, inset, height = 10 } = design;
  const [top, bottom, sides] = inset;
  const Pane = tabs[selected]?.pane;

  // Newer frames are lower than the box that they stand in.
  const shape = Number(frame.background.aspectRatio);
  const boxHeight = Math.floor((width * height) / 6);
  const frameHeight = shape ? width / shape : boxHeight;
  const lowerTo = frontHeight && frontHeight < frameHeight ? frontHeight : undefined;
  return (
    <View style={{ width, height: shape ? boxHeight : (lowerTo ?? boxHeight) }}>
      <CardBackFrame treatment={card.cardTemplate.treatment} look={frame} width={width} lowerTo={lowerTo} />
      <View style={[styles.content, { top, bottom, left: sides, right: sides }]}>
        <TabMenu
          styles={tabLook}
          tabs={tabs.map(({ label, icon }, place) => ({
            key: label,
            label,
            icon,
            active: place === selected,
            handlePress: () => select(place),
          }))}
        />
        {/* Another pane begins at its top. */}
        <ScrollView key={selected} showsVerticalScrollIndicator={false} style={browserOnly}>
          {Pane && <Pane card={card} baseRatio={3.5 * width} />}
        </ScrollView>
      </View>
    </View>
  );
}

/** Sideways a finger turns the card over: what scrolls must say so itself. */
const browserOnly = { touchAction: 'pan-y' } as object;

const styles = StyleSheet.create({
  content: { position: 'absolute' },
});
