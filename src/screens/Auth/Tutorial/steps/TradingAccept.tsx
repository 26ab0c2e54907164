/*
 * Lets the user accept a sample trade. Pressing the offer puts a confirmation layer over the page,
 * and when that layer is done, the tutorial continues with CollectionProgress. No trade request is
 * sent from here, and the two tabs have no press handlers.
 */
import tradeIcon from '@assets/images/icons/trade_icon.png';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { openTutorialStep } from '@/routes/auth';
import { space } from '@/theme/scale';
import { ConfirmLayer } from '../parts/ConfirmLayer';
import { ScriptText } from '../parts/ScriptText';
import { TradeOffer } from '../parts/TradeOffer';
import { TutorialPage } from '../parts/TutorialPage';
import { TutorialTabs } from '../parts/TutorialTabs';
import { tutorialTextStyles } from '../parts/tutorialTextStyles';
import type { TutorialScript } from '../script';

/**
 * Spread into ConfirmLayer as its props, so the field names must match. Marketplace takes its
 * question from the script instead.
 */
const QUESTION = {
  title: { key: 'confirmTrade', text: 'Confirm Trade' },
  message: { key: 'youSureAcceptTrade', text: 'Are you sure you want to accept this trade?' },
  button: { key: 'accept', text: 'ACCEPT' },
};

export default function TradingAccept({
  componentId,
  script,
}: {
  componentId: string;
  script: TutorialScript;
}) {
  // Starts the step without the layer. It only ever turns true, so the layer stays until onDone
  // opens the next step.
  const [isAsking, setIsAsking] = useState(false);
  const { flow, texts } = script;
  // Passed as onDone rather than onConfirm, so moving on is tied to the end of the layer.
  const openNextStep = () => openTutorialStep(componentId, flow, 'CollectionProgress');
  return (
    <TutorialPage layer={isAsking && <ConfirmLayer {...QUESTION} onDone={openNextStep} />}>
      <Rise style={styles.header}>
        <ScriptText text={texts.trading} role="heading" style={tutorialTextStyles.title} />
        <PlatformImage source={tradeIcon} contentFit="contain" style={styles.icon} />
        <ScriptText text={texts.tapTheOffer} style={tutorialTextStyles.text} />
      </Rise>
      <Rise delay={200}>
        <TutorialTabs tabs={[{ text: texts.incoming }, { text: texts.outgoing }]} />
      </Rise>
      <Rise delay={400}>
        <TradeOffer script={script} onPress={() => setIsAsking(true)} />
      </Rise>
    </TutorialPage>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: space.l },
  icon: { width: 40, height: 40 },
});
