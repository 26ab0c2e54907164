/*
 * Draws the row of filters above the market's results. It keeps no state: each press works out the
 * next value from the current `filters` and reports just that field through `onChange`, and the
 * parent passes the merged filters back in. Item type, need and price change at once, while the
 * season is chosen on another screen that answers through a callback.
 */
import needIcon from '@assets/images/icons/full_check_circle_icon.png';
import typeIcon from '@assets/images/icons/refresh_icon.png';
import seasonIcon from '@assets/images/icons/set_events_icon.png';
import priceIcon from '@assets/images/icons/sort_icon.png';
import { type ImageRequireSource, ScrollView, StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { seasonOf } from '@/data/format/seasons';
import { openSelectSeason } from '@/routes/nav';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { ITEM_TYPES, typeLabel } from '../itemTypes';
import type { MarketFilters } from './filters';

interface Props {
  filters: MarketFilters;
  /**
   * Receives only the fields that change, such as `{ price: 'desc' }`. The caller has to merge
   * them into the other filters, not replace those.
   */
  onChange: (change: Partial<MarketFilters>) => void;
}

export function FilterBar({ filters, onChange }: Props) {
  // `need` may be missing, and the default makes it a real boolean: the button then reports itself
  // as not selected, and the first press sends true. `season` has no default, as undefined is
  // passed on to the season screen as "none chosen".
  const { type, need = false, season, price } = filters;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.filters}
    >
      <Filter
        icon={typeIcon}
        label={typeLabel(type)}
        onPress={() => onChange({ type: ITEM_TYPES[type].next })}
      />
      <Filter
        icon={needIcon}
        label={t('label_need', 'NEED')}
        spokenLabel={t('label_onlyShowNeededTrueFalse', 'NEED ONLY')}
        isOn={need}
        onPress={() => onChange({ need: !need })}
      />
      <Filter
        icon={seasonIcon}
        label={seasonOf(season)?.name ?? '-'}
        onPress={() =>
          openSelectSeason({
            seasonId: season === undefined ? undefined : String(season),
            // Called when the user picks a season, long after the press itself has been handled.
            setSeason: (chosen) => onChange({ season: chosen }),
          })
        }
      />
      <Filter
        icon={priceIcon}
        label={`${t('label_priceColumn', 'PRICE')} ${price === 'asc' ? '▲' : '▼'}`}
        onPress={() => onChange({ price: price === 'asc' ? 'desc' : 'asc' })}
      />
    </ScrollView>
  );
}

interface FilterProps {
  icon: ImageRequireSource;
  /**
   * The visible text, which for type, season and price also contains the current value.
   */
  label: string;
  /** Read by screen readers instead of the label, if that is too short to be understood. */
  spokenLabel?: string;
  /** Only set for filters that can be turned on and off. */
  isOn?: boolean;
  onPress: () => void;
}

/**
 * `isOn` decides the background, the icon's tint, the text colour and the selected state together,
 * so that what is seen and what is read aloud agree. For filters that leave it undefined, no
 * selected state is announced. `hitSlop` makes the touch area larger than the low pill that is
 * drawn.
 */
const Filter = ({ icon, label, spokenLabel, isOn, onPress }: FilterProps) => (
  <DebouncedButton
    accessibilityLabel={spokenLabel}
    accessibilityState={{ selected: isOn }}
    cooldown={300}
    hitSlop={space.s}
    onPress={onPress}
    style={[styles.filter, isOn && styles.on]}
  >
    <PlatformImage
      source={icon}
      contentFit="contain"
      tintColor={isOn ? colors.white : colors.darkPink}
      style={styles.icon}
    />
    <Text style={[styles.label, isOn && styles.onLabel]}>{label}</Text>
  </DebouncedButton>
);

/**
 * A ScrollView grows to fill its parent by default. `flexGrow: 0` keeps the bar as high as its
 * content and leaves the remaining height to the results.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  filters: { alignItems: 'center', gap: space.s, minHeight: 40, paddingHorizontal: space.page },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 28,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.midPurple,
  },
  on: { backgroundColor: colors.darkTeal },
  icon: { width: 12, height: 12 },
  label: texts.label,
  onLabel: { color: colors.white },
});
