import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { PlatformImage } from './PlatformImage';

interface Props {
  /** What there could be: for a list that fills the screen. */
  icon?: ComponentProps<typeof PlatformImage>['source'];
  title?: string;
  titleTranslationKey?: string;
  message?: string;
  messageTranslationKey?: string;
  /** Without it the keys are ignored and the texts shown as given. */
  translate?: boolean;
}

/** Stands where a list or a page has nothing to show. */
export function EmptyMessage({
  icon,
  title = '',
  titleTranslationKey,
  message = '',
  messageTranslationKey,
  translate = false,
}: Props) {
  return (
    <View style={styles.box}>
      {icon && (
        <PlatformImage
          source={icon}
          tintColor={colors.lightestPurple}
          contentFit="contain"
          style={styles.icon}
        />
      )}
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
  icon: { width: 72, height: 72, marginBottom: 12 },
  title: {
    color: colors.white,
    fontSize: 12,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...fontWeightBlack(),
  },
  message: { color: colors.inactive, fontSize: 12, textAlign: 'center' },
});
