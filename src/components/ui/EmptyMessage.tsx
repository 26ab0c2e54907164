/*
 * Fills the space its parent has left with a centred message: an icon in a round disc, a title and
 * a line of text, each rendered only if it is given. Both texts go through `TranslatedText` with
 * their key and the shared `translate` flag. `LoadedContent` uses it with just a `message`, to
 * show a refusal.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { PlatformImage } from './PlatformImage';

interface Props {
  /** Shows what the list would contain, such as a pack. */
  icon?: ComponentProps<typeof PlatformImage>['source'];
  /**
   * Without it no title is rendered, even if there is a key, because the check looks at this text
   * alone. The same goes for `message`.
   */
  title?: string;
  titleTranslationKey?: string;
  message?: string;
  messageTranslationKey?: string;
  /** Whether to translate the title and message by their keys. By default, they are shown as they are. */
  translate?: boolean;
}

export function EmptyMessage({
  icon,
  title = '',
  titleTranslationKey,
  message = '',
  messageTranslationKey,
  translate = false,
}: Props) {
  // The disc shrinks in low windows: at a height of 599 it is 72 wide, from 600 on 96. The icon
  // stays 44 by 44 in both.
  const size = useWindowDimensions().height < 600 ? 72 : 96;
  return (
    <View style={styles.box}>
      {icon && (
        <View style={[styles.disc, { width: size, height: size }]}>
          <PlatformImage source={icon} tintColor={colors.darkPink} contentFit="contain" style={styles.icon} />
        </View>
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
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: space.m,
    borderRadius: corner.round,
    borderWidth: 1,
    borderColor: colors.lightestPurple,
    backgroundColor: colors.midPurple,
  },
  icon: { width: 44, height: 44 },
  title: {
    color: colors.white,
    fontSize: 12,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...fontWeightBlack(),
  },
  message: { color: colors.inactive, fontSize: 12, textAlign: 'center' },
});
