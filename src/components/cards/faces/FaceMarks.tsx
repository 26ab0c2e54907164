import { type ColorValue, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { Text } from '@/theme/Text';
import { scaledStyles } from './scaledStyles';
import { countText } from './texts';

export interface Marks {
  /** Copies; shown from two on. */
  count?: number;
  /** Shown as it is; an empty one draws nothing. */
  label?: string;
  labelColor?: ColorValue;
  badges?: readonly number[];
}

/** What a face says beside its card: how many copies, a label, and a column of badges. */
export function FaceMarks({
  baseRatio,
  count,
  label,
  labelColor = colors.darkGreen,
  badges = [],
}: Marks & { baseRatio: number }) {
  const copies = countText(count);
  if (!copies && !label && badges.length === 0) return null;
  const styles = sheet(baseRatio);
  return (
    <>
      {copies !== '' && (
        <View style={styles.count}>
          <Text style={styles.countText}>{copies}</Text>
        </View>
      )}
      {label && (
        <View style={[styles.label, { backgroundColor: labelColor }]}>
          <Text style={styles.labelText}>{label}</Text>
        </View>
      )}
      <View style={styles.badges}>
        {badges.map((badge) => (
          <View key={badge} style={styles.badge}>
            <PlatformImage source={badge} tintColor={colors.white} style={styles.icon} contentFit="contain" />
          </View>
        ))}
      </View>
    </>
  );
}

const sheet = scaledStyles((fraction) => ({
  count: {
    position: 'absolute',
    right: 2,
    bottom: '29.5%',
    height: fraction(30),
    borderRadius: fraction(60),
    paddingHorizontal: fraction(70),
    backgroundColor: colors.darkGreen,
    zIndex: 9,
  },
  countText: {
    fontFamily: 'Russo One',
    fontSize: fraction(50),
    lineHeight: fraction(30),
    color: colors.white,
    textAlign: 'center',
  },
  label: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: 0,
    height: fraction(45),
    borderRadius: fraction(90),
    paddingHorizontal: fraction(120),
    overflow: 'hidden',
    zIndex: 9,
  },
  labelText: {
    fontSize: fraction(70),
    fontWeight: '800',
    lineHeight: fraction(45),
    color: colors.white,
    textAlign: 'center',
  },
  badges: { position: 'absolute', left: 4, top: '2%', alignItems: 'flex-start', zIndex: 10 },
  badge: {
    width: 20,
    height: 20,
    marginBottom: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkGreen,
  },
  icon: { width: 10, height: 10 },
}));
