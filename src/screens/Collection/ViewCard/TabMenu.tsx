/*
 * Draws a bar of buttons from a list of records, after an optional title. Which tab is active
 * comes from the records, and a press just calls the record's handler, so the caller must pass new
 * records to move the highlight. The looks come from one set of styles, either the default or the
 * caller's, without mixing them.
 */
import {
  type ImageRequireSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { RemoteImageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface TabRecord {
  /** Must be unique in the bar. */
  key: string;
  /** Shown without translation. */
  label?: string;
  /**
   * Has a separate style for the active tab, which by default changes its tint.
   */
  icon?: ImageRequireSource;
  /**
   * Has the same style whether the tab is active or not, and no tint by default.
   */
  image?: RemoteImageSource | ImageRequireSource;
  active?: boolean;
  hide?: boolean;
  /**
   * Adds tabShrink to the tab's style. The default styles don't define it, so there it changes
   * nothing.
   */
  shrink?: boolean;
  handlePress: () => void;
}

/** The active styles replace the normal ones instead of extending them. */
export interface TabMenuStyles {
  container?: StyleProp<ViewStyle>;
  title?: StyleProp<TextStyle>;
  tab?: StyleProp<ViewStyle>;
  /**
   * Must repeat the size and alignment of tab, as the active tab doesn't get that style.
   */
  tabActive?: StyleProp<ViewStyle>;
  tabShrink?: StyleProp<ViewStyle>;
  icon?: StyleProp<ImageStyle>;
  iconActive?: StyleProp<ImageStyle>;
  imageContainer?: StyleProp<ViewStyle>;
  image?: StyleProp<ImageStyle>;
  tabLabel?: StyleProp<TextStyle>;
  tabLabelActive?: StyleProp<TextStyle>;
}

interface Props {
  title?: string;
  tabs: readonly TabRecord[];
  /** Replaces all default styles. */
  styles?: TabMenuStyles;
}

/** The caller keeps track of which tab is selected. */
export function TabMenu({ title, tabs, styles = defaultStyles }: Props) {
  // An empty title or label is turned into false, because React Native can't show a bare string
  // outside a Text. The icon is compared with undefined instead, as a bundled image may be a
  // number.
  return (
    <View accessibilityRole="tablist" style={styles.container}>
      {Boolean(title) && <Text style={styles.title}>{title}</Text>}
      {tabs
        .filter(({ hide }) => !hide)
        .map(({ key, label, icon, image, active = false, shrink = false, handlePress }) => (
          <DebouncedButton
            key={key}
            accessibilityRole="tab"
            accessibilityLabel={label || undefined}
            aria-selected={active}
            onPress={handlePress}
            style={[active ? styles.tabActive : styles.tab, shrink && styles.tabShrink]}
          >
            {icon !== undefined && (
              <PlatformImage
                source={icon}
                contentFit="contain"
                style={active ? styles.iconActive : styles.icon}
              />
            )}
            {image !== undefined && (
              <View style={styles.imageContainer}>
                <PlatformImage source={image} contentFit="contain" style={styles.image} />
              </View>
            )}
            {Boolean(label) && <Text style={active ? styles.tabLabelActive : styles.tabLabel}>{label}</Text>}
          </DebouncedButton>
        ))}
    </View>
  );
}

/**
 * These are plain objects so that the active styles below can copy them and change just the color.
 * The radius is half of 44, which makes the tab a circle.
 */
const tab = {
  width: 44,
  height: 44,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 22,
  backgroundColor: colors.lightPurple,
} as const;
const icon = { width: 14, height: 14, tintColor: colors.inactive };
const label = { ...fontWeightBlack(), fontSize: 12, color: colors.darkPink };

const defaultStyles = StyleSheet.create({
  container: {},
  tab,
  tabActive: { ...tab, backgroundColor: colors.darkPink },
  icon,
  iconActive: { ...icon, tintColor: colors.white },
  image: { width: 30, height: 30 },
  tabLabel: label,
  tabLabelActive: { ...label, color: colors.white },
});
