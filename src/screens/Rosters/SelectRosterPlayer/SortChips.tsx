/*
 * Draws a horizontally scrolling row of buttons, one for each entry of PLAYER_SORT_OPTIONS, after
 * a tinted filter icon. It keeps no state: the parent passes the chosen option in and hears of a
 * press through onSelect, so the highlight moves only when the parent renders the row with another
 * option.
 */
import filterIcon from '@assets/images/icons/filter_icon.png';
import { ScrollView, StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { PLAYER_SORT_OPTIONS, type SortOption } from './players';

interface Props {
  selected: SortOption;
  onSelect: (option: SortOption) => void;
}

export function SortChips({ selected, onSelect }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
    >
      <PlatformImage source={filterIcon} tintColor={colors.inactive} style={styles.icon} />
      {PLAYER_SORT_OPTIONS.map((option) => {
        // Options are compared by reference, so `selected` must be an object taken from
        // PLAYER_SORT_OPTIONS; an equal copy would highlight nothing. The chosen chip is disabled,
        // as choosing it again would change nothing.
        const isSelected = option === selected;
        return (
          <DebouncedButton
            key={option.id}
            disabled={isSelected}
            accessibilityState={{ selected: isSelected, disabled: isSelected }}
            hitSlop={space.s}
            onPress={() => onSelect(option)}
            style={[styles.chip, isSelected && styles.selected]}
          >
            <TranslatedText
              translationKey={option.translationKey}
              style={[styles.label, isSelected && styles.selectedLabel]}
            >
              {option.label}
            </TranslatedText>
          </DebouncedButton>
        );
      })}
    </ScrollView>
  );
}

/**
 * The bar's negative side margin and the equal padding of the chips cancel out: the first chip
 * stays in line with the page, while scrolled chips can run on through the page's margin.
 * `flexGrow: 0` keeps the ScrollView from taking spare height in a column.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, marginHorizontal: -space.page, marginBottom: space.m },
  chips: { alignItems: 'center', gap: space.s, paddingHorizontal: space.page },
  icon: { width: 16, height: 16 },
  chip: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: colors.lightPurple,
    borderRadius: corner.round,
  },
  selected: { borderColor: colors.darkPink },
  label: texts.note,
  selectedLabel: { color: colors.white },
});
