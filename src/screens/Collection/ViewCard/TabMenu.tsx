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
import type { PictureSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface TabRecord {
  /** Unlike the others' in the bar. */
  key: string;
  /** Shown as it is. */
  label?: string;
  /** Before the label. */
  icon?: ImageRequireSource;
  /** In a box of its own, such as a tier's picture. */
  image?: PictureSource | ImageRequireSource;
  active?: boolean;
  hide?: boolean;
  /** Adds the sheet's `tabShrink`. */
  shrink?: boolean;
  handlePress: () => void;
}

/** What a bar looks like. The active styles replace the others, they aren't laid over them. */
export interface TabMenuStyles {
  container?: StyleProp<ViewStyle>;
  title?: StyleProp<TextStyle>;
  tab?: StyleProp<ViewStyle>;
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
  /** In place of the bar's own look. */
  styles?: TabMenuStyles;
}

/** A bar of tabs. Who draws it keeps which one is selected. */
export function TabMenu({ title, tabs, styles = ownLook }: Props) {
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

const ownLook = StyleSheet.create({
  container: {},
  tab,
  tabActive: { ...tab, backgroundColor: colors.darkPink },
  icon,
  iconActive: { ...icon, tintColor: colors.white },
  image: { width: 30, height: 30 },
  tabLabel: label,
  tabLabelActive: { ...label, color: colors.white },
});
