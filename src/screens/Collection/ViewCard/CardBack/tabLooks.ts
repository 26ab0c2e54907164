/*
 * Builds the style sets for the tab menu on a card's back. Each design is described by a short
 * `Look`, which `tabLook` expands into the full set that `TabMenu` expects, with separate styles
 * for selected tabs. `underline` and `pills` produce variants of two common designs.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import type { TabMenuStyles } from '../TabMenu';

/**
 * Only what differs between designs; `tabLook` adds the rest.
 */
interface Look {
  height: number;
  margin?: number;
  tab: ViewStyle;
  iconSize: number;
  /** Absent if the tabs only show icons. */
  label?: TextStyle;
  /** `color` applies to the tab's icon and label. */
  selected: { tab: ViewStyle; color: string };
}

/**
 * Without a `label`, the labels get `display: 'none'`, also on the selected tab, because its style
 * starts as a copy of the normal one.
 */
function tabLook({
  height,
  margin,
  tab: ownTab,
  iconSize,
  label = { display: 'none' },
  selected,
}: Look): TabMenuStyles {
  // The design's own values come last and win over the shared ones.
  const tab = { ...styles.tab, ...ownTab };
  const icon = { width: iconSize, height: iconSize, tintColor: colors.transwhite30 };
  // Every active style repeats the inactive one and then overrides parts of it, so it is complete
  // by itself.
  return StyleSheet.create({
    container: { flexDirection: 'row', height, marginHorizontal: margin },
    tab,
    tabActive: { ...tab, ...selected.tab },
    icon,
    iconActive: { ...icon, tintColor: selected.color },
    tabLabel: label,
    tabLabelActive: { ...label, color: selected.color },
  });
}

const styles = StyleSheet.create({
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
});

/**
 * `width` is the thickness of the line below the tabs. Selecting a tab only changes colours, so
 * nothing moves.
 */
const underline = (width: number) =>
  tabLook({
    height: 50,
    tab: { borderBottomWidth: width, borderColor: colors.transwhite05 },
    iconSize: 22,
    selected: { tab: { borderColor: colors.transwhite30 }, color: colors.white },
  });

/**
 * `height` includes the margins above and below the pills, so the pills themselves are lower than
 * 60. A selected pill is filled with white, and its dark `color` replaces the one from `label`.
 */
const pills = (outline: string, label: TextStyle) =>
  tabLook({
    height: 60,
    margin: space.m,
    tab: {
      marginTop: space.l,
      marginBottom: space.s,
      marginHorizontal: space.xs,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: outline,
    },
    iconSize: 18,
    label,
    selected: {
      tab: { borderColor: colors.white, backgroundColor: colors.white },
      color: colors.darkestPurple,
    },
  });

/**
 * These calls run while the module loads, so `styles`, `underline` and `pills` must be defined
 * above. In `streamer`, the selected tab differs only in the colour of its icon.
 */
export const TAB_LOOKS = {
  fineUnderline: underline(1),
  underline: underline(2),
  boldUnderline: underline(3),
  labelledUnderline: tabLook({
    height: 50,
    margin: space.m,
    tab: { borderBottomWidth: 1, borderColor: colors.transwhite05 },
    iconSize: 18,
    label: { ...fontWeightBold(), fontSize: 12, color: colors.transwhite50 },
    selected: { tab: { borderColor: colors.white }, color: colors.white },
  }),
  pills: pills(colors.inactive, { ...fontNumberBold(), fontSize: 10, color: colors.inactive }),
  lightPills: pills(colors.transwhite30, { ...fontWeightBold(), fontSize: 12, color: colors.transwhite30 }),
  streamer: tabLook({
    height: 34,
    tab: { borderBottomWidth: 1, borderColor: colors.white },
    iconSize: 18,
    selected: { tab: {}, color: colors.white },
  }),
};
