import { ScrollView, StyleSheet, View } from 'react-native';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { space } from '@/theme/scale';
import { EXAMPLES } from './examples';

export default function Kit() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {Object.entries(EXAMPLES).map(([name, Examples]) => (
        <View key={name} style={styles.entry}>
          <SectionTitle title={name} />
          <Examples />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.page },
  entry: { gap: space.m },
});
