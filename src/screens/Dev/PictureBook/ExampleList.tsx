import { FlashList } from '@shopify/flash-list';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface Props {
  /** The titles are also keys, so they must be unique. */
  entries: { title: string; content: ReactNode }[];
}

export function ExampleList({ entries }: Props) {
  return (
    <FlashList
      testID="PICTURE_BOOK"
      data={entries}
      keyExtractor={({ title }) => title}
      // The list must not reuse views for other examples, or a card's video or web page would flash up in the next one.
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
