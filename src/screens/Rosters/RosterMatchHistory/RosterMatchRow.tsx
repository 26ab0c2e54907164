import chevronIcon from '@assets/images/icons/chevron-right.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import type { MatchSummary } from './matches';

interface Props extends MatchSummary {
  created: string;
  /** It is being opened. */
  busy: boolean;
  disabled: boolean;
  onPress: () => void;
}

export function RosterMatchRow({ title, subtitle, isWon, picture, created, busy, disabled, onPress }: Props) {
  const color = isWon ? colors.darkGreen : colors.darkPink;
  return (
    <DebouncedButton
      busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, { backgroundColor: isWon ? colors.darkGreen20 : colors.darkPink20 }]}
    >
      <View style={styles.words}>
        <Text numberOfLines={1} style={texts.name}>
          {title}
        </Text>
        <Text numberOfLines={1} style={texts.note}>
          {subtitle}
        </Text>
        <Text style={styles.date}>{formatDate(created, 'H:mma Do MMMM YYYY')}</Text>
      </View>
      <View style={styles.middle}>
        <View style={[styles.bar, { backgroundColor: color }]} />
        {isWon ? (
          <TranslatedText
            translationKey="label_victoryLoud"
            allowFontScaling={false}
            style={[styles.sign, { color }]}
          >
            VICTORY
          </TranslatedText>
        ) : (
          <TranslatedText
            translationKey="label_defeatLoud"
            allowFontScaling={false}
            style={[styles.sign, { color }]}
          >
            DEFEAT
          </TranslatedText>
        )}
        <PrintedText style={styles.sign}>VS</PrintedText>
      </View>
      <PlatformImage source={picture} contentFit="contain" style={styles.picture} />
      <PlatformImage source={chevronIcon} tintColor={colors.inactive} style={styles.chevron} />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 72,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: corner.card,
    overflow: 'hidden',
  },
  words: { flex: 1 },
  date: { ...texts.note, fontSize: 10 },
  middle: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  // Beyond the row's edges.
  bar: {
    position: 'absolute',
    top: -space.l,
    bottom: -space.l,
    width: 4,
    transform: [{ skewX: '-14deg' }],
  },
  // Over the bar.
  sign: {
    ...texts.figure,
    paddingHorizontal: space.xs,
    borderRadius: corner.badge,
    overflow: 'hidden',
    backgroundColor: colors.darkestPurple,
    fontSize: 10,
    lineHeight: 16,
  },
  picture: { width: 44, height: 44, borderRadius: corner.inner, backgroundColor: colors.midPurple },
  chevron: { width: 12, height: 12 },
});
