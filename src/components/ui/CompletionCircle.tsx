import checkIcon from '@assets/images/icons/full_check_circle_icon.png';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { PrintedText } from '@/theme/Text';
import { PlatformImage } from './PlatformImage';
import { ProgressRing } from './ProgressRing';

interface Props {
  percentage?: number;
  /** Rotates the ring clockwise, in degrees. */
  rotation?: number;
  /** Shown instead of the percentage. */
  label?: string;
  size: number;
  /** Thickness of the ring. */
  width: number;
  fontSize?: number;
  /** Color of the part that isn't filled yet. */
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
      <ProgressRing
        percentage={isComplete ? 0 : filled}
        size={size}
        width={width}
        color={colors.darkPink}
        trackColor={isComplete ? colors.darkGreen : backgroundColor}
        rotation={rotation}
      />
      {isComplete ? (
        <PlatformImage source={checkIcon} contentFit="contain" style={styles.check} />
      ) : (
        <PrintedText style={[styles.label, { fontSize }]}>{label || `${percentage}%`}</PrintedText>
      )}
    </View>
  );
}

/**
 * The ring only renders again if the percentage changes, because long lists of these rings render often. Until then,
 * changes to other props have no effect.
 */
export const CompletionCircle = memo(Ring, (before, after) => before.percentage === after.percentage);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  check: { width: '80%', height: '80%', tintColor: colors.darkGreen },
  label: { color: colors.white, ...fontNumberBold() },
});
