/*
 * Shows the seasons of the current category in a bottom sheet and marks the active one. The sheet
 * serves two kinds of callers: one that passes `seasonId` and `setSeason` keeps a season of its
 * own, and without them the sheet reads and changes the app's season. Either way, a choice closes
 * the sheet, and closing it without a choice changes nothing.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { setSeason as setAppSeason } from '@/core/app/operations';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { formatSeason } from '@/data/format/seasons';
import { useSeasons } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export default function SelectSeason({
  componentId,
  seasonId,
  setSeason,
}: ShownScreenProps<'nuvra.nav.screens.SelectSeason'>) {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const appSeason = useAppSelector(({ app }) => app.season);
  const { data, error, isLoading, refetch } = useSeasons(categoryId);
  // The caller's season takes precedence. The app's season may be a year such as the number 2021
  // or a name, so `formatSeason` turns it into the id that the rows have. If it returns nothing,
  // no row is marked.
  const active = formatSeason(seasonId ?? appSeason)?.id;

  const close = () => dismissOverlay(componentId);
  const choose = (season: string) => {
    // With a caller's `setSeason`, the app's season must stay as it is, so the two are
    // alternatives.
    if (setSeason) setSeason(season);
    else dispatch(setAppSeason(season));
    close();
  };

  return (
    <BottomSheet title="Select Season" onClose={close}>
      <View style={styles.content}>
        <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
          {(seasons) => (
            <ScrollView>
              {seasons.map(({ id, name }) => {
                // Ids are compared strictly, which is why `active` has to be a formatted id and
                // not the raw season.
                const isActive = id === active;
                return (
                  <DebouncedButton
                    key={id}
                    accessibilityState={{ selected: isActive }}
                    onPress={() => choose(id)}
                    style={[styles.row, isActive && styles.activeRow]}
                  >
                    <Text style={[styles.name, isActive && styles.activeName]}>{name}</Text>
                  </DebouncedButton>
                );
              })}
            </ScrollView>
          )}
        </LoadedContent>
      </View>
    </BottomSheet>
  );
}

/**
 * Width of the bar at the left of the active row. The row's left padding shrinks by the same 4, so
 * its name stays in line with the others.
 */
const BAR = 4;

/**
 * The minimum height keeps the sheet from collapsing while the seasons load, and `flexShrink` lets
 * a long list shrink to the space available and scroll.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1, minHeight: 240 },
  row: {
    paddingHorizontal: space.page,
    paddingVertical: space.l,
    borderBottomWidth: 1,
    borderBottomColor: colors.midPurple,
  },
  activeRow: {
    paddingLeft: space.page - BAR,
    borderLeftWidth: BAR,
    borderLeftColor: colors.darkGreen,
    borderBottomWidth: 0,
    backgroundColor: colors.midPurple,
  },
  name: { ...texts.name, textTransform: 'uppercase' },
  activeName: { color: colors.darkGreen },
});
