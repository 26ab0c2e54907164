import chevronDown from '@assets/images/icons/chevron_down.png';
import chevronLeft from '@assets/images/icons/chevron_left.png';
import chevronRight from '@assets/images/icons/chevron-right.png';
import { useState } from 'react';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CalendarEvent, CalendarEventType } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { isSameDay, typesOn, weeksOf } from './calendarDays';

/** The dots that mark event types in the calendar. Bundles have none. */
const DOTS: [type: CalendarEventType, color: string][] = [
  ['pack', '#99CC66'],
  ['crafting', '#1199EE'],
  ['spinner', '#FFAA22'],
  ['reward', '#BB66CC'],
];

const WEEK = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

interface Props {
  /** Any day of the month. */
  month: Date;
  events: readonly CalendarEvent[];
  onStep: (months: 1 | -1) => void;
}

export function CalendarMonthHeader({ month, events, onStep }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.header}>
      <View style={styles.bar}>
        <Arrow icon={chevronLeft} label="Previous month" onPress={() => onStep(-1)} />
        <Text aria-live="polite" style={styles.month}>
          {formatDate(month, 'MMMM YYYY')}
        </Text>
        <Arrow icon={chevronRight} label="Next month" onPress={() => onStep(1)} />
        <View style={styles.expand}>
          <Arrow
            icon={chevronDown}
            label={isOpen ? 'Hide days' : 'Show days'}
            isTurned={isOpen}
            onPress={() => setIsOpen(!isOpen)}
          />
        </View>
      </View>
      {isOpen && (
        <>
          <View style={styles.week}>
            {WEEK.map((day) => (
              <Text key={day} accessibilityLabel={day} style={[styles.cell, styles.weekday]}>
                {day.charAt(0)}
              </Text>
            ))}
          </View>
          {weeksOf(month).map((week) => (
            <View key={String(week[0])} style={styles.week}>
              {week.map((day) => (
                <View key={String(day)} style={styles.cell}>
                  {day.getMonth() === month.getMonth() && <Day day={day} types={typesOn(events, day)} />}
                </View>
              ))}
            </View>
          ))}
        </>
      )}
    </View>
  );
}

function Day({ day, types }: { day: Date; types: Set<CalendarEventType> }) {
  const dots = DOTS.filter(([type]) => types.has(type));
  return (
    <>
      {isSameDay(day, new Date()) && <View style={styles.today} />}
      <Text accessibilityLabel={[day.getDate(), ...dots.map(([type]) => type)].join(', ')} style={styles.day}>
        {day.getDate()}
      </Text>
      <View style={styles.dots}>
        {dots.map(([type, color]) => (
          <View key={type} style={[styles.dot, { backgroundColor: color }]} />
        ))}
      </View>
    </>
  );
}

interface ArrowProps {
  icon: ImageRequireSource;
  label: string;
  isTurned?: boolean;
  onPress: () => void;
}

const Arrow = ({ icon, label, isTurned = false, onPress }: ArrowProps) => (
  <DebouncedButton accessibilityLabel={label} cooldown={200} onPress={onPress} style={styles.arrow}>
    <PlatformImage
      source={icon}
      contentFit="contain"
      tintColor={colors.inactive}
      style={[styles.icon, isTurned && styles.turned]}
    />
  </DebouncedButton>
);

const styles = StyleSheet.create({
  header: { paddingBottom: space.s },
  bar: { flexDirection: 'row', alignItems: 'center' },
  month: { ...texts.section, minWidth: 160, textAlign: 'center', textTransform: 'uppercase' },
  expand: { marginLeft: 'auto' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 18, height: 18 },
  turned: { transform: [{ rotate: '180deg' }] },
  week: { flexDirection: 'row' },
  cell: { width: `${100 / 7}%`, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  weekday: { ...texts.label, minHeight: 0, paddingVertical: space.xs, textAlign: 'center' },
  day: texts.figure,
  today: {
    position: 'absolute',
    width: 36,
    height: 36,
    borderRadius: corner.round,
    backgroundColor: colors.darkTeal20,
  },
  dots: { flexDirection: 'row', gap: 2, height: 5 },
  dot: { width: 5, height: 5, borderRadius: corner.round },
});
