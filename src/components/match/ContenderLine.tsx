/*
 * Lays out one side of a match in a line: avatar, name and chance of winning. It has no state and
 * calculates nothing; the parent formats the chance and decides who is favored.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  /**
   * Comes ready-made, so the caller is in charge of its size.
   */
  avatar: ReactNode;
  /**
   * Cut off after one line.
   */
  name: string;
  /** Chance of winning, such as "41%". */
  chance: string;
  /**
   * Turns the percentage from pink to green. It isn't derived from `chance`, so the caller has to
   * keep the two consistent.
   */
  isFavored: boolean;
}

export const ContenderLine = ({ avatar, name, chance, isFavored }: Props) => (
  <View style={styles.line}>
    {avatar}
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <View style={styles.chance}>
      <PrintedText style={[styles.percentage, isFavored && { color: colors.darkGreen }]}>
        {chance}
      </PrintedText>
      <TranslatedText translationKey="label_PercentageWinChance" style={texts.label}>
        WIN CHANCE
      </TranslatedText>
    </View>
  </View>
);

/**
 * `flex: 1` gives the name the width that is left over, which pushes the chance to the end of the
 * line and makes a long name shrink instead.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { ...texts.heading, flex: 1 },
  chance: { alignItems: 'flex-end' },
  percentage: { fontFamily: 'Russo One', fontSize: 20, lineHeight: 24, color: colors.darkPink },
});
