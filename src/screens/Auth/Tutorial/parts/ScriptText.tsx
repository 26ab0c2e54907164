import type { StyleProp, TextStyle } from 'react-native';
import { TranslatedText } from '@/translations/TranslatedText';
import type { TutorialText } from '../script';

interface Props {
  text: TutorialText;
  style?: StyleProp<TextStyle>;
  role?: 'heading';
  allowFontScaling?: boolean;
}

/** One of the tutorial's texts. Wraps if it is too long for one line. */
export const ScriptText = ({ text: { key, text }, ...rest }: Props) => (
  <TranslatedText translationKey={key} multiline {...rest}>
    {text}
  </TranslatedText>
);
