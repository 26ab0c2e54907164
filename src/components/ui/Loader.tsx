/*
 * Centres a spinner, with an optional message below it, in the space its parent has left. Screen
 * readers get the whole as a single progress bar.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { Spinner } from './Spinner';

interface Props {
  /** Shown as it is: `Loader` doesn't translate it. */
  message?: string;
  size?: number;
}

export function Loader({ message, size = 34 }: Props) {
  // An empty `message` counts as none: the label falls back to 'Loading', and no text is rendered.
  return (
    <View accessible role="progressbar" accessibilityLabel={message || 'Loading'} style={styles.box}>
      <Spinner size={size} />
      {message ? <Text style={styles.message}>{message}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  message: { marginTop: 12, color: colors.inactive, fontSize: 12, ...fontWeightExtraBold() },
});
