import { FlashList } from '@shopify/flash-list';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface Props {
  /** Each with a title of its own. */
  entries: { title: string; content: ReactNode }[];
}

/** A long page of titled examples. */
export function Pages({ entries }: Props) {
  return (
    <FlashList
      testID="PICTURE_BOOK"
      data={entries}
      keyExtractor={({ title }) => title}
      // A film or a web page handed on to another card would flash up there.
      getItemType={({ title }) => title}
      renderItem={({ item }) => (
        <View style={styles.entry}>
          <Text style={styles.title}>{item.title}</Text>
          {item.content}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  entry: { padding: 16, gap: 12, borderBottomWidth: 1, borderBottomColor: colors.lightPurple },
  title: { ...fontWeightBold(), color: colors.white },
});
