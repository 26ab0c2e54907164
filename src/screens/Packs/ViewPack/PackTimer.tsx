import { StyleSheet, View } from 'react-native';
import { useTimer } from '@/components/ui/useTimer';
import type { PackTemplate } from '@/data/records';
import { texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { countdownOf } from './countdown';

export function PackTimer({ packTemplate }: { packTemplate: PackTemplate }) {
  const countdown = countdownOf(packTemplate, useTimer().getTime());
  if (!countdown) return null;
  return (
    <View>
      <TranslatedText translationKey={countdown.translationKey} style={styles.label}>
        {countdown.label}
      </TranslatedText>
      {/* Ignores the user's font size, or it could overlap the labels next to it. */}
      <PrintedText style={styles.time}>{countdown.time}</PrintedText>
    </View>
  );
}

const styles = StyleSheet.create({ label: texts.label, time: texts.largeFigure });
