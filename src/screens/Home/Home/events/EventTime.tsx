import { StyleSheet, View } from 'react-native';
import type { CalendarEvent } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { type EventPhase, timeTo } from './eventTime';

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

/** The time to an event's start, then to its end. */
export function EventTime({ event, phase, now }: Props) {
  const { key, text } = LABELS[phase];
  const isSoon = phase === 'soon';
  return (
    <View style={isSoon ? styles.stacked : styles.inLine}>
      <TranslatedText translationKey={key} style={styles.label}>
        {text}
      </TranslatedText>
      <Text style={[styles.time, isSoon && styles.largeTime]}>
        {timeTo(isSoon ? event.start : event.end, now)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  stacked: { marginTop: 6 },
  inLine: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 6 },
  label: { fontSize: 9, ...fontWeightSemiBold() },
  time: { color: colors.white, fontSize: 10, fontVariant: ['tabular-nums'], ...fontNumberBold() },
  largeTime: { color: colors.darkGreen, fontSize: 14 },
});
