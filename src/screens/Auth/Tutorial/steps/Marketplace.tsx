/*
 * Imitates the marketplace and lets the user take one free card. Of the cards in script.market,
 * just the second reacts to a press, which puts a confirmation layer over the page. Confirming
 * logs the purchase, and the end of that layer opens the success screen. The tabs and filters get
 * no press handlers, so they serve as scenery.
 */
import buyIcon from '@assets/images/icons/buy_icon.png';
import listedIcon from '@assets/images/icons/listed_icon.png';
import marketIcon from '@assets/images/icons/market_icon.png';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { openTutorialSuccess } from '@/routes/auth';
import { space } from '@/theme/scale';
import { ConfirmLayer } from '../parts/ConfirmLayer';
import { MarketFilters } from '../parts/MarketFilters';
import { MarketTile } from '../parts/MarketTile';
import { ScriptText } from '../parts/ScriptText';
import { TutorialPage } from '../parts/TutorialPage';
import { TutorialTabs } from '../parts/TutorialTabs';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

/**
 * The script supplies the text of the other tab, but this one is the same for each script.
 */
const MY_LISTINGS = { key: 'label_myListings', text: 'MY LISTINGS' };

/** Delay before each card appears, in milliseconds. The free card, which is the second one, comes first. */
const DELAYS = [600, 500, 700, 800, 900, 1000];

export default function Marketplace({
  componentId,
  script,
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  // Nothing here sets this back to false: once the question is open, the way on is through onDone.
  const [isAsking, setIsAsking] = useState(false);
  const { market, purchase, texts } = script;
  // The script's purchase fields become the layer's props, and the two handlers come after the
  // spread, so they win over fields of the same name. The element is created on each render but
  // mounts only once isAsking is true.
  const question = (
    <ConfirmLayer
      {...purchase}
      onConfirm={() => log('Purchase Market')}
      onDone={() => openTutorialSuccess(componentId)}
    />
  );
  // Index 1 marks the free card in three places that must agree: the earliest delay, the raised
  // zIndex and the press handler. Cards double as React keys, so the script must not list one
  // twice.
  return (
    <TutorialPage layer={isAsking && question}>
      <Rise style={styles.header}>
        <ScriptText text={texts.marketplace} role="heading" style={tutorialTextStyles.title} />
        <PlatformImage source={marketIcon} contentFit="contain" style={styles.icon} />
        <ScriptText text={texts.tapTheCard} style={tutorialTextStyles.text} />
      </Rise>
      <Rise delay={200}>
        <TutorialTabs
          tabs={[
            { text: texts.buy, icon: buyIcon },
            { text: MY_LISTINGS, icon: listedIcon },
          ]}
          style={styles.dimmed}
        />
      </Rise>
      <Rise delay={400}>
        <MarketFilters texts={texts} />
      </Rise>
      <View style={styles.tiles}>
        {market.map((card, index) => (
          <Rise key={card} delay={DELAYS[index]} style={index === 1 && styles.front}>
            <MarketTile
              card={card}
              free={texts.free}
              onPress={index === 1 ? () => setIsAsking(true) : undefined}
            />
          </Rise>
        ))}
      </View>
    </TutorialPage>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: space.l },
  icon: { width: 32, height: 32 },
  dimmed: { opacity: 0.25 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
  // The tapping hand on the free card must show above the cards next to it.
  front: { zIndex: 1 },
});
