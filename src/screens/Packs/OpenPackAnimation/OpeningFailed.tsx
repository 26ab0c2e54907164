/*
 * Tells the user why opening a pack failed and what has become of it. The `pack` state of the
 * failure selects a fixed title and text from a table, and the `reason` is shown between them as
 * it came. The same state decides what else appears: the pack's picture only if it is still
 * sealed, and the retry button if it is sealed or its state is unknown. The close button is there
 * in all four states.
 */
import { StyleSheet, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { PillButton } from '@/components/ui/PillButton';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import type { OpeningFailure } from './useOpening';

interface Props {
  packTemplate: PackTemplate;
  failure: OpeningFailure;
  onRetry: () => void;
  onClose: () => void;
}

/**
 * Shared by three of the four states. 'opened' has a title of its own, because there the opening
 * did happen and just its result is missing.
 */
const NOT_OPENED = { titleKey: 'label_openingFailed', title: 'We couldn’t open this pack' };

/**
 * The keys are the values of `OpeningFailure['pack']`. A state added to that type without an entry
 * here makes the lookup in the component a type error.
 */
const MESSAGES = {
  sealed: {
    ...NOT_OPENED,
    key: 'label_packStillSealed',
    text: 'Don’t worry: the pack is still yours, and still sealed.',
  },
  opened: {
    titleKey: 'label_packOpenedUnseen',
    title: 'Your pack has been opened',
    key: 'label_packItemsInLibrary',
    text: 'We couldn’t show your items. They’re in your library.',
  },
  gone: {
    ...NOT_OPENED,
    key: 'label_packGone',
    text: 'It’s no longer in your unopened packs.',
  },
  unknown: {
    ...NOT_OPENED,
    key: 'label_packUnknown',
    text: 'Check your connection. Your packs and items are safe.',
  },
} as const;

/**
 * For example, 'gone' shows its title, the reason, the text and CLOSE, without TRY AGAIN, since
 * the user no longer has an unopened pack to try.
 */
export function OpeningFailed({ packTemplate, failure: { reason, pack }, onRetry, onClose }: Props) {
  const message = MESSAGES[pack];
  return (
    <View style={styles.screen}>
      {pack === 'sealed' && (
        <View style={styles.pack}>
          <PackTemplateImage packTemplate={packTemplate} thumbnail />
        </View>
      )}
      <TranslatedText translationKey={message.titleKey} multiline role="heading" style={styles.title}>
        {message.title}
      </TranslatedText>
      <TranslatedText multiline numberOfLines={6} style={styles.reason}>
        {reason}
      </TranslatedText>
      <TranslatedText translationKey={message.key} multiline style={styles.text}>
        {message.text}
      </TranslatedText>
      {(pack === 'sealed' || pack === 'unknown') && (
        <PillButton
          look="primary"
          label="TRY AGAIN"
          translationKey="button_tryAgain"
          size="large"
          onPress={onRetry}
        />
      )}
      <PillButton shortCooldown label="CLOSE" translationKey="button_close" size="large" onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: space.s, padding: space.page },
  pack: { alignItems: 'center', height: 200, marginBottom: space.m },
  title: { ...texts.heading, textAlign: 'center' },
  reason: { ...texts.body, color: colors.light, textAlign: 'center' },
  text: { ...texts.body, marginBottom: space.l, textAlign: 'center' },
});
