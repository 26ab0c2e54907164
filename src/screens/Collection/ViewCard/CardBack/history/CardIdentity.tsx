/*
 * Shows a card's ID and mint number, followed by the heading for the history. `HistoryPane` and
 * `FaceitHistoryPane` place it directly above their `HistoryList`, which has no heading of its
 * own.
 */
import { StyleSheet, View } from 'react-native';
import type { Card } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export function CardIdentity({ card: { uuid, mintBatch, mintNumber } }: { card: Card }) {
  return (
    <View style={styles.identity}>
      <Fact title="Card ID" value={uuid} />
      <Fact title="Mint No." value={`${mintBatch}${mintNumber}`} />
      <Text accessibilityRole="header" style={styles.title}>
        Card History
      </Text>
    </View>
  );
}

/**
 * The value is nested in the outer text, so it continues the same line and inherits the font,
 * changing only the color.
 */
function Fact({ title, value }: { title: string; value: string }) {
  return (
    <Text style={styles.fact}>
      {`${title} `}
      <Text style={styles.value}>{value}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  identity: { gap: 2, paddingHorizontal: space.m },
  fact: { ...texts.note, color: colors.transwhite60 },
  value: { color: colors.white },
  title: { ...texts.name, marginTop: space.m, marginBottom: space.xs, textAlign: 'center' },
});
