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
  /** The place of the tab that is selected at first. */
  initialTab?: number;
}

/**
 * The back of a card: its story, in up to two tabs. It is drawn once for a card and a width, and then keeps the card
 * as it was: neither a newer version of it nor the screen around it that is drawn anew costs anything.
 */
export const CardBack = memo(
  ({ card, width = 104, initialTab = 0 }: Props) => {
    const template = card?.cardTemplate;
    const design = template && chooseCardBack(card);
    return design ? (
      <Back
        // Another card begins with its own first tab.
        key={card.id}
        card={{ ...card, cardTemplate: template }}
        width={width}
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
  initialTab: number;
  design: CardBackDesign;
}

function Back({ card, width, initialTab, design }: BackProps) {
  const [selected, select] = useState(initialTab);
  const { tabs, tabLook, frame, inset, height = 10 } = design;
  const [top, bottom, sides] = inset;
  const Pane = tabs[selected]?.pane;
  return (
    <View style={{ width, height: Math.floor((width * height) / 6) }}>
      <CardBackFrame treatment={card.cardTemplate.treatment} look={frame} width={width} />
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
        <ScrollView key={selected} showsVerticalScrollIndicator={false}>
          {Pane && <Pane card={card} baseRatio={3.5 * width} />}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { position: 'absolute' },
});
