import checkIcon from '@assets/images/icons/full_check_circle_icon.png';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { PlatformImage } from './PlatformImage';

interface Props {
  percentage?: number;
  /** Degrees that the whole ring is turned by, clockwise. */
  rotation?: number;
  /** In place of the percentage. */
  label?: string;
  /** Diameter. */
  size: number;
  /** Thickness of the ring. */
  width: number;
  fontSize?: number;
  /** Of the part still to be filled. */
  backgroundColor?: string;
}

function Ring({
  percentage = 0,
  rotation = 0,
  label,
  size,
  width,
  fontSize = 12,
  backgroundColor = colors.darkPink20,
}: Props) {
  const isComplete = percentage >= 100;
  const filled = Math.min(Math.max(percentage, 0), 100);
  const circle = { cx: size / 2, cy: size / 2, r: (size - width) / 2, fill: 'none', strokeWidth: width };
  const length = 2 * Math.PI * circle.r;
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={label || `${percentage}%`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(filled)}
      style={[styles.box, { width: size, height: size }]}
    >
      <Svg
        width={size}
        height={size}
        // An SVG circle begins at three o'clock.
        style={[StyleSheet.absoluteFill, { transform: [{ rotate: `${isComplete ? 0 : rotation - 90}deg` }] }]}
      >
        <Circle {...circle} stroke={isComplete ? colors.darkGreen : backgroundColor} />
        {!isComplete && filled > 0 && (
          <Circle
            {...circle}
            stroke={colors.darkPink}
            strokeLinecap="round"
            strokeDasharray={[(length * filled) / 100, length]}
          />
        )}
      </Svg>
      {isComplete ? (
        <PlatformImage source={checkIcon} contentFit="contain" style={styles.check} />
      ) : (
        <Text style={[styles.label, { fontSize }]}>{label || `${percentage}%`}</Text>
      )}
    </View>
  );
}

/** Draws anew only for another percentage: long lists of rings are redrawn often, and little else in them changes. */
export const CompletionCircle = memo(Ring, (before, after) => before.percentage === after.percentage);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  check: { width: '80%', height: '80%', tintColor: colors.darkGreen },
  label: { color: colors.white, ...fontNumberBold() },
});
