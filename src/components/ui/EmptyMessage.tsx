import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  title?: string;
  titleTranslationKey?: string;
  message?: string;
  messageTranslationKey?: string;
  /** Without it the keys are ignored and the texts shown as given. */
  translate?: boolean;
}

/** Stands where a list or a page has nothing to show. */
export function EmptyMessage({
  title = '',
  titleTranslationKey,
  message = '',
  messageTranslationKey,
  translate = false,
}: Props) {
  return (
    <View style={styles.box}>
      {title !== '' && (
        <TranslatedText
          translate={translate}
          translationKey={titleTranslationKey}
          multiline
          style={styles.title}
        >
          {title}
        </TranslatedText>
      )}
      {message !== '' && (
        <TranslatedText
          translate={translate}
          translationKey={messageTranslationKey}
          multiline
          style={styles.message}
        >
          {message}
        </TranslatedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    margin: 12,
    marginTop: 0,
    padding: 12,
    borderRadius: 8,
  },
  title: {
    color: colors.white,
    fontSize: 12,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...fontWeightBlack(),
  },
  message: { color: colors.inactive, fontSize: 12, textAlign: 'center' },
});
