import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { isSameDay } from './calendarDays';

export function CalendarDayRow({ date, children }: { date: Date; children: ReactNode }) {
  return (
    <View style={styles.place}>
      {isSameDay(date, new Date()) && (
        <View style={styles.today}>
          <View style={styles.line} />
          <TranslatedText translationKey="label_today" style={styles.todayText}>
            TODAY
          </TranslatedText>
          <View style={styles.line} />
        </View>
      )}
      <View style={styles.row}>
        <View style={styles.day}>
          <Text style={styles.weekday}>{formatDate(date, 'ddd')}</Text>
          <Text style={styles.number}>{date.getDate()}</Text>
        </View>
        <View style={styles.events}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { gap: space.s },
  today: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  todayText: { ...texts.label, color: colors.darkTeal },
  line: { flex: 1, height: 1, backgroundColor: colors.darkTeal },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.m },
  day: { width: 44, alignItems: 'center', paddingTop: space.s },
  weekday: texts.label,
  number: texts.largeFigure,
  events: { flex: 1, gap: space.s },
});
