/*
 * Passes a script text to TranslatedText: the key, if there is one, selects the translation, and
 * the English text goes in as the child.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { TranslatedText } from '@/translations/TranslatedText';
import type { TutorialText } from '../script';

interface Props {
  text: TutorialText;
  style?: StyleProp<TextStyle>;
  role?: 'heading';
  allowFontScaling?: boolean;
}

export const ScriptText = ({ text: { key, text }, ...rest }: Props) => (
  <TranslatedText translationKey={key} multiline {...rest}>
    {text}
  </TranslatedText>
);
