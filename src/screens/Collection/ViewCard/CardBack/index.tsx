import { memo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Card } from '@/data/records';
import { TabMenu } from '../TabMenu';
import { type CardBackDesign, chooseCardBack } from './backs';
import { CardBackFrame } from './CardBackFrame';
import type { PaneProps } from './PaneProps';

interface Props {
  /** The card must include its template, or nothing is rendered. */
  card?: Card;
  width?: number;
  /** Height of the card's front, which limits the height of the back's frame. */
  frontHeight?: number;
  initialTab?: number;
}

/**
 * Rendering a card's back is slow, so it only renders again for another card or width. It ignores other changes, even
 * newer data of the same card.
 */
export const CardBack = memo(
  ({ card, width = 104, frontHeight, initialTab = 0 }: Props) => {
    const template = card?.cardTemplate;
    const design = template && chooseCardBack(card);
    return design ? (
      <Back
        // For another card, start with the initial tab again.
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

  // Some frames have a fixed aspect ratio, which makes them shorter than the view around them.
  const aspectRatio = Number(frame.background.aspectRatio);
  const boxHeight = Math.floor((width * height) / 6);
  const frameHeight = aspectRatio ? width / aspectRatio : boxHeight;
  const reducedHeight = frontHeight && frontHeight < frameHeight ? frontHeight : undefined;
  return (
    <View style={{ width, height: aspectRatio ? boxHeight : (reducedHeight ?? boxHeight) }}>
      <CardBackFrame
        treatment={card.cardTemplate.treatment}
        look={frame}
        width={width}
        reducedHeight={reducedHeight}
      />
      <View style={[styles.content, { top, bottom, left: sides, right: sides }]}>
        <TabMenu
          styles={tabLook}
          tabs={tabs.map(({ label, icon }, index) => ({
            key: label,
            label,
            icon,
            active: index === selected,
            handlePress: () => select(index),
          }))}
        />
        {/* With the key, the content of another tab starts at its top. */}
        <ScrollView key={selected} showsVerticalScrollIndicator={false} style={browserOnly}>
          {Pane && <Pane card={card} baseRatio={3.5 * width} />}
        </ScrollView>
      </View>
    </View>
  );
}

/** Lets browsers scroll this view vertically, but leaves horizontal swipes to the card: they turn it over. */
const browserOnly = { touchAction: 'pan-y' } as object;

const styles = StyleSheet.create({
  content: { position: 'absolute' },
});
