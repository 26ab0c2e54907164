import type { StyleProp, TextStyle } from 'react-native';
import { TranslatedText } from '@/translations/TranslatedText';
import type { TutorialText } from '../script';

interface Props {
  /** What it says. */
  of: TutorialText;
  style?: StyleProp<TextStyle>;
  role?: 'heading';
  allowFontScaling?: boolean;
}

/** A text of the script, on as many lines as it needs. */
export const Line = ({ of: { key, text }, ...rest }: Props) => (
  <TranslatedText translationKey={key} multiline {...rest}>
    {text}
  </TranslatedText>
);
