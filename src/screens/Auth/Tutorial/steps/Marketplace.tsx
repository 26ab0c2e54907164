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
import { Line } from '../parts/Line';
import { MarketFilters } from '../parts/MarketFilters';
import { MarketTile } from '../parts/MarketTile';
import { TutorialPage } from '../parts/TutorialPage';
import { TutorialTabs } from '../parts/TutorialTabs';
import { tutorialTexts } from '../parts/tutorialTexts';
import type { TutorialScript } from '../script';
import { useLogStep } from '../useLogStep';

const MY_LISTINGS = { key: 'label_myListings', text: 'MY LISTINGS' };

/** The free card first, then its neighbours. */
const DELAYS = [600, 500, 700, 800, 900, 1000];

/** A staged market, where the missing card is free. */
export default function Marketplace({
  componentId,
  script,
}: {
  componentId: string;
  script: TutorialScript;
}) {
  const log = useLogStep();
  const [isAsking, setIsAsking] = useState(false);
  const { market, purchase, texts } = script;
  const question = (
    <ConfirmLayer
      {...purchase}
      onConfirm={() => log('Purchase Market')}
      onDone={() => openTutorialSuccess(componentId)}
    />
  );
  return (
    <TutorialPage layer={isAsking && question}>
      <Rise style={styles.head}>
        <Line of={texts.marketplace} role="heading" style={tutorialTexts.title} />
        <PlatformImage source={marketIcon} contentFit="contain" style={styles.icon} />
        <Line of={texts.tapTheCard} style={tutorialTexts.text} />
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
        {market.map((card, place) => (
          <Rise key={card} delay={DELAYS[place]} style={place === 1 && styles.front}>
            <MarketTile
              card={card}
              free={texts.free}
              onPress={place === 1 ? () => setIsAsking(true) : undefined}
            />
          </Rise>
        ))}
      </View>
    </TutorialPage>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.l },
  icon: { width: 32, height: 32 },
  dimmed: { opacity: 0.25 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
  // The hand reaches over the tiles beside it.
  front: { zIndex: 1 },
});
