import emptyNotch from '@assets/images/icons/notch_empty_large_icon.png';
import fullNotch from '@assets/images/icons/notch_full_large_icon.png';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { t } from '@/translations/t';
import { getRosterOVRColor } from './rating';

interface Props {
  rosterLevel?: number;
  /** Determines the color of the notches, unless `color` does. */
  rating?: number;
  color?: string;
  /** Fills the notches from the left instead of from the right. */
  reverse?: boolean;
  /** Size of one notch. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

const LEVELS = [1, 2, 3, 4, 5];

export function RosterLevelNotches({
  rosterLevel = 0,
  rating,
  color = getRosterOVRColor(rating),
  reverse = false,
  size = 24,
  style,
}: Props) {
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${t('label_level', 'Level')} ${rosterLevel}`}
      // Makes up for the negative margin of the first notch.
      style={[styles.row, { paddingLeft: Math.ceil(size / 6) }, style]}
    >
      {(reverse ? LEVELS : [...LEVELS].reverse()).map((level) => (
        <PlatformImage
          key={level}
          source={level <= rosterLevel ? fullNotch : emptyNotch}
          tintColor={color}
          style={{ width: size, height: size, marginLeft: -Math.ceil(size / 6) }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
