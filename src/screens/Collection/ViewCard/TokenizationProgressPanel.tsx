/*
 * Covers its surroundings with a message while an item moves to or from an Ethereum wallet or is
 * being tokenized. One function turns the card's two state fields into the text of the current
 * step, and without such a text nothing is drawn. The button below the message just closes the
 * modals.
 */
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { Spinner } from '@/components/ui/Spinner';
import type { Card } from '@/data/records';
import { dismissAllModals } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

/**
 * The status goes first: with 'eth_locking' and an ethStatus of 'creating', the text is about
 * sending to the wallet. Missing fields give undefined, so a card that hasn't loaded isn't
 * covered.
 */
function stepOf({ status, ethStatus }: Partial<Card>): string | undefined {
  if (status === 'eth_unlocking') {
    return t('label_requestingFromEther', 'REQUESTING ITEM FROM ETHEREUM WALLET');
  }
  if (status === 'eth_locking') return t('label_sendingToEtherWallet', 'SENDING TO ETHEREUM WALLET');
  return ethStatus === 'creating' ? t('label_tokenizingInProgress', 'TOKENIZING IN PROGRESS') : undefined;
}

export function TokenizationProgressPanel({ card }: { card: Partial<Card> }) {
  const step = stepOf(card);
  if (!step) return null;
  // The button closes all open modals, unlike the one in the page's header, which closes just its
  // own.
  return (
    <View style={styles.panel}>
      <View style={styles.middle}>
        <Spinner size={20} color={colors.darkPink} />
        <Text style={styles.step}>{step}</Text>
        <TranslatedText translationKey="label_canTake30Min" multiline style={styles.note}>
          This can take up to 30 minutes to complete.
        </TranslatedText>
      </View>
      <View style={styles.box}>
        <TranslatedText
          translationKey="label_feelFreeToCloseNotifyTokenizing"
          multiline
          style={[texts.body, styles.centered]}
        >
          Feel free to close this screen and we will notify you when your item has finished tokenizing.
        </TranslatedText>
        <PillButton
          label="CLOSE ME"
          translationKey="button_closeMe"
          onPress={() => void dismissAllModals()}
          style={{ backgroundColor: colors.lightestPurple }}
        />
      </View>
    </View>
  );
}

/**
 * The panel takes no space in the layout and fills the view it is placed in, so its parent decides
 * how much is covered.
 */
const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    zIndex: 20,
    alignItems: 'center',
    paddingBottom: space.xl,
    backgroundColor: colors.darkermorePurple,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.page },
  step: { ...texts.button, textAlign: 'center' },
  note: { ...texts.note, color: colors.transwhite60, textAlign: 'center' },
  box: {
    width: '80%',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: corner.inner,
    backgroundColor: colors.midPurple,
  },
  centered: { textAlign: 'center' },
});
