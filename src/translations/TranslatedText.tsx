import { type ReactNode, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextProps } from 'react-native';
import { Text } from '@/theme/Text';
import { i18n, RIGHT_TO_LEFT_LANGUAGE } from './i18n';
import { recordMissing } from './missing';

interface Props extends TextProps {
  translationKey?: string;
  /** The English text, which is shown if there is no translation. */
  children?: ReactNode;
  /** If false, shows `children` even if there is a translation. */
  translate?: boolean;
  multiline?: boolean;
  numberOfLines?: number;
}

const asText = (children: ReactNode) =>
  Array.isArray(children) ? children.join('') : children == null ? '' : String(children);

/** For strings, such as labels for screen readers, use `t`. */
export function TranslatedText({ translationKey, translate = true, ...rest }: Props) {
  return translate && translationKey ? (
    <Translation translationKey={translationKey} {...rest} />
  ) : (
    <PlainText {...rest} />
  );
}

function Translation({
  translationKey,
  children,
  multiline = false,
  numberOfLines = 1,
  style,
  ...rest
}: Props & { translationKey: string }) {
  const { t } = useTranslation(undefined, { i18n });
  const translation = t(translationKey);
  const isMissing = translation === translationKey;
  const text = isMissing ? asText(children) : translation;
  useEffect(() => {
    if (isMissing) recordMissing(translationKey, text);
  }, [isMissing, translationKey, text]);

  const direction = i18n.language === RIGHT_TO_LEFT_LANGUAGE ? styles.rightToLeft : styles.leftToRight;
  return (
    <Text
      {...rest}
      numberOfLines={multiline && numberOfLines <= 1 ? undefined : numberOfLines}
      style={[styles.base, direction, style]}
    >
      {text}
    </Text>
  );
}

function PlainText({ children, multiline: _, numberOfLines = 1, style, ...rest }: Props) {
  return (
    <Text
      {...rest}
      numberOfLines={numberOfLines > 1 ? numberOfLines : undefined}
      style={[styles.base, style]}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  base: { overflow: 'hidden', maxWidth: '100%' },
  leftToRight: { writingDirection: 'ltr' },
  // The layout stays left-to-right: without `textAlign`, the writing direction would align the text to the right.
  rightToLeft: { writingDirection: 'rtl', textAlign: 'left' },
});
