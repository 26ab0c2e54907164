import { StyleSheet, View } from 'react-native';
import { Chevron } from '@/components/ui/Chevron';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightMedium } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import type { MatchSummary } from './matches';

interface Props extends MatchSummary {
  created: string;
  busy: boolean;
  disabled: boolean;
  onPress: () => void;
}

export function RosterMatchRow({ title, subtitle, isWon, image, created, busy, disabled, onPress }: Props) {
  const color = isWon ? colors.darkGreen : colors.darkPink;
  return (
    <Panel
      busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, { backgroundColor: isWon ? colors.darkGreen20 : colors.darkPink20 }]}
    >
      <View style={styles.info}>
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
            style={[styles.result, { color }]}
          >
            VICTORY
          </TranslatedText>
        ) : (
          <TranslatedText
            translationKey="label_defeatLoud"
            allowFontScaling={false}
            style={[styles.result, { color }]}
          >
            DEFEAT
          </TranslatedText>
        )}
        <PrintedText style={styles.result}>VS</PrintedText>
      </View>
      <PlatformImage source={image} contentFit="contain" style={styles.image} />
      <Chevron />
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 72, gap: space.s, paddingVertical: space.s },
  info: { flex: 1 },
  date: { ...texts.label, ...fontWeightMedium(), textTransform: 'none' },
  middle: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  // Extends beyond the row, which cuts off its slanted ends.
  bar: {
    position: 'absolute',
    top: -space.l,
    bottom: -space.l,
    width: 4,
    transform: [{ skewX: '-14deg' }],
  },
  // The background hides the bar behind the text.
  result: {
    ...texts.label,
    ...fontNumberBold(),
    color: colors.white,
    paddingHorizontal: space.xs,
    borderRadius: corner.badge,
    overflow: 'hidden',
    backgroundColor: colors.darkestPurple,
  },
  image: { width: 44, height: 44, borderRadius: corner.inner, backgroundColor: colors.midPurple },
});
