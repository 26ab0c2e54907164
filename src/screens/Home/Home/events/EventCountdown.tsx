import { StyleSheet, View } from 'react-native';
import type { CalendarEvent } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { type EventPhase, timeLeftText } from './eventTime';

const LABELS: Record<EventPhase, { key: string; text: string }> = {
  soon: { key: 'label_dropsIn', text: 'DROPS IN' },
  live: { key: 'label_endsIn', text: 'ENDS IN' },
  over: { key: 'label_finished', text: 'FINISHED' },
};

interface Props {
  event: Pick<CalendarEvent, 'start' | 'end'>;
  phase: EventPhase;
  now: number;
}

export function EventCountdown({ event, phase, now }: Props) {
  const { key, text } = LABELS[phase];
  const isSoon = phase === 'soon';
  return (
    <View style={!isSoon && styles.inLine}>
      <TranslatedText translationKey={key} style={texts.label}>
        {text}
      </TranslatedText>
      <Text style={[styles.time, isSoon && styles.timeToStart]}>
        {timeLeftText(isSoon ? event.start : event.end, now)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  inLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  time: { ...texts.smallFigure, fontVariant: ['tabular-nums'] },
  timeToStart: { ...texts.figure, color: colors.darkGreen },
});
