/*
 * Asks the user to confirm turning a card into an Ethereum token. The layout and the confirm
 * control belong to `ExplainedStep`; this screen supplies the two numbered explanations, the
 * current price and the warning that the step is final. On confirmation it dispatches
 * `tokenizeCard` with the card it was opened with.
 */
import image from '@assets/images/blockchain/blockchainCREATE.png';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { Divider, ExplainedStep } from '../kit/ExplainedStep';
import { tokenizeCard } from '../tokenSteps';

export default function TokenizeModal({
  componentId,
  card,
}: ShownScreenProps<'nuvra.blockchain.screens.TokenizeModal'>) {
  const dispatch = useAppDispatch();
  // The cost comes from the app's settings and is undefined while they have no `eth` part. It is
  // passed on like that, so `ExplainedStep` has to cope with a missing price.
  const price = useAppSelector(({ app }) => app.settings.eth?.createCost);
  return (
    <ExplainedStep
      componentId={componentId}
      image={image}
      title={t('label_createYourEthTokenWithNuvra', 'Create your very own Ethereum token with Nuvra!')}
      price={price}
      priceLabel={t('label_currentTokenCreationCost', 'CURRENT TOKEN CREATION COST')}
      onConfirm={() => dispatch(tokenizeCard(card))}
      warning={
        <View style={styles.warning}>
          <Text style={styles.warningText}>
            {t('label_tokenItemCannotBeReversed', 'TOKENIZING AN ITEM CANNOT BE REVERSED')}
          </Text>
        </View>
      }
    >
      <Step
        number={1}
        text={t('label_turnAnyCardToEthToken', 'You can turn any Nuvra card into an Ethereum token')}
      />
      <Divider />
      <Step
        number={2}
        text={t(
          'label_onceCreatedTradeToWallet',
          'Once you create a token you can trade it out to your own wallet or keep it safely here on Nuvra',
        )}
      />
      <Divider />
    </ExplainedStep>
  );
}

/**
 * Can be declared below the screen that uses it, because the screen renders only after the whole
 * module has run.
 */
const Step = ({ number, text }: { number: number; text: string }) => (
  <View style={styles.step}>
    <View style={styles.disc}>
      <Text style={texts.largeFigure}>{number}</Text>
    </View>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The disc has a fixed size, so the number stays centred in it whatever the length of the text
 * below.
 */
const styles = StyleSheet.create({
  step: { alignItems: 'center', gap: space.s },
  disc: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  text: { ...texts.body, textAlign: 'center' },
  warning: { width: '80%', padding: space.m, borderRadius: corner.inner, backgroundColor: colors.darkPink10 },
  warningText: { ...texts.button, color: colors.darkPink, textAlign: 'center' },
});
