import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { DebouncedButton } from './DebouncedButton';
import { Loader } from './Loader';

interface Props<Data> {
  /** Absent until it has been loaded. Once there, it stays shown, whatever a later reload brings. */
  data: Data | null | undefined;
  /** Anything but nothing: the last attempt failed. */
  error: unknown;
  onRetry: () => void;
  children: (data: Data) => ReactNode;
}

/**
 * The loader, then the content, or a message with a button that tries again. With a query:
 * `<LoadedContent data={query.data} error={query.error} onRetry={query.refetch}>`.
 */
export function LoadedContent<Data>({ data, error, onRetry, children }: Props<Data>) {
  if (data != null) return children(data);
  if (!error) return <Loader />;
  return (
    <View style={styles.box}>
      <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.message}>
        This could not be loaded.
      </TranslatedText>
      <DebouncedButton onPress={() => onRetry()} style={styles.button}>
        <TranslatedText translationKey="button_tryAgain" style={styles.label}>
          TRY AGAIN
        </TranslatedText>
      </DebouncedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  message: { color: colors.inactive, fontSize: 12, textAlign: 'center' },
  button: {
    height: 40,
    marginTop: 12,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: colors.lightPurple,
  },
  label: { color: colors.white, ...fontWeightBlack() },
});
