import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import type { OpeningFailure } from './useOpening';

interface Props {
  failure: OpeningFailure;
  onRetry: () => void;
  onClose: () => void;
}

const NOT_OPENED = { titleKey: 'label_openingFailed', title: 'This pack could not be opened' };

const FATES = {
  sealed: {
    ...NOT_OPENED,
    key: 'label_packStillSealed',
    text: 'Nothing is lost: the pack is still yours, and still sealed.',
  },
  opened: {
    titleKey: 'label_packOpenedUnseen',
    title: 'Your pack has been opened',
    key: 'label_packItemsInLibrary',
    text: 'Its items could not be shown. They are in your library.',
  },
  unknown: {
    ...NOT_OPENED,
    key: 'label_packUnknown',
    text: 'Check your connection. Your packs and items are safe.',
  },
} as const;

/** Says why nothing is revealed and what became of the pack. */
export function OpeningFailed({ failure: { reason, pack }, onRetry, onClose }: Props) {
  const fate = FATES[pack];
  return (
    <View style={styles.screen}>
      <TranslatedText translationKey={fate.titleKey} multiline role="heading" style={styles.title}>
        {fate.title}
      </TranslatedText>
      <TranslatedText multiline numberOfLines={6} style={styles.reason}>
        {reason}
      </TranslatedText>
      <TranslatedText translationKey={fate.key} multiline style={styles.text}>
        {fate.text}
      </TranslatedText>
      {pack !== 'opened' && (
        <PillButton
          look="primary"
          label="TRY AGAIN"
          translationKey="button_tryAgain"
          onPress={onRetry}
          style={styles.button}
        />
      )}
      <PillButton label="CLOSE" translationKey="button_close" onPress={onClose} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30 },
  title: { marginBottom: 10, color: colors.white, fontSize: 20, textAlign: 'center', ...fontWeightBlack() },
  reason: { marginBottom: 6, color: colors.light, textAlign: 'center' },
  text: { marginBottom: 26, textAlign: 'center' },
  button: { alignSelf: 'stretch', minHeight: 46, marginTop: 10 },
});
