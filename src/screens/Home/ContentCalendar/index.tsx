/*
 * Shows one month of events, sorted into past, active and upcoming sections that fold open one at
 * a time. The chosen month drives a query; its events give the packs to load, the moments at which
 * the page has to change, and the days that calendarDays groups for each section. Pulling down, a
 * retry and the start or end of an event all refetch the same query. Pressing an event hands it to
 * openCalendarEntry, which picks the screen or web page to open.
 */
import chevronDown from '@assets/images/icons/chevron_down.png';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { PullToRefresh } from '@/components/ui/PullToRefresh';
import { useNow } from '@/components/ui/useNow';
import { useRunAt } from '@/components/ui/useRunAt';
import { useCategoryId } from '@/core/store';
import { useContentCalendar, useEventPacks } from '@/data/queryHooks';
import type { CalendarTheme } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { packIdOf } from '../Home/events/selectEvents';
import { CalendarDayRow } from './CalendarDayRow';
import { CalendarEventRow } from './CalendarEventRow';
import { CalendarMonthHeader } from './CalendarMonthHeader';
import { calendarDays, type Section } from './calendarDays';
import { openCalendarEntry } from './openCalendarEntry';

/**
 * In the order on screen. The section is also the key under which calendarDays returns its days,
 * so the two must use the same names.
 */
const SECTIONS: { section: Section; translationKey: string; title: string }[] = [
  { section: 'past', translationKey: 'label_past', title: 'PAST' },
  { section: 'active', translationKey: 'label_active', title: 'ACTIVE' },
  { section: 'upcoming', translationKey: 'label_upcoming', title: 'UPCOMING' },
];

export default function ContentCalendar({
  componentId,
}: ShownScreenProps<'nuvra.screens.Home.ContentCalendar'>) {
  const categoryId = useCategoryId();
  const { bottom } = useSafeAreaInsets();
  // Only the year and the month of this date count. Stepping replaces it with the first of another
  // month, because a later day could skip one: 31 January plus a month would land in March. Date
  // carries the index over the end of a year, so December, 11, plus one becomes January.
  const [month, setMonth] = useState(() => new Date());
  // At most one section is open, and undefined means that all are closed. It is separate from the
  // month, so stepping to another month leaves the same section open.
  const [openSection, setOpenSection] = useState<Section | undefined>('active');
  // getMonth counts from 0 but the request counts from 1, so May is 4 here and is asked for as 5.
  const calendar = useContentCalendar(categoryId, month.getFullYear(), month.getMonth() + 1);
  // Without data, while loading or after an error, the events are empty: the legend stays hidden
  // and LoadedContent decides what to show instead of the sections.
  const { events = [], themes = {} } = calendar.data ?? {};
  // Events without a pack add nothing to the list, and the Set keeps a pack shared by several
  // events from being asked for twice.
  const packs = useEventPacks([...new Set(events.flatMap((event) => packIdOf(event) ?? []))]);
  // Both ends of each event matter: at its start it moves from upcoming to active, and at its end
  // from active to past.
  const moments = events.flatMap(({ start, end }) => [start, end]);
  // Refetches at those moments, because what the service says about an event, such as its pack,
  // may change then.
  useRunAt(moments, calendar.refetch);
  // The time comes from useNow rather than from Date.now, so that the page renders again and
  // regroups the events when one of the moments passes.
  const days = calendarDays(events, month, useNow(moments));

  return (
    <View style={styles.page}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottom }]}
        refreshControl={<PullToRefresh refreshing={false} onRefresh={() => void calendar.refetch()} />}
      >
        <CalendarMonthHeader
          month={month}
          events={events}
          onStep={(months) => setMonth(new Date(month.getFullYear(), month.getMonth() + months, 1))}
        />
        {events.length > 0 && <Legend themes={Object.values(themes)} />}
        <LoadedContent
          data={calendar.data}
          error={calendar.error}
          isLoading={calendar.isLoading}
          onRetry={calendar.refetch}
        >
          {() =>
            SECTIONS.map(({ section, translationKey, title }) => {
              // Pressing the open section closes it, and pressing another one replaces it. The
              // count in the head adds up the entries of all days, so it can be read while the
              // section is closed.
              const isOpen = section === openSection;
              return (
                <View key={section} style={styles.section}>
                  <DebouncedButton
                    cooldown={200}
                    accessibilityState={{ expanded: isOpen }}
                    onPress={() => setOpenSection(isOpen ? undefined : section)}
                    style={styles.head}
                  >
                    <PlatformImage
                      source={chevronDown}
                      contentFit="contain"
                      tintColor={colors.inactive}
                      style={[styles.chevron, !isOpen && styles.closed]}
                    />
                    <TranslatedText translationKey={translationKey} style={styles.title}>
                      {title}
                    </TranslatedText>
                    <Text style={styles.count}>
                      {days[section].reduce((sum, { entries }) => sum + entries.length, 0)}
                    </Text>
                  </DebouncedButton>
                  {isOpen &&
                    days[section].map(({ date, entries }) => (
                      <CalendarDayRow key={date.getTime()} date={date}>
                        {entries.map((entry) => (
                          <CalendarEventRow
                            key={entry.id}
                            item={entry}
                            theme={themes[entry.type]}
                            pack={packs.data?.find(({ id }) => id === packIdOf(entry))}
                            onPress={() => openCalendarEntry(componentId, entry)}
                          />
                        ))}
                      </CalendarDayRow>
                    ))}
                </View>
              );
            })
          }
        </LoadedContent>
      </ScrollView>
    </View>
  );
}

/** Types with the same color share one entry. */
const Legend = ({ themes }: { themes: CalendarTheme[] }) => (
  <View style={styles.legend}>
    {[...new Map(themes.map((theme) => [theme.color, theme])).values()].map(({ color, icon }) => (
      <View key={color} style={styles.key}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <Text style={styles.word}>{icon}</Text>
      </View>
    ))}
  </View>
);

/**
 * The chevron's image points down, for an open section. The turn by -90 degrees makes it point
 * right when the section is closed.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginBottom: space.m,
    padding: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.darkPurple,
  },
  key: {
    minWidth: '25%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
  },
  swatch: { width: 14, height: 14, borderRadius: corner.round },
  word: texts.label,
  content: { flexGrow: 1, paddingHorizontal: space.page },
  section: { gap: space.m, marginBottom: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 44 },
  chevron: { width: 14, height: 14 },
  closed: { transform: [{ rotate: '-90deg' }] },
  title: texts.section,
  count: { ...texts.figure, marginLeft: 'auto', color: colors.inactive },
});
